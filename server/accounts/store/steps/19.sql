-- Whoever is banned takes nobody's place: neither in the list of the week, nor in the league, nor of a car that is sold in limited number.
CREATE INDEX account_banned ON account (idnumber) WHERE banned;
CREATE VIEW banned AS SELECT idnumber FROM account WHERE banned;
CREATE VIEW standing AS SELECT * FROM weekly WHERE idnumber NOT IN (SELECT idnumber FROM banned);
CREATE VIEW sale AS SELECT car, "limit",
    sold - (SELECT count(*) FROM claim WHERE idnumber IN (SELECT idnumber FROM banned) AND kind = 'sale' AND key = car) AS sold FROM stock;
