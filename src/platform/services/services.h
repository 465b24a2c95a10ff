#pragma once

#include <functional>
#include <string>

// What the device and the networks do for the game. Each is a plain function that a test can put its own in
// place of; `computerServices` fills in what a computer has, and answers for the rest as if out of reach.
struct Services {
    std::function<bool()> isOnline;                        // waits for the answer, one second at most
    std::function<void(const std::string& address)> openAddress;
    std::function<void()> rateGame;                        // the store's page or rating dialog of this game
    std::function<void()> quit;                            // asks the system to close the game
    std::function<void(const std::string& event)> logEvent; // usage analytics

    // Game network
    std::function<void(std::function<void(bool signedIn)>)> signIn;
    std::function<void()> showLeaderboards;
    std::function<void(const std::string& board, int score)> setHighScore;
};
