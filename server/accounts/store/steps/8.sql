-- The last week whose prizes were given. A new server begins with the present one.
CREATE TABLE closed (
    week            INTEGER NOT NULL                -- Mondays since 1970
);
INSERT INTO closed (week) VALUES ((unixepoch() / 86400 + 3) / 7 - 1);

-- The clans' points are those of the week after it.
DROP VIEW clan_card;
CREATE VIEW clan_card AS SELECT id, name, icon, color, description, location, visibility, hasprivate, max,
    (SELECT coalesce(sum(points), 0) FROM clan_weekly WHERE clan = clan.id AND week = (SELECT week + 1 FROM closed)) AS weekly_xp,
    pinned, (SELECT count(*) FROM member WHERE clan = clan.id) AS members FROM clan;

CREATE INDEX report_of ON report (sender, time);
