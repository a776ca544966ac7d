#pragma once
#include "core/data_storage.hpp"
#include "engine/ui/slider.hpp"
#include "engine/ui/toggle.hpp"

// How the game looks and sounds on this computer. Each choice holds at once and after a restart.
class UIOptionGeneralParent : public Component {
 public:
  void Initialize();

 private:
  using Toggles = List<Ref<Toggle>>;
  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnBgm(float _volume);
  void OnSfx(float _volume);
  void OnBgmEnd(float _volume) { DataStorage::Option_Sound::SaveBGMVolume(_volume); }
  void OnSfxEnd(float _volume) { DataStorage::Option_Sound::SaveEffectVolume(_volume); }
  template <class T>
  void Offer(const Toggles& _toggles, std::initializer_list<T> _values, T _chosen, void (*_save)(T));

  FIELDS(UIOptionGeneralParent, Component, (Toggles, m_qualityToggles) (Toggles, m_fpsToggles) (Toggles, m_fullScreenToggles) (Toggles, m_damageToggles) (Toggles, m_cameraShakeToggles)
    (Toggles, m_lowBatteryToggles) (List<Ref<LocalizeString>>, m_lowBatteryText) (Ref<Slider>, m_bgmSlider) (Ref<LocalizeString>, m_bgmVolumeText)
    (Ref<Slider>, m_sfxSlider) (Ref<LocalizeString>, m_sfxVolumeText));
};
