-- Saves are large and seldom read: apart from them an account is found at once.
CREATE TABLE save (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    data            TEXT NOT NULL
);
INSERT INTO save (idnumber, data) SELECT idnumber, game_data FROM account WHERE game_data IS NOT NULL;
ALTER TABLE account DROP COLUMN game_data;

-- What a name looks like, so that nobody can take one that others would mistake for a friend's.
ALTER TABLE account ADD COLUMN likeness TEXT NOT NULL DEFAULT '';
UPDATE account SET likeness = likeness(username);
CREATE INDEX account_likeness ON account (likeness);
