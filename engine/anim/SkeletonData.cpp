/*
 * Builds SkeletonData from a JSON file and an atlas. Load parses the file and hands it to a
 * Reader, which fills the lists in a fixed order: bones, slots, skins, events, then animations.
 * The order matters because names are turned into indices, or looked up, in the lists read before.
 * An error does not stop the Reader; it notes the first one and goes on with usable indices, and
 * Load then gives up the whole result. Attachments receive their texture and texture coordinates
 * here, so that drawing needs no further look into the atlas.
 */
#include "engine/anim/SkeletonData.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/base/JsonObject.h"

namespace engine {
namespace {

constexpr std::array<float, 4> kWhite{1, 1, 1, 1};

// "rrggbbaa" in shares of 1.
std::array<float, 4> ReadColor(const JsonObject& object) {
    std::array<float, 4> color = kWhite;
    const std::string text = object.Text("color");
    // Pairs the text lacks stay 1, so "ff0000" is opaque red, while "ff000080" has an alpha of 128
    // / 255, about 0.5.
    for (size_t i = 0; i < 4 && text.size() >= 2 * i + 2; ++i)
        color[i] = static_cast<float>(std::strtol(text.substr(2 * i, 2).c_str(), nullptr, 16)) / 255;
    return color;
}

// These names may be null, which is nothing.
std::string ReadName(const JsonObject& object, const char* key) {
    const rapidjson::Value* value = object.Member(key);
    return value && !value->IsNull() ? object.Text(key) : "";
}

std::vector<Vec2> ReadPoints(const JsonObject& object, const char* key) {
    const std::vector<float> numbers = object.Numbers(key);
    std::vector<Vec2> points;
    // Takes the numbers in twos; an odd one at the end is dropped, so five numbers give two
    // points.
    for (size_t i = 0; i + 1 < numbers.size(); i += 2)
        points.push_back({numbers[i], numbers[i + 1]});
    return points;
}

SkeletonData::Curve ReadCurve(const JsonObject& key) {
    const rapidjson::Value* curve = key.Member("curve");
    if (!curve) return {};
    // A string other than "stepped" means linear, and so does a list that does not hold exactly
    // four handles.
    if (curve->IsString())
        return {key.Text("curve") == "stepped" ? SkeletonData::Curve::kStepped : SkeletonData::Curve::kLinear,
                {}};
    const std::vector<float> handles = key.Numbers("curve");
    if (handles.size() != 4) return {};
    return {SkeletonData::Curve::kBezier, {handles[0], handles[1], handles[2], handles[3]}};
}

class Reader {
public:
    Reader(SkeletonData& data, const Atlas* atlas) : data_(data), atlas_(atlas) {}

    // The first error, "" when all went well.
    std::string Read(const JsonObject& root) {
        // Posing knows nothing of constraints, so a file that uses them would move wrongly; it is
        // refused instead. Sections that are present but empty pass.
        for (const char* constraints : {"ik", "transform", "path", "physics"})
            if (!IsEmpty(root.Member(constraints)))
                Fail(std::string("constraints are not supported: ") + constraints);
        // Calls one of the read methods for each item of a list and gives it a place such as
        // "file: bones 3" for error texts.
        const auto each = [&](const char* list, void (Reader::*read)(const JsonObject&)) {
            root.EachItem(list, [&](const rapidjson::Value& item, size_t index) {
                (this->*read)({item, root.place() + ": " + list + ' ' + std::to_string(index)});
            });
        };
        // Bones come before slots because ReadSlot looks up its bone by name.
        each("bones", &Reader::ReadBone);
        each("slots", &Reader::ReadSlot);
        if (data_.bones.empty()) Fail("there are no bones");
        root.EachMember("skins", [&](const std::string& skin, const rapidjson::Value& slots) {
            // The index operator creates the skin even when it has no attachments, so
            // Skeleton::SetSkin accepts its name too.
            ReadSkin(data_.skins[skin], {slots, root.place() + ": skin " + skin});
        });
        // Events are read before animations, whose event keys take their missing values from these
        // definitions.
        root.EachMember("events", [&](const std::string& name, const rapidjson::Value& event) {
            data_.events[name] = ReadEvent({event, root.place() + ": event " + name}, {0, name, 0, 0, ""});
        });
        root.EachMember("animations", [&](const std::string& name, const rapidjson::Value& animation) {
            SkeletonData::Animation& target = data_.animations[name];
            target.name = name;
            ReadAnimation(target, {animation, root.place() + ": animation " + name});
        });
        return error_;
    }

private:
    void Fail(const std::string& what) {
        // Keeps the first error, since later ones may merely follow from it.
        if (error_.empty()) error_ = what;
    }

