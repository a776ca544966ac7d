#pragma once
#include <string>
#include <vector>

// What a program says that was started: its last words tell why it has ended.
class ProgramOutput {
 public:
  ProgramOutput() = default;
  ~ProgramOutput();  // from now on nobody listens
  ProgramOutput(const ProgramOutput&) = delete;
  ProgramOutput& operator=(const ProgramOutput&) = delete;

  bool HasEnded();  // the program; waits for nothing
  std::string LastLine() const;

 private:
  friend bool StartProgram(std::vector<std::string> _words, ProgramOutput* _output);
  int m_file = -1;
  std::string m_text;
};

// Starts a program that goes on by itself, also when the game ends. No shell reads its arguments. False if there is none of
// that name.
bool StartProgram(std::vector<std::string> _words, ProgramOutput* _output = nullptr);  // a new one
