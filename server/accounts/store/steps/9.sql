-- The experience that each player has earned on his last day, so that nobody leads the week by telling of drives that never were.
CREATE TABLE earned (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    day             INTEGER NOT NULL,               -- since 1970
    xp              INTEGER NOT NULL
) WITHOUT ROWID;
