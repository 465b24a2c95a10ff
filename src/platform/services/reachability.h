#pragma once

#include <chrono>
#include <string>

// Whether this host takes a connection. Never waits longer than the limit, whatever the network does meanwhile.
bool reaches(const std::string& host, const std::string& port = "80",
             std::chrono::milliseconds limit = std::chrono::seconds(1));
