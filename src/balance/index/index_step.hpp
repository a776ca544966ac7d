#pragma once
#include "balance/index/table_manager.hpp"

// One step of indexing: what a domain builds from the tables, once for each set of them. Inside its source file:
//   struct StageIndex { explicit StageIndex(TableGroup& _tables); … };
//   const IndexStep<StageIndex> index("stages");
//   RowPtr<TableData_Stage> Stage::FindStageWithID(int32_t _id) { return index->byId.Find(_id); }
// The steps run in the order that table_manager.cpp gives; each may ask those before it.
class AnyIndexStep {
 protected:
  using Maker = std::shared_ptr<void> (*)(TableGroup&);
  AnyIndexStep(const char* _name, Maker _make);
  const void* Get() const;  // of the set that is being built, else of the one in force

 private:
  size_t m_place;
};

template <class Index>
class IndexStep : public AnyIndexStep {
 public:
  explicit IndexStep(const char* _name)
      : AnyIndexStep(_name, [](TableGroup& _tables) -> std::shared_ptr<void> { return std::make_shared<Index>(_tables); }) {}
  const Index* operator->() const { return static_cast<const Index*>(Get()); }
  const Index& operator*() const { return *operator->(); }
};
