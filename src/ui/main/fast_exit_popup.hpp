#pragma once

// Asks whether the game shall end. Who came less than an hour ago is asked by friends.
void AskToExitGame();
