#include "engine/ui/object_pool_manager.hpp"

#include "engine/scene/probe.hpp"
#include "engine/ui/element.hpp"
#include "engine/ui/layouts.hpp"

using ObjectPool = SceneTest;

TEST_F(ObjectPool, LendsEachItemToOneUserOnly) {
  Layouts::Get().Add("PoolEntry", R"(<node/>)");
  ObjectPoolManager& pool = ObjectPoolManager::Instance();
  Node &first = Root().AddChild("first"), &second = Root().AddChild("second");

  const Ref<Element> a = pool.GetItem<Element>("PoolEntry", first), b = pool.GetItem<Element>("PoolEntry", first);
  EXPECT_NE(a, b);
  pool.ReturnItem(a);
  EXPECT_FALSE(a->IsActiveAndEnabled());
  pool.ReturnItem(a);
  EXPECT_NE(TakeErrors().find("not in use"), std::string::npos);

  EXPECT_EQ(pool.GetItem<Element>("PoolEntry", second), a);
  EXPECT_TRUE(a->IsActiveAndEnabled());
  EXPECT_EQ(a->GetNode().Parent(), &second);
  const Ref<Element> c = pool.GetItem<Element>("PoolEntry", second);
  EXPECT_NE(c, a);

  pool.ReturnItem(b);
  pool.ReturnItem(c);
  c->GetNode().Destroy();  // free ones may be destroyed as well
  pool.ReturnItem(c);
  EXPECT_EQ(pool.GetItem<Element>("PoolEntry", first), b);
  EXPECT_FALSE(pool.GetItem("NobodyDrewThis", first));
  pool.ReturnItem(Ref<Node>(&first));  // never came from here
  EXPECT_FALSE(TakeErrors().empty());
}
