-- What a player has earned in all his weeks.
CREATE INDEX weekly_of ON weekly (idnumber);
