-- What the game server keeps. A player is found by the public id number everywhere; times are seconds since 1970, UTC.

CREATE TABLE account (
    idnumber        TEXT PRIMARY KEY,
    user_id         TEXT NOT NULL UNIQUE,
    platform_id     TEXT NOT NULL UNIQUE,           -- a hash: the id itself opens the account
    username        TEXT NOT NULL UNIQUE COLLATE NOCASE,
    save_number     INTEGER NOT NULL DEFAULT 0,     -- 0 makes the game take this copy, whatever it has
    game_data       TEXT,                           -- none until the first save
    ban_type        INTEGER NOT NULL DEFAULT -1,
    ban_end         INTEGER,
    banned          INTEGER NOT NULL DEFAULT 0,
    must_reset      INTEGER NOT NULL DEFAULT 0,
    quest_day       INTEGER NOT NULL DEFAULT 0,     -- the last day whose quests were handed out
    created         INTEGER NOT NULL
) WITHOUT ROWID;

-- What others may see, taken from each save.
CREATE TABLE profile (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    icon            TEXT NOT NULL DEFAULT '0',
    xp              INTEGER NOT NULL DEFAULT 0,
    gold            INTEGER NOT NULL DEFAULT 0,
    issub           INTEGER NOT NULL DEFAULT 0,
    car_count       INTEGER NOT NULL DEFAULT 0,
    most_used_car   TEXT NOT NULL DEFAULT '{}',
    reputation      INTEGER NOT NULL DEFAULT 0,
    stats           TEXT NOT NULL DEFAULT '{}',
    drag_wins       INTEGER NOT NULL DEFAULT 0
) WITHOUT ROWID;

-- What lists show of a player.
CREATE VIEW card AS SELECT idnumber, username, icon, xp, issub, user_id FROM account JOIN profile USING (idnumber);

CREATE TABLE backup (
    id              INTEGER PRIMARY KEY,
    idnumber        TEXT NOT NULL REFERENCES account,
    time            INTEGER NOT NULL,
    kind            TEXT NOT NULL,
    data            TEXT NOT NULL
);
CREATE INDEX backup_of ON backup (idnumber, kind);

-- What support gives back to a player, once.
CREATE TABLE "grant" (
    id              INTEGER PRIMARY KEY,
    idnumber        TEXT NOT NULL REFERENCES account,
    cars            TEXT NOT NULL DEFAULT '[]',
    gold            INTEGER NOT NULL DEFAULT 0,
    cash            INTEGER NOT NULL DEFAULT 0,
    xp              INTEGER NOT NULL DEFAULT 0,
    taken           INTEGER
);
CREATE INDEX grant_of ON "grant" (idnumber, taken);

-- What a player has had once: gifts of versions, completed missions, social rewards.
CREATE TABLE claim (
    idnumber        TEXT NOT NULL REFERENCES account,
    kind            TEXT NOT NULL,
    key             TEXT NOT NULL,
    PRIMARY KEY (idnumber, kind, key)
) WITHOUT ROWID;

-- A friendship stands here twice, once for each side.
CREATE TABLE friend (
    a               TEXT NOT NULL REFERENCES account,
    b               TEXT NOT NULL REFERENCES account,
    PRIMARY KEY (a, b)
) WITHOUT ROWID;

CREATE TABLE friend_request (
    receiver        TEXT NOT NULL REFERENCES account,
    sender          TEXT NOT NULL REFERENCES account,
    time            INTEGER NOT NULL,
    PRIMARY KEY (receiver, sender)
) WITHOUT ROWID;

CREATE TABLE invite (
    code            TEXT PRIMARY KEY COLLATE NOCASE,
    owner           TEXT NOT NULL UNIQUE REFERENCES account
) WITHOUT ROWID;

CREATE TABLE invited (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    owner           TEXT NOT NULL REFERENCES account
) WITHOUT ROWID;
CREATE INDEX invited_by ON invited (owner);

