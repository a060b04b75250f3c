ALTER TABLE contest_event ADD COLUMN is_announced INTEGER NOT NULL DEFAULT 0;
CREATE INDEX contest_event_unannounced ON contest_event(starts_at) WHERE NOT is_announced;
