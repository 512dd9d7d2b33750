-- What each of both said of a ranked race, and what it brought him: it is taken back when they disagree.
-- Points of -1: not placed yet.
ALTER TABLE match ADD COLUMN said_a TEXT;
ALTER TABLE match ADD COLUMN said_b TEXT;
ALTER TABLE match ADD COLUMN points_a INTEGER NOT NULL DEFAULT 0;
ALTER TABLE match ADD COLUMN points_b INTEGER NOT NULL DEFAULT 0;
