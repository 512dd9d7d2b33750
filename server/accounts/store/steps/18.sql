-- What a clan's name looks like, and what those of players do by the longer list of letters. Names that exist stay.
ALTER TABLE clan ADD COLUMN likeness TEXT NOT NULL DEFAULT '';
UPDATE clan SET likeness = likeness(name);
CREATE INDEX clan_likeness ON clan (likeness);
UPDATE account SET likeness = likeness(username);