    static bool IsEmpty(const rapidjson::Value* value) {
        return !value || (value->IsObject() && value->ObjectEmpty()) || (value->IsArray() && value->Empty());
    }

    int Bone(const std::string& name) {
        const int bone = data_.FindBone(name);
        if (bone < 0) Fail("unknown bone " + name);
        // An unknown name gives index 0, so that reading can go on without a negative index. The
        // error noted above makes Load drop the data in the end.
        return std::max(bone, 0);
    }

    int Slot(const std::string& name) {
        const int slot = data_.FindSlot(name);
        if (slot < 0) Fail("unknown slot " + name);
        return std::max(slot, 0);
    }

    void ReadBone(const JsonObject& bone) {
        SkeletonData::BoneData data;
        data.name = bone.Text("name");
        // The parent is searched among the bones read so far, so one that comes later in the file
        // is an error. This guarantees the order "parents first", on which
        // Skeleton::WorldTransforms relies.
        if (bone.Has("parent")) data.parent = Bone(bone.Text("parent"));
        data.x = bone.Number("x");
        data.y = bone.Number("y");
        data.rotation = bone.Number("rotation");
        data.scale_x = bone.Number("scaleX", 1);
        data.scale_y = bone.Number("scaleY", 1);
        // Skeleton multiplies by the parent's whole transform, so a bone that leaves out part of
        // it cannot be shown rightly and is refused.
        if (!bone.Bool("inheritScale", true) || !bone.Bool("inheritRotation", true) || bone.Bool("flipX") ||
            bone.Bool("flipY"))
            Fail("the bone " + data.name + " does not follow its parent plainly");
        data_.bones.push_back(std::move(data));
    }

    void ReadSlot(const JsonObject& slot) {
        const std::string blend = slot.Text("blend", "normal");
        if (blend != "normal" && blend != "additive") Fail("unknown blend " + blend);
        // Additive drawing can be asked for in two ways, by the flag or by the blend name; either
        // one is enough.
        data_.slots.push_back({slot.Text("name"), ReadName(slot, "attachment"), Bone(slot.Text("bone")),
                               ReadColor(slot), slot.Bool("additive") || blend == "additive"});
    }

    void ReadSkin(SkeletonData::Skin& skin, const JsonObject& slots) {
        // Goes through the known slots rather than the members of the skin, which gives the slot
        // index for the key at once.
        for (size_t i = 0; i < data_.slots.size(); ++i) {
            const int slot = static_cast<int>(i);
            slots.EachMember(
                data_.slots[i].name.c_str(), [&](const std::string& name, const rapidjson::Value& value) {
                    skin[{slot, name}] = ReadAttachment({value, slots.place() + ": " + name}, name);
                });
        }
        slots.CheckKeys();
    }

    Retained<SkeletonData::Attachment> ReadAttachment(const JsonObject& source, const std::string& name) {
        using Attachment = SkeletonData::Attachment;
        const auto attachment = Make<Attachment>();
        attachment->name = name;
        attachment->color = ReadColor(source);
        const std::string type = source.Text("type", "region");
        // A box has no picture, so it returns before the atlas is asked; its texture stays null.
        if (type == "boundingbox") {
            attachment->kind = Attachment::kBox;
            attachment->vertices = ReadPoints(source, "vertices");
            return attachment;
        }
        // The region's name is the path, else the name given inside the attachment, else the name
        // under which the skin lists it.
        const std::string path = source.Text("path", source.Text("name", name));
        const Atlas::Region* region = atlas_->Find(path);
        if (!region) {
            Fail("the atlas has no region " + path);
        } else if (type == "region") {
            ReadRegion(*attachment, source, *region);
        } else if (type == "mesh" || type == "skinnedmesh" || type == "weightedmesh") {
            ReadMesh(*attachment, source, *region);
        } else {
            Fail("unknown kind of attachment " + type);
        }
        // After a failure the attachment is returned unfinished, never null; it goes away with the
        // rest of the data.
        return attachment;
    }

