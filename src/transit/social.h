#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>

#include "app/game.h"
#include "platform/stage.h"
#include "widgets/message_box.h"

// What a scene does with the answers of the social network.
struct SocialAnswers {
    // These two also when no answer comes in time, and only while the scene is here.
    std::function<void()> loginFailed;
    std::function<void(const std::string& response)> requestFailed;
    std::function<void(const std::string& response)> done;   // once, however late, even when the scene has gone
    std::function<bool()> stillWanted = [] { return true; }; // asked before the request goes out
};

// Logs the player in and then sends the request.
void askSocialNetwork(Scene& scene, Game& game, float loginPatience, SocialRequest request, SocialAnswers answers);

// A post that leads to the game's web site.
SocialRequest postTo(const std::string& path, const Settings& settings, const std::string& name,
                     const std::string& message);

// What the player is told when there is no way to the network, or to the social one; nothing when there is.
std::optional<Message> offlineNotice(const Game& game);
std::optional<Message> noSocialNetworkNotice(const Game& game);
