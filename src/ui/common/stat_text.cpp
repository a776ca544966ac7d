#include "ui/common/stat_text.hpp"

#include "base/biginteger_manager.hpp"
#include "core/extension_localize.hpp"
#include "engine/assets/localize_manager.hpp"

namespace StatText {
std::string Key(StatusType _stat) { return ToText(_stat); }
std::string Name(StatusType _stat) { return LocalizeManager::Instance().GetLocalizeStr(Key(_stat)); }
std::string Value(StatusType _stat, double _value) { return ExtensionLocalize::ConvertMeasureValue(_value, _stat); }
std::string Value(StatusType, const BigInteger& _value) { return BigintegerManager::BigIntegerToStringSuffix(_value); }
}