    static void ReadRegion(SkeletonData::Attachment& attachment, const JsonObject& source,
                           const Atlas::Region& region) {
        // The atlas may hold the picture without its empty borders. The corners are those of the
        // part that is left, measured from the middle of the whole picture, so that it stays where
        // it was before the cut.
        const Size whole = region.original, cut = region.frame->size();
        const Vec2 scale{source.Number("scaleX", 1), source.Number("scaleY", 1)};
        // Units for each pixel. A picture of 100 by 80 shown with width 200 and height 80 at scale
        // 1 gives 2 and 1.
        const Vec2 unit{source.Number("width", whole.width) / whole.width * scale.x,
                        source.Number("height", whole.height) / whole.height * scale.y};
        // With those units and a part of 60 by 40 at offset (10, 20), left is (10 - 50) * 2 = -80
        // and right is -80 + 120 = 40; bottom is 20 - 40 = -20 and top is 20.
        const float left = (region.offset.x - whole.width / 2) * unit.x, right = left + cut.width * unit.x;
        const float bottom = (region.offset.y - whole.height / 2) * unit.y,
                    top = bottom + cut.height * unit.y;
        const float angle = source.Number("rotation") * std::numbers::pi_v<float> / 180;
        const float cosine = std::cos(angle), sine = std::sin(angle);
        const Affine place{cosine, sine, -sine, cosine, source.Number("x"), source.Number("y")};
        // The corners run anticlockwise from the bottom left. The coordinates below must keep this
        // order; their second number grows downwards, so the bottom left is (0, 1).
        for (const Vec2 corner : {Vec2{left, bottom}, {right, bottom}, {right, top}, {left, top}})
            attachment.vertices.push_back(place.Apply(corner));
        attachment.picture_uv = {{0, 1}, {1, 1}, {1, 0}, {0, 0}};
        attachment.triangles = {0, 1, 2, 0, 2, 3};
        // The corners already fit the cut part, so the frame's own rectangle is used, unlike in
        // ReadMesh.
        SetAtlasPicture(attachment, *region.frame, region.frame->rect());
    }

    void ReadMesh(SkeletonData::Attachment& attachment, const JsonObject& source,
                  const Atlas::Region& region) {
        attachment.kind = SkeletonData::Attachment::kMesh;
        attachment.picture_uv = ReadPoints(source, "uvs");
        const size_t count = attachment.picture_uv.size();
        for (const float index : source.Numbers("triangles")) {
            // The index is checked before the cast, because a float outside the range of uint16_t
            // has no defined result there.
            if (index < 0 || index >= static_cast<float>(count))
                return Fail("bad triangles in " + source.place());
            attachment.triangles.push_back(static_cast<uint16_t>(index));
        }
        // Indices have 16 bits, which limits the number of vertices, and each triangle needs three
        // of them.
        if (count == 0 || count > 0xFFFF || attachment.triangles.size() % 3)
            return Fail("bad mesh " + source.place());

        // Plain vertices are as many as the texture coordinates; weighted ones carry more numbers.
        const std::vector<float> numbers = source.Numbers("vertices");
        // Four texture coordinates with eight numbers make a plain mesh. Any other count is read
        // as weights, and these must then give exactly one end for each texture coordinate.
        if (numbers.size() == 2 * count) {
            attachment.vertices = ReadPoints(source, "vertices");
        } else if (!ReadWeights(attachment, numbers) || attachment.weight_ends.size() != count) {
            return Fail("bad vertices in " + source.place());
        }
        // Texture coordinates speak of the picture before its empty borders were cut.
        const Rect& cut = region.frame->rect();
        // Stretches the frame's rectangle to the size of the uncut picture. A picture of 100 by
        // 80, cut to 60 by 40 at offset (10, 20) and packed at (200, 300), gives x = 200 - 10 =
        // 190 and y = 300 - (80 - 20 - 40) = 280. The offset counts from the bottom but the pixels
        // from the top, hence the subtraction. The rectangle may reach beyond the frame.
        SetAtlasPicture(
            attachment, *region.frame,
            {cut.x - region.offset.x, cut.y - (region.original.height - region.offset.y - cut.height),
             region.original.width, region.original.height});
    }

    // Each vertex: the number of its bones, then bone, x, y and share of each.
    bool ReadWeights(SkeletonData::Attachment& attachment, const std::vector<float>& numbers) {
        attachment.kind = SkeletonData::Attachment::kWeightedMesh;
        // The numbers 2, 0, 5, 0, 0.5, 1, -5, 0, 0.5 are one vertex: half from bone 0 at (5, 0)
        // and half from bone 1 at (-5, 0). It adds two weights and the end 2.
        for (size_t at = 0; at < numbers.size();) {
            const float bones = numbers[at++];
            // Makes sure that four numbers are left for every bone, so the inner loop cannot run
            // past the end. The negated comparison also turns away NaN.
            if (!(bones >= 0) || bones * 4 > static_cast<float>(numbers.size() - at)) return false;
            for (int i = 0; i < static_cast<int>(bones); ++i, at += 4) {
                if (!(numbers[at] >= 0) || numbers[at] >= static_cast<float>(data_.bones.size()))
                    return false;
                attachment.weights.push_back(
                    {static_cast<int>(numbers[at]), {numbers[at + 1], numbers[at + 2]}, numbers[at + 3]});
            }
            // Ends count from the start of all weights, so vertices with two bones and one bone
            // store 2 and 3.
            attachment.weight_ends.push_back(static_cast<uint32_t>(attachment.weights.size()));
        }
        return true;
    }

