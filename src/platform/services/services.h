#pragma once

#include <functional>
#include <map>
#include <string>

// What the game asks of the social network once the player has logged in.
struct SocialRequest {
    std::string path;
    std::string method = "GET";
    std::map<std::string, std::string> fields{};
};

enum class VideoEvent { Started, Ended, Failed };

// What the device and the networks do for the game. Each is a plain function that a test can put its own in
// place of; `computerServices` fills in what a computer has, and answers for the rest as if out of reach.
struct Services {
    std::string deviceModel; // "iPad" on a tablet that runs iOS

    std::function<bool()> isOnline;                        // waits for the answer, one second at most
    std::function<void(const std::string& address)> openAddress;
    std::function<void()> rateGame;                        // the store's page or rating dialog of this game
    std::function<void()> quit;                            // asks the system to close the game

    // Usage analytics
    std::function<void(const std::string& key)> startAnalytics;
    std::function<void(const std::string& event)> logEvent;

    // Game network
    std::function<void(std::function<void(bool signedIn)>)> signIn;
    std::function<void()> showLeaderboards;
    std::function<void(const std::string& board, int score)> setHighScore;

    // Social network: each answer comes at once, late or never
    std::function<void(const std::string& applicationId, const std::string& permission,
                       std::function<void(bool loggedIn)>)>
        socialLogin;
    std::function<void(const SocialRequest&, std::function<void(bool done, const std::string& response)>)>
        socialRequest;

    // Composers, opened with the words in them; the player sends or discards
    std::function<void(const std::string& body)> composeMessage;
    std::function<void(const std::string& subject, const std::string& body)> composeMail;

    // Full-screen video ads
    std::function<void(const std::string& key)> startVideoAds;
    std::function<bool()> hasVideoAd;
    std::function<void(std::function<void(VideoEvent)>)> showVideoAd;
    std::function<void()> hideVideoAd;

    std::function<void(bool busy)> showActivity; // the device's own sign that something is under way
};
