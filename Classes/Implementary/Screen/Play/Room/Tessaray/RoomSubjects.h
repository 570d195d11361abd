/*
 * Builds the parts of the shop room in one go from the room and two of its nodes. The scenery, the
 * customers and the gift hang on the content node, while the menus, the camera and the panels are
 * looked up under the root. The tutor and the service get no node: they work through the cast, and
 * the service through the tutor as well.
 */
#pragma once
#include "Implementary/Screen/Play/Room/Tessaray/ArrivalClock.h"
#include "Implementary/Screen/Play/Room/Tessaray/DecorationMenu.h"
#include "Implementary/Screen/Play/Room/Tessaray/GiftBox.h"
#include "Implementary/Screen/Play/Room/Tessaray/GuestService.h"
#include "Implementary/Screen/Play/Room/Tessaray/Parcel.h"
#include "Implementary/Screen/Play/Room/Tessaray/PhotoBoard.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomCamera.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomCast.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomScenery.h"
#include "Implementary/Screen/Play/Room/Tessaray/RoomTutor.h"
#include "Implementary/Screen/Play/Room/Tessaray/ShopGrade.h"
#include "Implementary/Screen/Play/Room/Tessaray/ShopInfoMenu.h"
#include "Implementary/Screen/Play/Room/Tessaray/SummonMenu.h"
#include "Implementary/Screen/Play/Room/Tessaray/Turnover.h"
#include "Implementary/Screen/Play/Room/Tessaray/WishesPanel.h"

// All that the shop room is made of; for the two sources of its front.
struct RoomSubjects {
    RoomSubjects(GameTessaray& room, engine::Node* root, engine::Node* content)
        : camera(room, root),
          scenery(room, content),
          cast(room, content),
          gift(room, content),
          tutor(room, cast),
          service(room, cast, tutor),
          wishes(room, root),
          clock(room, root),
          parcel(room, root),
          photo(room, root),
          summons(room, root),
          turnover(room, root),
          decorations(room, root),
          info(room, root),
          grade(room, root) {}

    RoomCamera camera;
    RoomScenery scenery;
    // Members are built in the order they are declared, whatever the initializer list says. The
    // cast must therefore stay above the tutor, which keeps a reference to it, and both must stay
    // above the service.
    RoomCast cast;
    GiftBox gift;
    RoomTutor tutor;
    GuestService service;
    WishesPanel wishes;
    ArrivalClock clock;
    Parcel parcel;
    PhotoBoard photo;
    SummonMenu summons;
    Turnover turnover;
    DecorationMenu decorations;
    ShopInfoMenu info;
    ShopGrade grade;
};
