CREATE TABLE new_session(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  token_hash TEXT NOT NULL UNIQUE,
  player_id INTEGER NOT NULL REFERENCES player(id),
  device TEXT NOT NULL,
  created_at INTEGER NOT NULL,
  expires_at INTEGER NOT NULL,
  ended_at INTEGER);

-- Sessions had no end. They get their thirty days from today.
INSERT INTO new_session(token_hash, player_id, device, created_at, expires_at)
SELECT token_hash, player_id, '', created_at, unixepoch('now', '+30 days') * 1000 FROM session;

DROP TABLE session;
ALTER TABLE new_session RENAME TO session;
CREATE INDEX session_player ON session(player_id);
