#pragma once

// The rooms that the code knows by name. Their positions in this list are their numbers, and mean
// nothing else. A new room needs no entry unless the code must name it; it then goes at the end.
// clang-format off
#define KNOWN_ROOMS(ROOM)                                                                           \
    ROOM(rm_start) ROOM(rm_town) ROOM(rm_level1) ROOM(rm_level2) ROOM(rm_level3) ROOM(rm_level4)   \
    ROOM(rm_level5) ROOM(rm_boss1) ROOM(rm_level6) ROOM(rm_level7) ROOM(rm_level8)                 \
    ROOM(rm_level9) ROOM(rm_level10) ROOM(rm_level11) ROOM(rm_level12) ROOM(rm_level13)            \
    ROOM(rm_level14) ROOM(rm_level15) ROOM(rm_level16) ROOM(rm_level17) ROOM(rm_level18)           \
    ROOM(rm_level19) ROOM(rm_boss2) ROOM(rm_level20) ROOM(rm_level21) ROOM(rm_vodo1)               \
    ROOM(rm_vodo2) ROOM(rm_level22) ROOM(rm_level23) ROOM(rm_level24) ROOM(rm_level25)             \
    ROOM(rm_level26) ROOM(rm_level27) ROOM(rm_level28) ROOM(rm_level29) ROOM(rm_level30)           \
    ROOM(rm_level31) ROOM(rm_level32) ROOM(rm_level33) ROOM(rm_level34) ROOM(rm_level35)           \
    ROOM(rm_level36) ROOM(rm_boss3) ROOM(rm_level37) ROOM(rm_level38) ROOM(rm_level39)             \
    ROOM(rm_level40) ROOM(rm_level41) ROOM(rm_vodo3) ROOM(rm_vodo4) ROOM(rm_level42)               \
    ROOM(rm_level43) ROOM(rm_level44) ROOM(rm_level45) ROOM(rm_level46) ROOM(rm_level47)           \
    ROOM(rm_level48) ROOM(rm_level49) ROOM(rm_level50) ROOM(rm_level51) ROOM(rm_level52)           \
    ROOM(rm_level53) ROOM(rm_level54) ROOM(rm_level55) ROOM(rm_level56) ROOM(rm_level57)           \
    ROOM(rm_boss4) ROOM(rm_level58) ROOM(rm_level59) ROOM(rm_level60) ROOM(rm_level61)             \
    ROOM(rm_level62) ROOM(rm_level63) ROOM(rm_level64) ROOM(rm_level65) ROOM(rm_level66)           \
    ROOM(rm_level67) ROOM(rm_level68) ROOM(rm_level69) ROOM(rm_level70) ROOM(rm_boss5)             \
    ROOM(rm_level71) ROOM(rm_level72) ROOM(rm_level73) ROOM(rm_level74) ROOM(rm_level75)           \
    ROOM(rm_vodo5) ROOM(rm_vodo6) ROOM(rm_vodo7) ROOM(rm_level76) ROOM(rm_level77)                 \
    ROOM(rm_level78) ROOM(rm_level79) ROOM(rm_level80) ROOM(rm_level81) ROOM(rm_level82)           \
    ROOM(rm_level83) ROOM(rm_level84) ROOM(rm_boss6) ROOM(rm_level85) ROOM(rm_level86)             \
    ROOM(rm_level87) ROOM(rm_level88) ROOM(rm_level89) ROOM(rm_level90) ROOM(rm_level91)           \
    ROOM(rm_level92) ROOM(rm_level91vodo) ROOM(rm_level92vodo) ROOM(rm_level93) ROOM(rm_level94)   \
    ROOM(rm_level95) ROOM(rm_level96) ROOM(rm_level97) ROOM(rm_level98) ROOM(rm_boss7)             \
    ROOM(rm_level99) ROOM(rm_level100) ROOM(rm_level101) ROOM(rm_level102) ROOM(rm_level103)       \
    ROOM(rm_level104) ROOM(rm_level105) ROOM(rm_level106) ROOM(rm_level107) ROOM(rm_level108)      \
    ROOM(rm_level109) ROOM(rm_level110) ROOM(rm_finalboss) ROOM(rm_finalboss3) ROOM(rm_dadoza)     \
    ROOM(rm_bonus1) ROOM(rm_bonus2) ROOM(rm_bonus3) ROOM(rm_bonus4) ROOM(rm_ending)                \
    ROOM(rm_endingregular) ROOM(rm_townplus) ROOM(rm_level1plus) ROOM(rm_level2plus)               \
    ROOM(rm_level3plus) ROOM(rm_level4plus) ROOM(rm_level5plus) ROOM(rm_boss1plus)                 \
    ROOM(rm_level6plus) ROOM(rm_level7plus) ROOM(rm_level8plus) ROOM(rm_level9plus)                \
    ROOM(rm_level10plus) ROOM(rm_level11plus) ROOM(rm_level12plus) ROOM(rm_level13plus)            \
    ROOM(rm_level14plus) ROOM(rm_level15plus) ROOM(rm_level16plus) ROOM(rm_level17plus)            \
    ROOM(rm_level18plus) ROOM(rm_level19plus) ROOM(rm_boss2plus) ROOM(rm_level20plus)              \
    ROOM(rm_level21plus) ROOM(rm_level22plus) ROOM(rm_level23plus) ROOM(rm_level24plus)            \
    ROOM(rm_level25plus) ROOM(rm_level26plus) ROOM(rm_level27plus) ROOM(rm_level28plus)            \
    ROOM(rm_level29plus) ROOM(rm_level30plus) ROOM(rm_level31plus) ROOM(rm_level32plus)            \
    ROOM(rm_level33plus) ROOM(rm_level34plus) ROOM(rm_level35plus) ROOM(rm_level36plus)            \
    ROOM(rm_boss3plus) ROOM(rm_level37plus) ROOM(rm_level38plus) ROOM(rm_level39plus)              \
    ROOM(rm_level40plus) ROOM(rm_level41plus) ROOM(rm_level42plus) ROOM(rm_level43plus)            \
    ROOM(rm_level44plus) ROOM(rm_level45plus) ROOM(rm_level46plus) ROOM(rm_level47plus)            \
    ROOM(rm_level48plus) ROOM(rm_level49plus) ROOM(rm_level50plus) ROOM(rm_level51plus)            \
    ROOM(rm_level52plus) ROOM(rm_level53plus) ROOM(rm_level54plus) ROOM(rm_level55plus)            \
    ROOM(rm_level56plus) ROOM(rm_level57plus) ROOM(rm_boss4plus) ROOM(rm_level58plus)              \
    ROOM(rm_level59plus) ROOM(rm_level60plus) ROOM(rm_level61plus) ROOM(rm_level62plus)            \
    ROOM(rm_level63plus) ROOM(rm_level64plus) ROOM(rm_level65plus) ROOM(rm_level66plus)            \
    ROOM(rm_level67plus) ROOM(rm_level68plus) ROOM(rm_level69plus) ROOM(rm_level70plus)            \
    ROOM(rm_boss5plus) ROOM(rm_level71plus) ROOM(rm_level72plus) ROOM(rm_level73plus)              \
    ROOM(rm_level74plus) ROOM(rm_level75plus) ROOM(rm_level76plus) ROOM(rm_level77plus)            \
    ROOM(rm_level78plus) ROOM(rm_level79plus) ROOM(rm_level80plus) ROOM(rm_level81plus)            \
    ROOM(rm_level82plus) ROOM(rm_level83plus) ROOM(rm_level84plus) ROOM(rm_boss6plus)              \
    ROOM(rm_level85plus) ROOM(rm_level86plus) ROOM(rm_level87plus) ROOM(rm_level88plus)            \
    ROOM(rm_level89plus) ROOM(rm_level90plus) ROOM(rm_level91plus) ROOM(rm_level92plus)            \
    ROOM(rm_level93plus) ROOM(rm_level94plus) ROOM(rm_level95plus) ROOM(rm_level96plus)            \
    ROOM(rm_level97plus) ROOM(rm_level98plus) ROOM(rm_boss7plus) ROOM(rm_level99plus)              \
    ROOM(rm_level100plus) ROOM(rm_level101plus) ROOM(rm_level102plus) ROOM(rm_level103plus)        \
    ROOM(rm_level104plus) ROOM(rm_level105plus) ROOM(rm_level106plus) ROOM(rm_level107plus)        \
    ROOM(rm_level108plus) ROOM(rm_level109plus) ROOM(rm_level110plus) ROOM(rm_finalbossplus)       \
    ROOM(rm_finalboss3plus) ROOM(rm_survival1) ROOM(rm_survival2) ROOM(rm_survival3)               \
    ROOM(rm_berazone1) ROOM(rm_berazone2) ROOM(rm_berazone3) ROOM(rm_berazone4)                    \
    ROOM(rm_berazone5) ROOM(rm_berazone6) ROOM(rm_berazone7) ROOM(rm_berazone8)                    \
    ROOM(rm_berazone9) ROOM(rm_berazone10) ROOM(rm_berazone11) ROOM(rm_berazone12)                 \
    ROOM(rm_newzone1) ROOM(rm_newzone2) ROOM(rm_newzone3) ROOM(rm_newzone4) ROOM(rm_newzone5)      \
    ROOM(rm_newzone6) ROOM(rm_newzone7) ROOM(rm_newzone8) ROOM(rm_newzone9) ROOM(rm_newzone10)     \
    ROOM(rm_newzone11) ROOM(rm_newzone12) ROOM(rm_newzone13) ROOM(rm_newzone14)                    \
    ROOM(rm_newzone15) ROOM(rm_expansion1) ROOM(rm_expansion2) ROOM(rm_expansion3)                 \
    ROOM(rm_expansion4) ROOM(rm_expansion5) ROOM(rm_expansion6) ROOM(rm_expansion7)                \
    ROOM(rm_expansion8) ROOM(rm_expansion9) ROOM(rm_expansion10) ROOM(rm_expansion11)              \
    ROOM(rm_expansion12) ROOM(rm_expansion13) ROOM(rm_expansion14) ROOM(rm_expansion15)            \
    ROOM(rm_expansionboss1) ROOM(rm_expansion16) ROOM(rm_expansion17) ROOM(rm_expansion18)         \
    ROOM(rm_expansion19) ROOM(rm_expansion20) ROOM(rm_expansion21) ROOM(rm_expansion22)            \
    ROOM(rm_expansion23) ROOM(rm_expansion24) ROOM(rm_expansion25) ROOM(rm_expansion26)            \
    ROOM(rm_expansion27) ROOM(rm_expansion28) ROOM(rm_expansion29) ROOM(rm_expansion30)            \
    ROOM(rm_expansion31) ROOM(rm_expansion32) ROOM(rm_expansionboss2) ROOM(rm_expansionending)
// clang-format on
