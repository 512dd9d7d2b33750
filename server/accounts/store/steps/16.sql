-- Whose each shared ride is, for the case that the room service ends while it is under way.
CREATE TABLE ride (
    name            TEXT PRIMARY KEY,
    owner           TEXT NOT NULL,
    size            INTEGER NOT NULL
) WITHOUT ROWID;
