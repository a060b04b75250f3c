-- Where an event lay that was moved because the clock was wrong, then or now.
ALTER TABLE contest_event ADD COLUMN moved_from INTEGER;
