#pragma once

// The keys of the save box. Saved games hold these codes, so they never change.
namespace saved {

using Key = const char*;

// Of each level: `levelKey` adds its number. Its best score has a form of its own, `bestKey`.
inline constexpr Key open = "UL";
inline constexpr Key medal = "LM";                                                   // 0 none to 4 Platinum
inline constexpr Key bronze = "bLV", silver = "sLV", gold = "gLV", platinum = "pLV"; // its marks

inline constexpr Key total = "HST";     // of the best scores
inline constexpr Key lastLevel = "LGP"; // that was played, as its `open` key

// The stocks of power-ups, which count in thousands.
inline constexpr Key bonusShots = "QJ", spikyGiants = "BSB", greenSpinners = "BGS", blueBouncers = "BBS";

inline constexpr Key music = "sm", soundEffects = "sfx", pullBack = "pb";
inline constexpr Key decoration = "DEC"; // the swirls on the board

inline constexpr Key offerRating = "RO", offerNews = "EO"; // until the player has answered for good
inline constexpr Key adVisits = "IPM";                     // to the loading screen: 10000, and 1000 for each
inline constexpr Key scoreMarker = "OF";                   // see `allowScores`
inline constexpr Key engineBuild = "SDK", language = "UDL";

// The social network's list of friends: its whole answer, and what was read from it.
inline constexpr Key friendsAnswer = "FBL", friendCount = "FBD", friendNames = "FBN", friendIds = "FBI";

} // namespace saved
