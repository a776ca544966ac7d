#pragma once

// Drawings fill hundreds of megabytes. The system hands out memory in small pieces, and each of them costs the start a moment;
// large ones are a choice that the C library reads only when a program begins. So the program begins once more, unless it has
// them already: call this first, with the arguments of "main".
void BeginWithLargePages(char** _arguments);
