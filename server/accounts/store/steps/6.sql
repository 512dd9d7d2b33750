-- What members earn for their clan counts by the week, and stays when they leave.
CREATE TABLE clan_weekly (
    week            INTEGER NOT NULL,               -- Mondays since 1970
    clan            INTEGER NOT NULL REFERENCES clan ON DELETE CASCADE,
    idnumber        TEXT NOT NULL REFERENCES account,
    points          INTEGER NOT NULL,
    PRIMARY KEY (week, clan, idnumber)
) WITHOUT ROWID;

DROP VIEW clan_card;
ALTER TABLE clan DROP COLUMN weekly_xp;
CREATE VIEW clan_card AS SELECT id, name, icon, color, description, location, visibility, hasprivate, max,
    (SELECT coalesce(sum(points), 0) FROM clan_weekly WHERE clan = clan.id AND week = (unixepoch() / 86400 + 3) / 7) AS weekly_xp,
    pinned, (SELECT count(*) FROM member WHERE clan = clan.id) AS members FROM clan;
