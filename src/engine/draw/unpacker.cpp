#include "engine/draw/unpacker.hpp"

#include <zstd.h>

std::future<bool> Unpacker::Unpack(std::string_view _packed, std::span<unsigned char> _pixels) {
  Task task{_packed, _pixels, {}};
  std::future<bool> isWhole = task.isWhole.get_future();
  {
    const std::lock_guard lock(m_mutex);
    m_tasks.push_back(std::move(task));
  }
  m_added.notify_one();
  return isWhole;
}

void Unpacker::Run(const std::stop_token& _stop) {
  const std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> reader(ZSTD_createDCtx(), &ZSTD_freeDCtx);
  std::unique_lock lock(m_mutex);
  while (m_added.wait(lock, _stop, [&] { return !m_tasks.empty(); })) {
    Task task = std::move(m_tasks.front());
    m_tasks.pop_front();
    lock.unlock();
    const auto [pixels, packed] = std::pair(task.pixels, task.packed);
    task.isWhole.set_value(ZSTD_decompressDCtx(reader.get(), pixels.data(), pixels.size(), packed.data(), packed.size()) == pixels.size());
    lock.lock();
  }
}
