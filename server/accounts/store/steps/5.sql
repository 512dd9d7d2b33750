-- The car that is sold in limited number.
INSERT OR IGNORE INTO stock (car, "limit") VALUES ('newrmcar39', 1000);
