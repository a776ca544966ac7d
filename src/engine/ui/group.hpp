#pragma once
#include "engine/ui/element.hpp"

// Lays out what it shows: hidden elements take no room. With "fit" it takes the size of its content.
class Group : public Element {
 public:
  Rect Fitted(const Rect& _place) override;

 protected:
  void Arrange() override;
  virtual size_t PerLine() const = 0;
  virtual bool FitsWidth() const { return false; }  // else it fits its height

 private:
  struct Item {
    Element* element;
    Rect area;
  };
  using Line = std::vector<Item>;
  std::vector<Line> Lines(float _width) const;
  float Share(const char* _middle, const char* _end) const;

  FIELDS(Group, Element, (float, m_gap, 8) (Vector2, m_cell) (std::string, m_align));
};

class Row : public Group {
 protected:
  size_t PerLine() const override { return 1000; }
  bool FitsWidth() const override { return true; }
  FIELDS(Row, Group);
};

class Column : public Group {
 protected:
  size_t PerLine() const override { return 1; }
  FIELDS(Column, Group);
};

class Grid : public Group {  // as many in a line as fit
 protected:
  size_t PerLine() const override { return 0; }
  FIELDS(Grid, Group);
};
