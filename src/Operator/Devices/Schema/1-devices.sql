-- One device, one account.
CREATE TABLE binding(
  device TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL UNIQUE REFERENCES player(id),
  bound_at INTEGER NOT NULL);

CREATE TABLE device_request(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  kind TEXT NOT NULL,
  state TEXT NOT NULL,
  token_hash TEXT NOT NULL UNIQUE,
  player_id INTEGER NOT NULL REFERENCES player(id),
  device TEXT NOT NULL,
  held_by INTEGER NOT NULL,
  held_on TEXT NOT NULL,
  created_at INTEGER NOT NULL);
