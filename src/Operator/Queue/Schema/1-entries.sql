CREATE TABLE IF NOT EXISTS entry(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  template_id INTEGER NOT NULL,
  currency TEXT NOT NULL,
  state TEXT NOT NULL,
  joined_at INTEGER NOT NULL,
  polled_at INTEGER NOT NULL,
  match_id INTEGER);
CREATE INDEX IF NOT EXISTS entry_player ON entry(player_id);
CREATE INDEX IF NOT EXISTS entry_state ON entry(state);