    static void SetAtlasPicture(SkeletonData::Attachment& attachment, const Frame& frame,
                                const Rect& pixels) {
        // This pointer holds no reference of its own; the atlas that SkeletonData retains stands
        // behind it.
        attachment.texture = frame.texture();
        const float width = static_cast<float>(attachment.texture->width());
        const float height = static_cast<float>(attachment.texture->height());
        // From a share of the picture to a pixel, then to a share of the texture: share 1 of a
        // rectangle at x = 200 and 60 wide is pixel 260, in a texture 512 wide about 0.508. The
        // picture_uv stay as they were.
        for (const Vec2 share : attachment.picture_uv)
            attachment.uv.push_back(
                {(pixels.x + share.x * pixels.width) / width, (pixels.y + share.y * pixels.height) / height});
    }

    static SkeletonData::Event ReadEvent(const JsonObject& source, const SkeletonData::Event& defaults) {
        // Serves both for definitions and for keys in an animation: what the source lacks comes
        // from the defaults, and the name does in every case.
        return {source.Number("time"), defaults.name, source.Int("int", defaults.int_value),
                source.Number("float", defaults.float_value), source.Text("string", defaults.text)};
    }

    void ReadAnimation(SkeletonData::Animation& animation, const JsonObject& source) {
        for (const char* unsupported : {"ik", "transform", "paths", "ffd", "deform"})
            if (!IsEmpty(source.Member(unsupported)))
                Fail("the animation " + animation.name + " uses " + unsupported + ", which is not supported");
        source.EachMember("bones", [&](const std::string& name, const rapidjson::Value& value) {
            const int bone = Bone(name);
            const JsonObject kinds(value, source.place() + ": " + name);
            // Each kind with keys becomes a track of its own, so a bone can have up to three.
            ReadTrack(animation, kinds, "rotate", SkeletonData::Track::kRotate, bone);
            ReadTrack(animation, kinds, "translate", SkeletonData::Track::kTranslate, bone);
            ReadTrack(animation, kinds, "scale", SkeletonData::Track::kScale, bone);
            kinds.CheckKeys();
        });
        source.EachMember("slots", [&](const std::string& name, const rapidjson::Value& value) {
            const int slot = Slot(name);
            const JsonObject kinds(value, source.place() + ": " + name);
            ReadTrack(animation, kinds, "color", SkeletonData::Track::kColor, slot);
            // The entry for the slot comes into being with its first key, so slots without
            // attachment keys are not in the map.
            EachKey(animation, kinds, "attachment", [&](const JsonObject& key, float time) {
                animation.attachments[slot].push_back({time, ReadName(key, "name")});
            });
            kinds.CheckKeys();
        });
        // Files spell this list in two ways; keys found under either go into the same list.
        for (const char* spelling : {"drawOrder", "draworder"})
            EachKey(animation, source, spelling, [&](const JsonObject& key, float time) {
                animation.draw_orders.push_back({time, ReadDrawOrder(key)});
            });
        EachKey(animation, source, "events", [&](const JsonObject& key, float time) {
            const auto event = data_.events.find(key.Text("name"));
            if (event == data_.events.end()) return Fail("unknown event " + key.Text("name"));
            // The key's own time is kept, while numbers and text it leaves out come from the
            // event's definition.
            animation.events.push_back(ReadEvent(key, event->second));
        });
    }

    static void EachKey(SkeletonData::Animation& animation, const JsonObject& source, const char* list,
                        const std::function<void(const JsonObject& key, float time)>& read) {
        source.EachItem(list, [&](const rapidjson::Value& item, size_t) {
            const JsonObject key(item, source.place());
            const float time = key.Number("time");
            // The latest key of any kind sets the duration, event and drawing order keys included:
            // keys at 0, 0.5 and 1.2 give 1.2. Keys stay in file order, which must be by time for
            // the searches in Skeleton.
            animation.duration = std::max(animation.duration, time);
            read(key, time);
        });
    }

