-- The gold of quizzes: what each reward brought, so that it can be told again, and what a player has had in the day that runs for him.
ALTER TABLE reward ADD COLUMN gold INTEGER NOT NULL DEFAULT 0;
CREATE TABLE quiz_day (
    idnumber        TEXT PRIMARY KEY REFERENCES account,
    began           INTEGER NOT NULL,
    gold            INTEGER NOT NULL
) WITHOUT ROWID;
