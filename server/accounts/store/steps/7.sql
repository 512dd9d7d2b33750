-- The badges that a player wears, from each save.
ALTER TABLE profile ADD COLUMN badges TEXT NOT NULL DEFAULT '{}';
