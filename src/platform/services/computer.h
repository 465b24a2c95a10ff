#pragma once

#include "platform/services/services.h"

// The services of a computer: the web, the mail program and the store pages open through the system; the game
// network, the social network, analytics and video ads are out of reach.
// The computer is online when `onlineHost` answers on port 80.
Services computerServices(const std::string& onlineHost = "", const std::string& storePage = "");
