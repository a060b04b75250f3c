-- A late cancel names the search that it means.
ALTER TABLE entry ADD COLUMN search_key TEXT NOT NULL DEFAULT '';
