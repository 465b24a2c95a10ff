#include "platform/services/reachability.h"

#include <cerrno>
#include <future>
#include <netdb.h>
#include <poll.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <vector>

namespace {

// Tries all addresses of the host at once: one of them may lead nowhere, as IPv6 does in many homes.
std::vector<pollfd> knockAt(const std::string& host, const std::string& port) {
    const addrinfo wanted{.ai_socktype = SOCK_STREAM};
    addrinfo* found = nullptr;
    if (getaddrinfo(host.c_str(), port.c_str(), &wanted, &found) != 0) return {};

    std::vector<pollfd> knocks;
    for (const addrinfo* at = found; at; at = at->ai_next) {
        const int line = socket(at->ai_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
        if (line < 0) continue;
        if (connect(line, at->ai_addr, at->ai_addrlen) == 0 || errno == EINPROGRESS) {
            knocks.push_back({.fd = line, .events = POLLOUT});
        } else {
            close(line);
        }
    }
    freeaddrinfo(found);
    return knocks;
}

bool opens(const std::string& host, const std::string& port, std::chrono::milliseconds limit) {
    std::vector<pollfd> knocks = knockAt(host, port);
    bool open = false;
    while (!open && !knocks.empty() && poll(knocks.data(), knocks.size(), static_cast<int>(limit.count())) > 0) {
        std::erase_if(knocks, [&](const pollfd& knock) {
            if (knock.revents == 0) return false;
            int error = 0;
            socklen_t size = sizeof error;
            getsockopt(knock.fd, SOL_SOCKET, SO_ERROR, &error, &size);
            open = open || error == 0;
            close(knock.fd);
            return true;
        });
    }
    for (const pollfd& knock : knocks) close(knock.fd);
    return open;
}

} // namespace

bool reaches(const std::string& host, const std::string& port, std::chrono::milliseconds limit) {
    if (host.empty()) return false;
    // Looking up a name can't be interrupted, so a thread of its own does it and is left behind when time is up.
    std::packaged_task<bool()> knock([=] { return opens(host, port, limit); });
    std::future<bool> answer = knock.get_future();
    std::thread(std::move(knock)).detach();
    return answer.wait_for(limit) == std::future_status::ready && answer.get();
}