    static void ReadTrack(SkeletonData::Animation& animation, const JsonObject& source, const char* name,
                          SkeletonData::Track::Kind kind, int target) {
        SkeletonData::Track track{kind, target, {}};
        // The value that changes nothing: scale keys are multiplied with the setup pose, position
        // keys are added to it. A scale key with x alone therefore leaves y as it is.
        const float rest = kind == SkeletonData::Track::kScale ? 1 : 0;
        EachKey(animation, source, name, [&](const JsonObject& key, float time) {
            std::array<float, 4> values{};
            if (kind == SkeletonData::Track::kColor) {
                values = ReadColor(key);
            } else if (kind == SkeletonData::Track::kRotate) {
                values[0] = key.Number("angle");
            } else {
                values = {key.Number("x", rest), key.Number("y", rest)};
            }
            track.keys.push_back({time, values, ReadCurve(key)});
        });
        // A track without keys is dropped, so Skeleton::ApplyTrack is not called for nothing.
        if (!track.keys.empty()) animation.tracks.push_back(std::move(track));
    }

    // Slots with an offset stand so many places from their own; the others fill the places left in order.
    std::vector<int> ReadDrawOrder(const JsonObject& key) {
        const int count = static_cast<int>(data_.slots.size());
        // Marks places not yet taken with -1. Of four slots, an offset of 2 for slot 0 puts it in
        // place 2; slots 1, 2 and 3 fill places 0, 1 and 3, which gives 1, 2, 0, 3.
        std::vector<int> order(data_.slots.size(), -1);
        std::vector<bool> moved(data_.slots.size());
        key.EachItem("offsets", [&](const rapidjson::Value& item, size_t) {
            const JsonObject offset(item, key.place());
            const int slot = Slot(offset.Text("slot"));
            // Adds in 64 bits, so that a huge offset cannot overflow before the range is checked.
            const int64_t place = int64_t{slot} + offset.Int("offset");
            // A place can be taken once and a slot moved once. That keeps the number of free
            // places equal to the number of slots not moved.
            if (place < 0 || place >= count || order[place] >= 0 || moved[slot])
                return Fail("bad draw order");
            order[place] = slot;
            moved[slot] = true;
        });
        int next = 0;
        for (int& place : order) {
            if (place >= 0) continue;
            // Thanks to that equal number, a slot that was not moved is still left for each free
            // place, and `next` stays in range even after a bad offset.
            while (moved[next])
                ++next;
            place = next++;
        }
        return order;
    }

    SkeletonData& data_;
    const Atlas* atlas_;
    std::string error_;
};

template <class Item>
int FindByName(const std::vector<Item>& items, const std::string& name) {
    // A plain search from the front; when a name occurs twice, the first one is found.
    const auto found =
        std::find_if(items.begin(), items.end(), [&](const Item& item) { return item.name == name; });
    return found == items.end() ? -1 : static_cast<int>(found - items.begin());
}

}  // namespace

SkeletonData* SkeletonData::Load(const std::string& json_file, Atlas* atlas, std::string* error) {
    const auto fail = [&](const std::string& what) -> SkeletonData* {
        // The error text is written on failure alone; after success the caller's string is as it
        // was.
        if (error) *error = json_file + ": " + what;
        return nullptr;
    };
    rapidjson::Document document;
    if (!atlas) return fail("no atlas");
    if (!ReadJson(json_file, document)) return fail("missing or broken");
    if (!document.IsObject()) return fail("an object is expected");

    const auto data = Make<SkeletonData>();
    // Retains the atlas for as long as the data lives, because the attachments point to its
    // textures.
    data->atlas_ = atlas;
    const std::string what = Reader(*data, atlas).Read({document, json_file});
    if (!what.empty()) return fail(what);
    // The local reference ends with this function. The extra one is handed to the autorelease, so
    // the object outlives the return, but a caller that wants to keep it must retain it.
    data->Retain();
    data->Autorelease();
    return data;
}

int SkeletonData::FindBone(const std::string& name) const {
    return FindByName(bones, name);
}

int SkeletonData::FindSlot(const std::string& name) const {
    return FindByName(slots, name);
}

const SkeletonData::Animation* SkeletonData::FindAnimation(const std::string& name) const {
    const auto found = animations.find(name);
    // Points into the map, so it is good only while the data lives and the animation stays in it.
    return found == animations.end() ? nullptr : &found->second;
}

}  // namespace engine
