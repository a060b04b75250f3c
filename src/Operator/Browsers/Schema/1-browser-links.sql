-- A browser waits without a player until somebody approves its code. Its cookie is kept as a hash only.
CREATE TABLE browser_link(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  cookie_hash TEXT NOT NULL UNIQUE,
  code TEXT NOT NULL UNIQUE,
  label TEXT NOT NULL,
  state TEXT NOT NULL,
  player_id INTEGER REFERENCES player(id),
  created_at INTEGER NOT NULL,
  expires_at INTEGER NOT NULL);
CREATE INDEX browser_link_player ON browser_link(player_id);

CREATE TABLE wrong_link_code(
  player_id INTEGER NOT NULL REFERENCES player(id),
  at INTEGER NOT NULL);
