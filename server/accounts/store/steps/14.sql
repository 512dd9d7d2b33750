-- Codes that pay. Whoever runs the server writes them; capital letters don't matter.
CREATE TABLE promotion_code (
    code            TEXT PRIMARY KEY COLLATE NOCASE,
    cash            INTEGER NOT NULL DEFAULT 0,
    gold            INTEGER NOT NULL DEFAULT 0,
    xp              INTEGER NOT NULL DEFAULT 0,
    cars            TEXT NOT NULL DEFAULT '[]',
    -- How many accounts can have it, and how many have.
    times           INTEGER NOT NULL DEFAULT 1,
    taken           INTEGER NOT NULL DEFAULT 0,
    -- Seconds since 1970; without them it never ends.
    until           INTEGER
) WITHOUT ROWID;
