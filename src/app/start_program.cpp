#include "app/start_program.hpp"

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cerrno>

namespace {
// In the new process, where only calls into the system are safe.
[[noreturn]] void Become(char** _words, int _report) {
  setsid();  // keys pressed in the game's terminal are not for it
  if (fork() != 0) _exit(0);
  const int nothing = open("/dev/null", O_RDWR);
  for (int file = 0; file < 3; file++) dup2(nothing, file);
  execvp(_words[0], _words);
  const int reason = errno;
  [[maybe_unused]] const ssize_t told = write(_report, &reason, sizeof reason);
  _exit(1);
}
}

bool StartProgram(std::vector<std::string> _words) {
  std::vector<char*> words;
  for (std::string& word : _words) words.push_back(word.data());
  words.push_back(nullptr);
  int report[2];
  if (pipe2(report, O_CLOEXEC) != 0) return false;
  const pid_t between = fork();
  if (between == 0) Become(words.data(), report[1]);
  close(report[1]);
  if (between > 0) waitpid(between, nullptr, 0);
  int reason = 0;
  const bool hasFailed = between < 0 || read(report[0], &reason, sizeof reason) > 0;  // closed without a word when it runs
  close(report[0]);
  return !hasFailed;
}
