/*
 * Builds the table of services that the game calls on a computer. Web pages, the store page,
 * messages and mail all end in one function, which hands an address to SDL only when its start is
 * on a short list. What is out of reach here answers at once with a refusal, so a caller that
 * waits for an answer gets one.
 */
#include "platform/services/computer.h"

#include <SDL.h>
#include <algorithm>
#include <array>
#include <cctype>
#include <iostream>

#include "platform/services/reachability.h"
#include "platform/window.h"

namespace {

// Nothing but web pages, store pages and messages: an address that the network sent must not start a program.
void openAddress(const std::string& address) {
    constexpr std::array allowed{"https:", "http:", "mailto:", "sms:", "market:", "amzn:", "itms-apps:"};
    // The comparison is exact to the letter, so "HTTPS:" in capitals is refused. A refused address
    // never reaches SDL, since || stops at the first true side.
    const bool mayOpen = std::any_of(allowed.begin(), allowed.end(),
                                     [&](const char* start) { return address.starts_with(start); });
    if (!mayOpen || SDL_OpenURL(address.c_str()) != 0) std::cerr << "quorlin: this page or message can't be opened\n";
}

// Text as a part of an address.
std::string encoded(const std::string& text) {
    std::string result;
    // Bytes are read unsigned, because isalnum takes no negative letters and the digits are picked
    // by index: a space, 32, becomes %20.
    for (const unsigned char letter : text) {
        if (std::isalnum(letter)) {
            result += letter;
        } else {
            constexpr char digits[] = "0123456789ABCDEF";
            result += {'%', digits[letter / 16], digits[letter % 16]};
        }
    }
    return result;
}

} // namespace

Services computerServices(const std::string& onlineHost, const std::string& storePage) {
    // The lambdas keep copies of the host and the page, so the caller's strings may go.
    return {
        .isOnline = [=] { return reaches(onlineHost); },
        .openAddress = openAddress,
        .rateGame = [=] { openAddress(storePage); },
        .quit = quitWindow,

        .startAnalytics = [](const std::string&) {},
        .logEvent = [](const std::string&) {},

        .signIn = [](const auto& answer) { answer(false); },
        .showLeaderboards = [] {},
        .setHighScore = [](const std::string&, int) {},

        .socialLogin = [](const std::string&, const std::string&, const auto& answer) { answer(false); },
        .socialRequest = [](const SocialRequest&, const auto& answer) { answer(false, ""); },

        .composeMessage = [](const std::string& body) { openAddress("sms:?body=" + encoded(body)); },
        .composeMail = [](const std::string& subject, const std::string& body) {
            openAddress("mailto:?subject=" + encoded(subject) + "&body=" + encoded(body));
        },

        .startVideoAds = [](const std::string&) {},
        .hasVideoAd = [] { return false; },
        .showVideoAd = [](const auto& tell) { tell(VideoEvent::Failed); },
        .hideVideoAd = [] {},

        .showActivity = [](bool) {},
    };
}
