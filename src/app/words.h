#pragma once

#include <string>

// A score as players read it: 120000 is "120,000".
inline std::string addCommas(int number) {
    std::string text = std::to_string(number);
    const int first = number < 0 ? 1 : 0;
    for (int place = static_cast<int>(text.size()) - 3; place > first; place -= 3) text.insert(place, 1, ',');
    return text;
}
