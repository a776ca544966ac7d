#include "app/start_program.hpp"

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cerrno>

namespace {
// In the new process, where only calls into the system are safe.
[[noreturn]] void Become(char** _words, int _report, int _output) {
  setsid();  // keys pressed in the game's terminal are not for it
  if (fork() != 0) _exit(0);
  const int nothing = open("/dev/null", O_RDWR);
  dup2(nothing, STDIN_FILENO);
  for (const int file : {STDOUT_FILENO, STDERR_FILENO}) dup2(_output < 0 ? nothing : _output, file);
  execvp(_words[0], _words);
  const int reason = errno;
  [[maybe_unused]] const ssize_t told = write(_report, &reason, sizeof reason);
  _exit(1);
}
}

ProgramOutput::~ProgramOutput() {
  if (m_file >= 0) close(m_file);
}

bool ProgramOutput::HasEnded() {
  char block[4096];
  for (;;) {
    const ssize_t size = read(m_file, block, sizeof block);
    if (size > 0) m_text.append(block, static_cast<size_t>(size));
    else if (size == 0 || errno != EINTR) return size == 0;
  }
}

std::string ProgramOutput::LastLine() const {
  const std::string text = m_text.substr(0, m_text.find_last_not_of('\n') + 1);
  return text.substr(text.rfind('\n') + 1);
}

bool StartProgram(std::vector<std::string> _words, ProgramOutput* _output) {
  std::vector<char*> words;
  for (std::string& word : _words) words.push_back(word.data());
  words.push_back(nullptr);
  int report[2], output[2] = {-1, -1};
  if (pipe2(report, O_CLOEXEC) != 0) return false;
  if (_output && pipe2(output, O_CLOEXEC) == 0) {
    fcntl(output[0], F_SETFL, O_NONBLOCK);
    _output->m_file = output[0];
  }
  const pid_t between = fork();
  if (between == 0) Become(words.data(), report[1], output[1]);
  close(report[1]);
  if (output[1] >= 0) close(output[1]);
  if (between > 0) waitpid(between, nullptr, 0);
  int reason = 0;
  const bool hasFailed = between < 0 || read(report[0], &reason, sizeof reason) > 0;  // closed without a word when it runs
  close(report[0]);
  return !hasFailed;
}
