ALTER TABLE run ADD COLUMN is_entered INTEGER NOT NULL DEFAULT 0;

CREATE UNIQUE INDEX run_of_entry ON run(contest, entry_id) WHERE is_entered;
