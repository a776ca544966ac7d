#include "balance/schema.hpp"

#include "balance/cells.hpp"
#include "balance/csv.hpp"
#include "balance/wealth_value.hpp"
#include "base/file.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

using namespace TableData;

namespace {
// Where the things that rewards and prices name have their rows. The others are words of their own.
std::pair<const char*, const char*> RowsOf(WealthType _type) {
  switch (_type) {
    case WealthType::Equip: return {"EquipmentBasic", "ID"};
    case WealthType::Skill: return {"SkillBase", "ID"};
    case WealthType::Companion: return {"PlayerCharacter", "ID"};
    case WealthType::DropPool: return {"DropPool", "ID"};
    case WealthType::CompanionGift: return {"CompanionGift", "ID"};
    case WealthType::ManaStone: return {"ManaStone", "ID"};
    case WealthType::Relic: return {"Relic", "ID"};
    case WealthType::StatusIncreaseBooster: return {"StatusIncreaseBooster", "ID"};
    case WealthType::ItemBox: return {"ItemBox", "ID"};
    case WealthType::Skin: return {"SkinBasic", "ID"};
    default: return {};
  }
}

std::vector<std::string_view> Words(std::string_view _line) {
  std::vector<std::string_view> words = Cells::Split(_line, " ");
  std::erase(words, std::string_view());
  return words;
}

bool TakeStart(std::string& _text, std::string_view _start) {
  const bool isThere = _text.starts_with(_start);
  if (isThere) _text.erase(0, _start.size());
  return isThere;
}
bool TakeEnd(std::string& _text, std::string_view _end) {
  const bool isThere = _text.ends_with(_end);
  if (isThere) _text.resize(_text.size() - _end.size());
  return isThere;
}

template <class T>
bool IsA(std::string_view _cell) {
  T value{};
  return Cells::Read(_cell, TypeOf<T>(), &value);
}

// The rows of a table with their places. A file that is missing or damaged has none: reading the tables has told that.
void VisitRows(const Archive::Files& _tables, const std::string& _table,
               const std::function<void(const CsvRow&, const std::string& place)>& _see) {
  const std::string file = _table + ".csv";
  const auto found = _tables.find(file);
  if (found == _tables.end()) return;
  int row = 0;
  try {
    ReadCsv(file, found->second, [&](const CsvRow& _row) { _see(_row, file + ":" + std::to_string(++row)); });
  } catch (const BadInput&) {}
}

std::string Cell(std::string_view _column, std::string_view _text) {
  return " \"" + std::string(_column) + "\"=\"" + std::string(_text) + "\"";
}
}

Schema::Schema(const std::vector<std::string>& _texts) {
  for (const std::string& text : _texts) {
    Table* table = nullptr;
    for (std::string_view line : Cells::Split(text, "\n")) ReadLine(line.substr(0, line.find('#')), table);
  }
}

Schema Schema::OfContent() {
  std::vector<std::string> texts;
  for (const auto& entry : std::filesystem::directory_iterator(Paths::Content() / "schema"))
    if (entry.path().extension() == ".txt") texts.push_back(ReadFile(entry.path()));
  return Schema(texts);
}

void Schema::ReadLine(std::string_view _line, Table*& _table) {
  const std::vector<std::string_view> words = Words(_line);
  if (words.empty()) return;
  if (words[0] == "enum" && words.size() > 1 && words[1].ends_with(':')) {
    m_enums["enum(" + std::string(words[1].substr(0, words[1].size() - 1)) + ")"].insert(words.begin() + 2, words.end());
  } else if (words[0] == "group" && words.size() > 1 && words[1].ends_with(':')) {
    m_groups[std::string(words[1].substr(0, words[1].size() - 1))].assign(words.begin() + 2, words.end());
  } else if (words[0].starts_with('[') && words[0].ends_with(']')) {
    _table = &m_tables[std::string(words[0].substr(1, words[0].size() - 2))];
  } else if (_table && words[0] == "key" && words.size() > 1) {
    _table->keys.emplace_back(words.begin() + 1, words.end());
  } else if (_table && (words.size() == 2 || (words.size() == 3 && words[2].starts_with("->")))) {
    Column column{std::string(words[0]), std::string(words[1]), std::string(words.size() == 3 ? words[2].substr(2) : std::string_view())};
    column.isText = TakeStart(column.kind, "text:");
    column.mayBeEmpty = TakeEnd(column.kind, "?");
    column.isList = TakeEnd(column.kind, "[]");
    _table->columns.push_back(std::move(column));
  } else {
    throw BadInput("the schema has a line that is none: " + std::string(_line));
  }
}

