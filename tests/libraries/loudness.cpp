#include <ebur128.h>

int main(int, char**) {
  ebur128_state* meter = ebur128_init(2, 44100, EBUR128_MODE_I);
  if (!meter) return 1;
  ebur128_destroy(&meter);
}
