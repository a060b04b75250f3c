-- Of several deposits on their way, the first that was paid earns the bonus.
ALTER TABLE deposit ADD COLUMN paid_at INTEGER;
