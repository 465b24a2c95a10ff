#pragma once

#include <array>
#include <string>
#include <vector>

#include "platform/button.h"
#include "platform/text.h"
#include "widgets/message_box.h"

class Level;

enum class PowerUp { BonusShot, SpikyGiants, GreenSpinners, BlueBouncers };

// The player's power-ups: each kind can be used once a game, as long as there are any in stock.
class PowerUps {
public:
    explicit PowerUps(Level& level);

    void toggle(); // opens the panel, or closes it
    bool used(PowerUp powerUp) const { return usedUp[static_cast<size_t>(powerUp)]; }

private:
    struct Row {
        PowerUp powerUp;
        Text* count;
        Button* use;
    };

    void addRow(PowerUp powerUp, float y);
    void refresh(const Row& row);
    void use(PowerUp powerUp);
    void release(PowerUp powerUp);

    Level& level;
    Group& page;
    MessageBox message;
    std::vector<Row> rows;
    std::array<bool, 4> usedUp{};
};
