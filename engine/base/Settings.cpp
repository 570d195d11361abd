/*
 * Keeps key-value settings in memory and stores them in one SQLite table. Open reads the whole
 * table into values_, the getters answer from that map alone, and Set changes the map and notes
 * the key in due_. Flush writes the due keys in one transaction; after a failure they stay due and
 * refused_at_ tells Retry when to ask again. A copy beside the store, ending in .good, replaces it
 * when it proves damaged. Open begins with Close, which empties both containers, so values set
 * before Open are dropped.
 */
#include "engine/base/Settings.h"

#include <sqlite3.h>
#include <unistd.h>

#include <cerrno>
#include <cmath>
#include <filesystem>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"

namespace engine {
namespace {

constexpr char kTag[] = "settings";
constexpr double kRetryPause = 1;  // seconds

using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;

// Null when the SQL cannot be compiled, so callers test it before stepping; the reason stays with
// the connection for sqlite3_errcode.
Statement Prepare(sqlite3* database, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(database, sql, -1, &statement, nullptr);
    return {statement, &sqlite3_finalize};
}

// The disk or another process says no; the file itself may be sound.
bool IsOutside(int error) {
    // The low byte is the primary code: SQLITE_IOERR_READ is 266, and 266 & 0xff gives 10,
    // SQLITE_IOERR.
    switch (error & 0xff) {
        case SQLITE_BUSY:
        case SQLITE_CANTOPEN:
        case SQLITE_FULL:
        case SQLITE_IOERR:
        case SQLITE_LOCKED:
        case SQLITE_NOMEM:
        case SQLITE_PERM:
        case SQLITE_READONLY:
            return true;
    }
    return false;
}

// Of an outside error. Even a store that is only read needs a journal beside it.
bool IsAboutWriting(sqlite3* database, const std::string& path) {
    const int error = sqlite3_extended_errcode(database);
    // A file that exists but may not be read is a matter of reading. A missing one passes on,
    // since it would have to be created.
    if (access(path.c_str(), R_OK) != 0 && errno != ENOENT) return false;
    switch (error & 0xff) {
        case SQLITE_BUSY:
        case SQLITE_LOCKED:
        case SQLITE_NOMEM:
            return false;
    }
    // These two differ from the other I/O errors only above the low byte, hence the extended code.
    return error != SQLITE_IOERR_READ && error != SQLITE_IOERR_SHORT_READ;
}

bool HasCopy(const std::string& path) {
    std::error_code error;
    return std::filesystem::exists(path + ".good", error);
}

void MoveAside(const std::string& path, const std::string& ending) {
    std::error_code error;
    // The journal files move along, or SQLite would look for them beside the next file of the same
    // name. "a-wal" becomes "a.damaged-wal", which is the name that belongs to "a.damaged".
    for (const char* part : {"", "-wal", "-shm"}) {
        if (std::filesystem::exists(path + part, error))
            std::filesystem::rename(path + part, path + ending + part, error);
    }
}

}  // namespace

// The object is never deleted, so no destructor stores what is due at exit: that takes a Flush or
// Close beforehand.
Settings& Settings::Get() {
    static auto& settings = *new Settings;
    return settings;
}

Settings::~Settings() {
    Close();
}

bool Settings::Open(const std::string& path) {
    Close();
    path_ = path;
    const bool readable = OpenFile() && Load();
    // A file that is gone or cut short would pass for a new one; only a store with values gets a copy.
    if (readable && !(values_.empty() && HasCopy(path))) {
        KeepCopy();
        return true;
    }
    // An outside error says nothing against the file, so it stays where it is instead of being set
    // aside.
    if (!readable && IsOutside(sqlite3_errcode(database_))) {
        LogFailure();
        // IsBlank must come last, because its own query replaces the error that LogFailure and
        // IsAboutWriting read. With a copy at hand or a table in the file, Open fails here rather
        // than pass for a new store.
        is_unmade_ = IsAboutWriting(database_, path) && !HasCopy(path) && IsBlank();
        if (is_unmade_)
            refused_at_ = Clock::Seconds();
        else
            Close();
        return is_unmade_;
    }
    // SQLite has to let go of the files before they are renamed. holds_values_ is false on this
    // path, so this Close cannot overwrite the good copy.
    Close();
    Log::Write(LogLevel::kError, kTag, path + " is damaged: set aside, the last good copy takes its place");
    MoveAside(path, ".damaged");
    std::error_code error;
    // Without a copy, error stays clear and OpenFile below makes an empty store.
    if (HasCopy(path))
        std::filesystem::copy_file(path + ".good", path, std::filesystem::copy_options::overwrite_existing,
                                   error);
    if (error) {  // a new game would take the copy's place; the next start tries again
        Log::Write(LogLevel::kError, kTag, path + " cannot be written from its copy: " + error.message());
        std::filesystem::remove(path, error);
        return false;
    }
    if (OpenFile() && Load()) return true;
    // What took the damaged file's place fails too, and not for an outside reason: it goes aside
    // as well, and the store starts empty.
    if (!IsOutside(sqlite3_errcode(database_))) {
        Close();
        MoveAside(path, ".damaged");
        if (OpenFile() && Load()) return true;
    }
    LogFailure();
    Close();
    return false;
}

void Settings::Close() {
    if (database_) {
        // Flush does nothing while held, so a Hold without its Release would otherwise lose the
        // changes here.
        is_held_ = false;
        if (!Flush()) Log::Write(LogLevel::kError, kTag, "the latest changes are lost");
        // After Flush, so that the copy has the latest changes too.
        KeepCopy();
        sqlite3_close(database_);
    }
    database_ = nullptr;
    refused_at_.reset();
    is_unmade_ = holds_values_ = false;
    values_.clear();
    due_.clear();
}

bool Settings::OpenFile() {
    // Even a failed sqlite3_open normally leaves a handle: it carries the error, and Close has to
    // free it.
    if (sqlite3_open(path_.c_str(), &database_) != SQLITE_OK) return false;
    // Milliseconds: a lock held by another process is waited for up to two seconds before it
    // counts as SQLITE_BUSY.
    sqlite3_busy_timeout(database_, 2000);
    return MakeTable();
}

// Exclusive locking must be set before the first access in WAL mode to do without the shared file.
// The value column has no declared type, so SQLite keeps each value in the type it was bound with,
// which Load relies on. On a finished store all of this can run again without harm.
bool Settings::MakeTable() {
    // Locked for this process alone, it needs no shared file beside it, which a full disk would refuse.
    return Run("PRAGMA locking_mode=EXCLUSIVE") && Run("PRAGMA journal_mode=WAL") &&
           Run("PRAGMA synchronous=NORMAL") &&
           Run("CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
}

bool Settings::Load() {
    values_.clear();
    // Stops at the first problem; a sound file gives the single row "ok".
    const Statement check = Prepare(database_, "PRAGMA quick_check(1)");
    if (!check || sqlite3_step(check.get()) != SQLITE_ROW) return false;
    const unsigned char* verdict = sqlite3_column_text(check.get(), 0);
    if (!verdict || std::string(reinterpret_cast<const char*>(verdict)) != "ok") return false;

    const Statement rows = Prepare(database_, "SELECT key, value FROM settings");
    if (!rows) return false;
    int step;
    // The loop also ends on an error, so only SQLITE_DONE proves that every row was read.
    while ((step = sqlite3_step(rows.get())) == SQLITE_ROW) {
        const std::string key(reinterpret_cast<const char*>(sqlite3_column_text(rows.get(), 0)));
        switch (sqlite3_column_type(rows.get(), 1)) {
            case SQLITE_INTEGER:
                values_[key] = int64_t{sqlite3_column_int64(rows.get(), 1)};
                break;
            case SQLITE_FLOAT:
                values_[key] = sqlite3_column_double(rows.get(), 1);
                break;
            default: {
                const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(rows.get(), 1));
                // The length comes from SQLite, so a text with zero bytes inside is kept whole; a
                // NULL becomes an empty text.
                values_[key] = std::string(text ? text : "", sqlite3_column_bytes(rows.get(), 1));
            }
        }
    }
    // KeepCopy goes by this: a store that is empty or was read in part never replaces the good
    // copy.
    holds_values_ = step == SQLITE_DONE && !values_.empty();
    return step == SQLITE_DONE;
}

// The file can be read, and nothing was ever stored in it.
bool Settings::IsBlank() {
    // The schema table has a row for each table, so a first step that ends in SQLITE_DONE means
    // there is none. A row or an error both give false.
    const Statement tables = Prepare(database_, "SELECT 1 FROM sqlite_master");
    return tables && sqlite3_step(tables.get()) == SQLITE_DONE;
}

// Reads the connection's latest error, so it must run before any other statement does.
void Settings::LogFailure() {
    const bool writing = IsAboutWriting(database_, path_);
    Log::Write(LogLevel::kError, kTag,
               path_ + (writing ? " cannot be written: " : " cannot be read: ") + sqlite3_errmsg(database_));
}

// Written beside the old copy and renamed, so that there is a good one at any moment.
void Settings::KeepCopy() {
    if (!database_ || !holds_values_) return;
    const std::string copy = path_ + ".good", fresh = copy + ".new";
    std::error_code error;
    // VACUUM INTO refuses a file that already has content, such as one left by an interrupted run.
    std::filesystem::remove(fresh, error);
    const Statement vacuum = Prepare(database_, "VACUUM INTO ?");
    if (!vacuum) return;
    sqlite3_bind_text(vacuum.get(), 1, fresh.c_str(), -1, SQLITE_TRANSIENT);
    if (sqlite3_step(vacuum.get()) == SQLITE_DONE) std::filesystem::rename(fresh, copy, error);
    std::filesystem::remove(fresh, error);  // half a copy would take the last room
}

const Settings::Value* Settings::Find(const std::string& key) const {
    const auto found = values_.find(key);
    return found == values_.end() ? nullptr : &found->second;
}

void Settings::Set(const std::string& key, Value value) {
    const Value* old = Find(key);
    // The type counts as well: an integer 1 and a double 1.0 are unequal, so that change is
    // stored. A value set to something else and back again stays due.
    if (old && *old == value) return;
    values_[key] = std::move(value);
    due_.insert(key);
}

bool Settings::GetBool(const std::string& key, bool fallback) const {
    return GetInt(key, fallback) != 0;
}

int Settings::GetInt(const std::string& key, int fallback) const {
    const Value* value = Find(key);
    if (!value) return fallback;
    if (const auto* number = std::get_if<int64_t>(value)) return ClampToInt(static_cast<double>(*number));
    if (const auto* number = std::get_if<double>(value)) return ClampToInt(*number);
    // The other two types are ruled out above, so std::get finds a text here and cannot throw.
    return ClampToInt(ReadNumber(std::get<std::string>(*value)));
}

float Settings::GetFloat(const std::string& key, float fallback) const {
    const Value* value = Find(key);
    if (!value) return fallback;
    if (const auto* number = std::get_if<int64_t>(value)) return static_cast<float>(*number);
    if (const auto* number = std::get_if<double>(value)) return static_cast<float>(*number);
    return static_cast<float>(ReadNumber(std::get<std::string>(*value)));
}

std::string Settings::GetText(const std::string& key, const std::string& fallback) const {
    const Value* value = Find(key);
    if (!value) return fallback;
    if (const auto* number = std::get_if<int64_t>(value)) return std::to_string(*number);
    if (const auto* number = std::get_if<double>(value)) return WriteNumber(*number);
    return std::get<std::string>(*value);
}

bool Settings::Run(const char* sql) {
    return sqlite3_exec(database_, sql, nullptr, nullptr, nullptr) == SQLITE_OK;
}

// Writes at once what was held back, but after a refusal it keeps to the pause of Retry and may
// return false without asking the disk.
bool Settings::Release() {
    is_held_ = false;
    return is_refused() ? Retry() : Flush();
}

bool Settings::Retry() {
    if (!refused_at_) return true;
    // Refused at 10.0, a call at 10.4 returns false and one at 11.0 tries again; another failure
    // starts a new pause. The absolute value also ends it if the clock was set back by a second or
    // more.
    return std::abs(Clock::Seconds() - *refused_at_) >= kRetryPause && Flush();
}

bool Settings::Flush() {
    // While held this is true with changes still due, so true alone does not mean that they are
    // stored.
    if (due_.empty() || is_held_) return true;
    if (!database_) return false;
    bool ok = WriteDue();
    if (!ok) {  // the journal grows with every change; once it is worked in, its room is used again
        // The first attempt may have left its transaction open, in which neither the checkpoint
        // nor another BEGIN would work.
        Run("ROLLBACK");
        Run("PRAGMA wal_checkpoint(RESTART)");
        ok = WriteDue();
    }
    if (!ok) {
        // Only the first refusal of a row is logged, and before ROLLBACK, which would replace the
        // error.
        if (!is_refused()) LogFailure();
        Run("ROLLBACK");
        refused_at_ = Clock::Seconds();
        return false;
    }
    if (is_refused()) Log::Write(LogLevel::kInfo, kTag, "all changes are stored now");
    refused_at_.reset();
    due_.clear();
    holds_values_ = true;
    return true;
}

// A failure leaves its transaction open, and its error to be read.
bool Settings::WriteDue() {
    // For a store that was opened without room: the table has to exist before the first insert.
    if (is_unmade_ && !MakeTable()) return false;
    is_unmade_ = false;
    // Takes the write lock now, so a busy file shows before any row is written.
    if (!Run("BEGIN IMMEDIATE")) return false;
    bool ok = true;
    {
        // The inner block finalizes the statement before COMMIT runs.
        const Statement write = Prepare(database_, "INSERT OR REPLACE INTO settings VALUES (?, ?)");
        ok = ok && write;
        for (auto key = due_.begin(); ok && key != due_.end(); ++key) {
            // Set enters a key in both containers and Close empties both, so the value is there.
            const Value& value = values_[*key];
            // SQLITE_STATIC makes no copy: key and value stay unchanged in due_ and values_ until
            // the step is done.
            sqlite3_bind_text(write.get(), 1, key->data(), static_cast<int>(key->size()), SQLITE_STATIC);
            if (const auto* number = std::get_if<int64_t>(&value))
                sqlite3_bind_int64(write.get(), 2, *number);
            if (const auto* number = std::get_if<double>(&value))
                sqlite3_bind_double(write.get(), 2, *number);
            if (const auto* text = std::get_if<std::string>(&value))
                sqlite3_bind_text(write.get(), 2, text->data(), static_cast<int>(text->size()),
                                  SQLITE_STATIC);
            ok = sqlite3_step(write.get()) == SQLITE_DONE;
            // A statement must be reset before the next pass can bind to it.
            sqlite3_reset(write.get());
        }
    }
    return ok && Run("COMMIT");
}

}  // namespace engine
