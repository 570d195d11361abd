/*
 * Keeps track of who stands where in the room and passes touches on to them. RefreshGuests frees
 * the places and lets the active customers appear; GivePlace assigns a node, makes it visible and
 * writes the customer's kind and id into its tag. Lookups go the other way, from a visible node
 * through its tag to the active customer. No pointers to customers are kept here, so visibility
 * and tag must be set together.
 */
#include "Implementary/Screen/Play/Room/Tessaray/RoomCast.h"

#include <string>
#include <vector>

#include "Implementary/GameObject/Role/GameGuest.h"
#include "Implementary/GameObject/Role/GamePlayer.h"
#include "Implementary/GameObject/Role/ManagementCollection.h"
#include "Implementary/GameObject/RuntimeInfo.h"
#include "Implementary/Screen/Play/Room/Tessaray/PlaceTag.h"
#include "Implementary/Screen/Shared/PlayerHolder.h"
#include "Implementary/Screen/Shared/Shortcuts.h"

using namespace engine;

namespace {

constexpr EAudioId kSoundBell = 303;
constexpr float kBellTime = 1;

}  // namespace

RoomCast::RoomCast(GameTessaray& room, Node* content)
    : RoomSubject(room), player_node_(Child<Node>(content, "Node_player")) {
    for (size_t i = 0; i < places_.size(); ++i)
        places_[i] = Child<Node>(content, "Node_role" + std::to_string(i + 1));
}

void RoomCast::RefreshPlayer() {
    SetShown(player_node_, true);
    Node* bubble = Child<Node>(player_node_, "Image_tips");
    SetShown(bubble, false);
    // HoldPlayer puts the shared player on this room's node. Without a node or a player the bubble
    // simply stays hidden.
    GamePlayer* player = player_node_ ? HoldPlayer(player_node_, kPlayerInRoom) : nullptr;
    if (!player) return;
    player->set_node_tips(bubble);
    player->HidePlayerTips();
}

void RoomCast::RefreshGuests() {
    // Set before the customers appear, because GivePlace returns null until then.
    are_places_known_ = true;
    is_bell_ringing_ = false;
    // All nodes are hidden first: one left visible would count as taken in FirstFreePlace and fail
    // the check in GivePlace for the customer who returns to it.
    for (const ETessarayGuestPosType place : {kGuestLeft, kGuestMiddle, kGuestRight})
        FreePlace(place);
    std::vector<GameGuest*> guests;
    Guests().GetActiveGuests(guests, static_cast<int>(places_.size()));
    for (GameGuest* guest : guests)
        guest->AppearGuest();
}

void RoomCast::Release() {
    Guests().ClearGuestsAni(RuntimeInfo::SharedRuntimeInfo()->cur_game_play_mode() == kPlayGuest);
    GamePlayer* player = RequiredPlayer();
    if (!player) return;
    player->ResetTips();
    // The bubble belongs to the room's layout, so the player must not keep the pointer that
    // RefreshPlayer gave him once the room is left.
    player->set_node_tips(nullptr);
    ReleasePlayer();
}

Node* RoomCast::GivePlace(EGameGuestType kind, int id, GameGuest& guest) {
    if (!are_places_known_) return nullptr;
    // A customer who already has a place keeps it and comes without the bell. Only one whose
    // position names no node is given the first free place.
    const bool is_new = !NodeOf(guest.pos_type());
    if (is_new) guest.set_pos_type(FirstFreePlace());
    Node* place = NodeOf(guest.pos_type());
    // With all places taken FirstFreePlace gives kGuestNowhere, which has no node. The customer
    // keeps that position and so counts as new at the next try.
    if (!place) return nullptr;
    GAME_CHECK(!place->visible(), "two customers at one place");
    place->SetVisible(true);
    // The kind goes into the upper 16 bits and the id into the lower: kind 1 with id 5 becomes
    // 65541. ActiveGuestAt unpacks the same layout.
    place->SetTag(PlaceTag{kind, id}.Pack());
    SetShown(Child<Node>(place, "Image_tips"), false);
    if (is_new) RingBell();
    room_.SetGuestUISign(guest.pos_type(), true);
    Later(0, [this] { room_.CheckSummonInfo(); });
    return place;
}

// Once for all who come within a second.
void RoomCast::RingBell() {
    if (is_bell_ringing_) return;
    is_bell_ringing_ = true;
    PlaySound(kSoundBell);
    Later(kBellTime, [this] { is_bell_ringing_ = false; });
}

void RoomCast::FreePlace(ETessarayGuestPosType place) {
    // The tag stays as it was; hiding the node is what makes the place free.
    SetShown(NodeOf(place), false);
    room_.SetGuestUISign(place, false);
}

void RoomCast::ShowPlaces(bool shown) {
    for (Node* place : places_)
        SetShown(place, shown);
}

GameGuest* RoomCast::FirstGuest() const {
    for (const Node* place : places_)
        if (GameGuest* guest = ActiveGuestAt(place)) return guest;
    return nullptr;
}

void RoomCast::SetTouchable(bool touchable) {
    if (GamePlayer* player = RequiredPlayer()) player->set_touchable(touchable);
    for (const Node* place : places_)
        if (GameGuest* guest = ActiveGuestAt(place)) guest->set_touchable(touchable);
}

void RoomCast::TouchAt(Vec2 world) {
    // The player is asked first and then the places in order, and the first hit ends the search,
    // so one touch reaches one person even where they overlap.
    if (GamePlayer* player = RequiredPlayer(); player && player->OnTouch(world)) return room_.TouchPlayer();
    for (const Node* place : places_)
        if (GameGuest* guest = ActiveGuestAt(place); guest && guest->OnTouch(world))
            return room_.TouchGuest(guest);
}

Node* RoomCast::NodeOf(ETessarayGuestPosType place) const {
    return place >= kGuestLeft && place <= kGuestRight ? places_[place] : nullptr;
}

GameGuest* RoomCast::ActiveGuestAt(const Node* place) {
    // A hidden node may still carry the tag of someone who has left, so visibility is tested
    // before the tag is read.
    if (!IsShown(place)) return nullptr;
    const PlaceTag tag = PlaceTag::Unpack(place->tag());
    GameGuest* guest = Guests().GetActiveGuest(tag.kind, tag.id);
    return guest && guest->is_on_active() ? guest : nullptr;
}

ETessarayGuestPosType RoomCast::FirstFreePlace() const {
    for (const ETessarayGuestPosType place : {kGuestLeft, kGuestMiddle, kGuestRight})
        if (places_[place] && !places_[place]->visible()) return place;
    return kGuestNowhere;
}
