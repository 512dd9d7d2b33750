-- Who has invited whom into a clan, and when. Of earlier invitations nobody knows it: they count as the leader's.
CREATE TABLE clan_request_by (
    clan            INTEGER NOT NULL REFERENCES clan ON DELETE CASCADE,
    idnumber        TEXT NOT NULL REFERENCES account,
    -- Empty when the player asks himself.
    inviter         TEXT NOT NULL,
    time            INTEGER NOT NULL,
    PRIMARY KEY (clan, idnumber, inviter)
) WITHOUT ROWID;
INSERT OR IGNORE INTO clan_request_by SELECT clan, idnumber,
    iif(is_invite, (SELECT idnumber FROM member WHERE member.clan = clan_request.clan ORDER BY rank DESC LIMIT 1), ''), strftime('%s', 'now')
    FROM clan_request;
DROP TABLE clan_request;
ALTER TABLE clan_request_by RENAME TO clan_request;
CREATE INDEX clan_request_of ON clan_request (idnumber);
CREATE INDEX clan_request_from ON clan_request (clan, inviter);
CREATE INDEX clan_request_since ON clan_request (time) WHERE inviter <> '';

-- The plain member who answers for whom he has brought, and when that was.
ALTER TABLE member ADD COLUMN guest_of TEXT;
ALTER TABLE member ADD COLUMN since INTEGER NOT NULL DEFAULT 0;
CREATE INDEX member_guests ON member (guest_of) WHERE guest_of IS NOT NULL;
