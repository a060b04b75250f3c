-- When the bonus was promised that the deposit was begun with.
ALTER TABLE deposit ADD COLUMN promised_at INTEGER;
