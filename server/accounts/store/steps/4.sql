-- The installation that the account's save came from.
ALTER TABLE account ADD COLUMN saved_by TEXT NOT NULL DEFAULT '';
