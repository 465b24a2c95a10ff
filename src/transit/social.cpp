/*
 * Runs one exchange with the social network for a scene: log in, send a request, hand the answer
 * over. A timer limits each of the two waits, and one shared handle serves both, since the first
 * is stopped before the second starts. The notices tell beforehand what stands in the way of a
 * connection or of such an exchange; an empty one means go ahead.
 */
#include "transit/social.h"

#include <utility>

void askSocialNetwork(Scene& scene, Game& game, float loginPatience, SocialRequest request, SocialAnswers answers) {
    answers.loginFailed = scene.whileHere(std::move(answers.loginFailed));
    answers.requestFailed = scene.whileHere(std::move(answers.requestFailed));
    const auto timer = std::make_shared<Schedule::Handle>(0);
    const auto wait = scene.whileHere([&scene, timer](float ms, const std::function<void()>& giveUp) {
        *timer = scene.schedule.after(ms, giveUp);
    });
    const auto stopWaiting = scene.whileHere([&scene, timer] { scene.schedule.cancel(*timer); });

    // Copies share the flag. A failure leaves it false, so a success that comes after the time has
    // run out still reaches `done`; answers after that are dropped.
    const auto onResponse = [=, done = std::make_shared<bool>(false)](bool worked, const std::string& response) {
        stopWaiting();
        if (*done) return;
        *done = worked;
        if (worked) answers.done(response);
        else answers.requestFailed(response);
    };
    // Started before the call, so that a login answered at once finds the right timer to stop.
    wait(loginPatience, answers.loginFailed);
    game.services.socialLogin(game.settings.socialId, "publish_actions", [=, &game](bool loggedIn) {
        stopWaiting();
        // Asked first, so that a login no longer wanted reports no failure either.
        if (!answers.stillWanted()) return;
        if (!loggedIn) return answers.loginFailed();
        wait(30000, [=] { answers.requestFailed(""); });
        game.services.socialRequest(request, onResponse);
    });
}

SocialRequest postTo(const std::string& path, const Settings& settings, const std::string& name,
                     const std::string& message) {
    const nlohmann::json learnMore{{"name", "Learn More"}, {"link", settings.webSite}};
    return {.path = path,
            .method = "POST",
            .fields = {{"name", name},
                       {"message", message},
                       {"link", settings.webSite},
                       {"picture", settings.postPicture},
                       {"actions", learnMore.dump()}}};
}

std::optional<Message> offlineNotice(const Game& game) {
    // The simulator counts as offline even with a connection.
    if (!game.settings.simulator && game.services.isOnline()) return {};
    return Message{.size = {260, 260},
                   .text = "It appears that you\nare not connected to\nthe Internet at this\n"
                           "time. Please try again\nlater.",
                   .textOffset = 15};
}

std::optional<Message> noSocialNetworkNotice(const Game& game) {
    if (const auto notice = offlineNotice(game)) return notice;
    if (!game.settings.socialId.empty()) return {};
    const std::string& contact = game.settings.contact;
    return Message{.size = {270, 260},
                   .text = "The call to Facebook\nfailed: the App ID is\nmissing. Please tell\n" +
                           (contact.empty() ? "the game's maker," : contact + ",") + "\nso we can fix it.",
                   .textOffset = 15};
}
