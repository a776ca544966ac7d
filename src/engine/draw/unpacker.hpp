#pragma once
#include <condition_variable>
#include <deque>
#include <future>
#include <span>
#include <string_view>
#include <thread>

// Unpacks drawings one after another on a thread of its own, while the game goes on with the rest of the picture.
class Unpacker {
 public:
  // False: it is damaged. The bytes have to stay until then.
  std::future<bool> Unpack(std::string_view _packed, std::span<unsigned char> _pixels);

 private:
  struct Task {
    std::string_view packed;
    std::span<unsigned char> pixels;
    std::promise<bool> isWhole;
  };
  void Run(const std::stop_token& _stop);

  std::mutex m_mutex;  // for the tasks
  std::condition_variable_any m_added;
  std::deque<Task> m_tasks;
  std::jthread m_thread{[this](const std::stop_token& _stop) { Run(_stop); }};
};
