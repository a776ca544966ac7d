#pragma once
#include "engine/skeleton/animation_state.hpp"

// One figure: what it looks like, what it wears and how it stands at this moment. It needs no window, and its bones are
// computed only when somebody asks for one.
class Skeleton {
 public:
  using Data = std::shared_ptr<const SkeletonData>;
  void SetData(Data _data);  // at rest, in its default clothes, playing nothing; null for none
  const SkeletonData* GetData() const { return m_data.get(); }

  void SetSkin(const std::string& _name);  // the default one where the figure has none of that name
  void SetSkin(Skin _skin) { m_skin = std::move(_skin); }
  const Skin& GetSkin() const { return m_skin; }

  AnimationState animation;
  void Update(float _seconds) { animation.Update(_seconds); }

  // Where a bone is: battlefield units from the feet, y up, mirrored like the figure. Bones are numbers from FindBone; -1 is
  // the place of the feet.
  int FindBone(std::string_view _name) const { return m_data ? m_data->FindBone(_name) : -1; }
  Vector2 BonePosition(int _bone) const;
  void TurnBone(int _bone, float _degrees);  // beyond what the movement does; stays until it is set anew

  void SetMirrored(bool _looksRight) { m_isMirrored = _looksRight; }  // figures look to the left by themselves
  bool IsMirrored() const { return m_isMirrored; }

  struct Part {
    const std::string* sprite;
    Transform place;  // art units from the feet, y up, looking left
    Color tint;
  };
  // What is to be seen now, back to front.
  void GetParts(std::vector<Part>& _parts) const;

 private:
  const Transform& World(size_t _bone) const;
  const Attachment* Shown(size_t _slot) const;

  Data m_data;
  Skin m_skin;
  bool m_isMirrored = false;
  std::vector<float> m_turns;  // by bone; empty without any
  struct Posed {
    Transform world;
    uint32_t version = 0;
  };
  mutable std::vector<Posed> m_posed;
};
