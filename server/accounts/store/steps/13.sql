-- The season pass: points and the gold row, for each season anew. What errands brought before belongs to the one that runs.
CREATE TABLE season_pass (
    idnumber        TEXT NOT NULL REFERENCES account,
    season          INTEGER NOT NULL,
    points          INTEGER NOT NULL DEFAULT 0,
    is_gold         INTEGER NOT NULL DEFAULT 0,
    PRIMARY KEY (idnumber, season)
) WITHOUT ROWID;
INSERT INTO season_pass (idnumber, season, points) SELECT idnumber, (strftime('%s', 'now') / 86400 + 3) / 56, points FROM pass;
DROP TABLE pass;
ALTER TABLE season_pass RENAME TO pass;