CREATE TABLE clan (
    id              INTEGER PRIMARY KEY,
    name            TEXT NOT NULL UNIQUE COLLATE NOCASE,
    icon            INTEGER NOT NULL DEFAULT 0,
    color           TEXT NOT NULL DEFAULT '[1.0,1.0,1.0]',
    description     TEXT NOT NULL DEFAULT '',
    location        TEXT NOT NULL DEFAULT 'International',
    visibility      INTEGER NOT NULL DEFAULT 1,
    hasprivate      INTEGER NOT NULL DEFAULT 0,
    max             INTEGER NOT NULL DEFAULT 30,
    weekly_xp       INTEGER NOT NULL DEFAULT 0,
    pinned          TEXT
);

CREATE TABLE member (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    clan            INTEGER NOT NULL REFERENCES clan ON DELETE CASCADE,
    rank            INTEGER NOT NULL DEFAULT 0
) WITHOUT ROWID;
CREATE INDEX member_of ON member (clan);

CREATE VIEW clan_card AS SELECT clan.*, (SELECT count(*) FROM member WHERE clan = clan.id) AS members FROM clan;

CREATE TABLE clan_request (
    clan            INTEGER NOT NULL REFERENCES clan ON DELETE CASCADE,
    idnumber        TEXT NOT NULL REFERENCES account,
    is_invite       INTEGER NOT NULL,
    PRIMARY KEY (clan, idnumber, is_invite)
) WITHOUT ROWID;
CREATE INDEX clan_request_of ON clan_request (idnumber, is_invite);

CREATE TABLE clan_message (
    number          INTEGER PRIMARY KEY,
    clan            INTEGER NOT NULL REFERENCES clan ON DELETE CASCADE,
    id              TEXT NOT NULL,
    sender          TEXT NOT NULL REFERENCES account,
    rank            INTEGER NOT NULL,
    text            TEXT NOT NULL,
    time            INTEGER NOT NULL,
    UNIQUE (clan, id)
);

CREATE TABLE rating (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    points          INTEGER NOT NULL,
    wins            INTEGER NOT NULL DEFAULT 0,
    losses          INTEGER NOT NULL DEFAULT 0
) WITHOUT ROWID;
CREATE INDEX rating_order ON rating (points);

CREATE TABLE match (
    game_id         TEXT PRIMARY KEY,
    a               TEXT NOT NULL,
    b               TEXT NOT NULL,
    winner          TEXT NOT NULL,
    time            INTEGER NOT NULL
) WITHOUT ROWID;
CREATE INDEX match_a ON match (a, time);
CREATE INDEX match_b ON match (b, time);

CREATE TABLE weekly (
    week            INTEGER NOT NULL,               -- Mondays since 1970
    idnumber        TEXT NOT NULL REFERENCES account,
    points          INTEGER NOT NULL,
    PRIMARY KEY (week, idnumber)
) WITHOUT ROWID;
CREATE INDEX weekly_order ON weekly (week, points);

CREATE TABLE prize (
    idnumber        TEXT NOT NULL REFERENCES account,
    week            INTEGER NOT NULL,
    is_clan         INTEGER NOT NULL,
    type            TEXT NOT NULL,
    value           TEXT NOT NULL,
    ranking         INTEGER NOT NULL,
    claimed         INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (idnumber, week, is_clan)
) WITHOUT ROWID;

CREATE TABLE stock (
    car             TEXT PRIMARY KEY,
    "limit"         INTEGER NOT NULL,
    sold            INTEGER NOT NULL DEFAULT 0
) WITHOUT ROWID;

CREATE TABLE report (
    id              INTEGER PRIMARY KEY,
    sender          TEXT NOT NULL REFERENCES account,
    reported        TEXT NOT NULL,
    username        TEXT NOT NULL,
    message         TEXT NOT NULL,
    type            TEXT NOT NULL,
    note            TEXT NOT NULL,
    time            INTEGER NOT NULL
);

-- Replaces or adds to the settings that every player is told.
CREATE TABLE setting (
    key             TEXT PRIMARY KEY,
    value           TEXT NOT NULL
) WITHOUT ROWID;
