#pragma once
#include "base/name_rules.hpp"

#include <filesystem>
#include <map>

namespace Server {

// Balance tables and texts as clients download them.
class Archives {
 public:
  Archives(const std::filesystem::path& _content, const std::filesystem::path& _kept, const std::string& _password);

  const std::string& TableDigest() const { return m_digest; }    // every reply carries it
  const std::string& Tables() const { return m_tables; }         // the archive and the 16 bytes of its digest
  const std::string& Texts(const std::string& _language) const;  // English for a name that is no language
  const ForbiddenWords& Forbidden() const { return m_forbidden; }

 private:
  const std::filesystem::path m_textFolder;
  const std::string m_password;
  std::string m_tables, m_digest;
  mutable std::map<std::string, std::string> m_texts;  // packed when somebody asks
  ForbiddenWords m_forbidden;
};

}
