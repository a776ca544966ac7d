#pragma once
#include "core/singleton_data.hpp"
#include "engine/skeleton/skeleton.hpp"

// Finds figures by the names that tables and layouts use, each read once. A missing or damaged file costs that one figure: the
// log names it, and its place stays empty.
class SkeletonDataLoadManager : public SingletonData<SkeletonDataLoadManager> {
 public:
  Skeleton::Data GetSkeletonData(std::string _name);  // null if there is none

 protected:
  bool InitInstance() override;

 private:
  void Forget(std::string _bundle);
  std::map<std::string, Skeleton::Data> m_skeletonData;
};
