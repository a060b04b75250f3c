-- The last account that has heard of an event's beginning, until it is announced to all.
ALTER TABLE contest_event ADD COLUMN told_to INTEGER NOT NULL DEFAULT 0;
