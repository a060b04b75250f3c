CREATE TABLE elite_quote(
  token TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL REFERENCES player(id),
  template_id INTEGER NOT NULL,
  expires_at INTEGER NOT NULL,
  is_spent INTEGER NOT NULL DEFAULT 0);
CREATE INDEX elite_quote_player ON elite_quote(player_id);
