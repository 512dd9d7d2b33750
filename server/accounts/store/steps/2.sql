-- What was given once, so that a message that comes again gives nothing; forgotten after some weeks.
CREATE TABLE reward (
    idnumber        TEXT NOT NULL REFERENCES account,
    key             TEXT NOT NULL,
    time            INTEGER NOT NULL,
    PRIMARY KEY (idnumber, key)
) WITHOUT ROWID;

-- The points of the season pass.
CREATE TABLE pass (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    points          INTEGER NOT NULL
) WITHOUT ROWID;