std::vector<std::string_view> Schema::Parts(const Column& _column, std::string_view _cell) {
  if (!_column.isList) return {_cell};
  const bool isNumbers = _column.kind == "int" || _column.kind == "float";
  return Cells::Split(_cell, isNumbers && _cell.find(Cells::SEPARATOR_1) == _cell.npos ? Cells::SEPARATOR_2 : Cells::SEPARATOR_1);
}

std::string Schema::KeyOf(std::string_view _table) const {
  const auto found = m_tables.find(_table);
  return found == m_tables.end() || found->second.keys.empty() ? std::string() : found->second.keys[0][0];
}

std::vector<std::string> Schema::TablesOf(const std::string& _target) const {
  const std::string name = _target.substr(0, _target.find('.'));
  const auto group = m_groups.find(name);
  return group == m_groups.end() ? std::vector<std::string>{name} : group->second;
}

void Schema::Visit(const Archive::Files& _tables, const std::function<void(const Reference&)>& _see) const {
  for (const auto& entry : m_tables) {
    const std::string& name = entry.first;
    const Table& table = entry.second;
    VisitRows(_tables, name, [&](const CsvRow& _row, const std::string& _place) {
      for (const Column& column : table.columns) {
        const bool isReward = column.kind == "reward";
        const size_t dot = column.target.find('.');
        if (!isReward && dot == column.target.npos) continue;  // assets are named without a column
        const std::string_view cell = _row[column.name];
        for (std::string_view part : Parts(column, cell)) {
          Reference reference{_place + Cell(column.name, cell), {}, {}, std::string(part)};
          if (isReward) {
            const std::optional<WealthValue> value = FromText<WealthValue>(part);
            const auto [rows, id] = value ? RowsOf(value->type) : std::pair<const char*, const char*>();
            if (!rows) continue;
            reference = {reference.place, {rows}, id, std::to_string(value->id)};
          } else {
            reference.tables = TablesOf(column.target);
            reference.column = column.target.substr(dot + 1);
          }
          if (!part.empty() && (part != "0" || column.kind != "int")) _see(reference);
        }
      }
    });
  }
}

// Only what the reader of tables cannot know.
bool Schema::IsRight(const Column& _column, std::string_view _part, const std::set<std::string>& _keys) const {
  if (_column.kind == "key") return _keys.empty() || _keys.contains(std::string(_part));
  if (!_column.isText) return true;
  if (_column.kind == "int") return IsA<int32_t>(_part);
  if (_column.kind == "float") return IsA<float>(_part);
  if (_column.kind == "big") return IsA<BigInteger>(_part);
  const auto members = m_enums.find(_column.kind);
  return members == m_enums.end() || members->second.contains(_part);
}

std::vector<std::string> Schema::Check(const Archive::Files& _tables, const std::set<std::string>& _keys) const {
  std::vector<std::string> faults;
  std::map<std::pair<std::string, std::string>, std::set<std::string>> targets;  // by table and column
  for (const auto& entry : m_tables) {
    const std::string& name = entry.first;
    const Table& table = entry.second;
    std::set<std::pair<size_t, std::string>> keys;
    VisitRows(_tables, name, [&](const CsvRow& _row, const std::string& _place) {
      for (size_t i = 0; i < table.keys.size(); i++) {
        std::string key;
        for (const std::string& column : table.keys[i]) key += Cell(column, _row[column]);
        if (!keys.emplace(i, key).second) faults.push_back(_place + key + " stands there twice");
      }
      for (const Column& column : table.columns) {
        const std::string_view cell = _row[column.name];
        if (cell.empty() && !column.mayBeEmpty) faults.push_back(_place + Cell(column.name, cell) + " must not be empty");
        for (std::string_view part : cell.empty() ? std::vector<std::string_view>() : Parts(column, cell))
          if (!IsRight(column, part, _keys))
            faults.push_back(_place + Cell(column.name, cell) + ": unknown " + column.kind + " " + std::string(part));
        targets[{name, column.name}].emplace(cell);
      }
    });
  }
  Visit(_tables, [&](const Reference& _reference) {
    const auto isThere = [&](const std::string& _table) { return targets[{_table, _reference.column}].contains(_reference.value); };
    if (std::none_of(_reference.tables.begin(), _reference.tables.end(), isThere))
      faults.push_back(_reference.place + ": " + _reference.tables[0] + ".csv has no " + _reference.column + " " + _reference.value);
  });
  return faults;
}
