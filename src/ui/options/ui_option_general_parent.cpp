#include "ui/options/ui_option_general_parent.hpp"

#include "base/numbers.hpp"
#include "core/sounds.hpp"
#include "engine/draw/display.hpp"

REGISTER(Component, UIOptionGeneralParent);

using namespace DataStorage::Option_Settings;
using namespace DataStorage::Option_Sound;

static bool IsFullScreen() { return Display::Shown() && Display::Shown()->GetWindow().IsFullScreen(); }
static void SetFullScreen(bool _isFull) {
  if (Display::Shown()) Display::Shown()->GetWindow().SetFullScreen(_isFull);
}

// One toggle for each value; none is on while something else is stored.
template <class T>
void UIOptionGeneralParent::Offer(const Toggles& _toggles, std::initializer_list<T> _values, T _chosen, void (*_save)(T)) {
  for (size_t i = 0; i < std::min(_toggles.size(), _values.size()); i++) {
    const T value = _values.begin()[i];
    _toggles[i]->SetWithoutNotify(value == _chosen);
    _toggles[i]->ClearOnClick();
    _toggles[i]->AddOnClick([=] { _save(value); });
  }
}

// A volume is heard while it is pulled, and kept when the player lets go, even if the screen has closed meanwhile.
void UIOptionGeneralParent::OnCreated() {
  ListenAlways(m_bgmSlider->EndEvent, &UIOptionGeneralParent::OnBgmEnd);
  ListenAlways(m_sfxSlider->EndEvent, &UIOptionGeneralParent::OnSfxEnd);
}

void UIOptionGeneralParent::OnEnabled() {
  Listen(m_bgmSlider->ChangeEvent, &UIOptionGeneralParent::OnBgm);
  Listen(m_sfxSlider->ChangeEvent, &UIOptionGeneralParent::OnSfx);
}

void UIOptionGeneralParent::Initialize() {
  using enum GraphicQualityType;
  using enum BattleFrameTarget;
  using enum OptionLowBatteryType;
  Offer(m_qualityToggles, {High, Middle, Low, Lower}, LoadGraphicsQualityType(), SaveGraphicsQualityType);
  Offer(m_fpsToggles, {Frame_60, Frame_45, Frame_30}, LoadFpsType(), SaveFpsType);
  Offer(m_fullScreenToggles, {true, false}, IsFullScreen(), SetFullScreen);
  Offer(m_damageToggles, {true, false}, LoadDamageView(), SaveDamageView);
  Offer(m_cameraShakeToggles, {true, false}, LoadCameraShake(), SaveCameraShake);
  Offer(m_lowBatteryToggles, {Off, Minutes10, Minutes5}, LoadLowBatteryType(), SaveLowBatteryType);
  m_lowBatteryText[1]->SetParam({"10"});
  m_lowBatteryText[2]->SetParam({"5"});
  m_bgmSlider->SetWithoutNotify(LoadBGMVolume());
  m_sfxSlider->SetWithoutNotify(LoadEffectVolume());
  m_bgmVolumeText->SetCustomText(FixedText(LoadBGMVolume() * 100, 0));
  m_sfxVolumeText->SetCustomText(FixedText(LoadEffectVolume() * 100, 0));
}

// The window knows other ways there and back.
void UIOptionGeneralParent::OnFrame() {
  m_fullScreenToggles[0]->SetWithoutNotify(IsFullScreen());
  m_fullScreenToggles[1]->SetWithoutNotify(!IsFullScreen());
}

void UIOptionGeneralParent::OnBgm(float _volume) {
  Sounds::Get().SetVolume(TrackPlayType::BGM, _volume);
  m_bgmVolumeText->SetCustomText(FixedText(_volume * 100, 0));
}

void UIOptionGeneralParent::OnSfx(float _volume) {
  Sounds::Get().SetVolume(TrackPlayType::SFX, _volume);
  m_sfxVolumeText->SetCustomText(FixedText(_volume * 100, 0));
}
