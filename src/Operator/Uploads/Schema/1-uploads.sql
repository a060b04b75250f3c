CREATE TABLE upload(
  id TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL REFERENCES player(id),
  jpeg BLOB NOT NULL,
  at INTEGER NOT NULL);
CREATE INDEX upload_player ON upload(player_id);
