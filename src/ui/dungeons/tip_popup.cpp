#include "balance/index/contents.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/framework/gui_base.hpp"

// How a kind of battle works, in a picture and a few words.
class TipPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>& _contents) override {
    const auto row = TableManager::Contents::GetContents(_contents.empty() ? ContentsType::Stage : ContentsType(_contents[0]));
    if (!row) return;
    m_titleString->SetLocaleKey(row->ContentsName);
    m_descString->SetLocaleKey(row->TipDesc);
    m_bannerImage->SetAtlas(AtlasType::UICONTENTS, row->TipImage);
  }

  FIELDS(TipPopup, GuiBase, (Ref<LocalizeString>, m_titleString) (Ref<LocalizeString>, m_descString) (Ref<AtlasImage>, m_bannerImage));
};
REGISTER(Component, TipPopup);
