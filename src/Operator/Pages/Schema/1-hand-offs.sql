CREATE TABLE hand_off(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  session_id INTEGER NOT NULL,
  path TEXT NOT NULL,
  subject TEXT NOT NULL,
  -- Of the token in the address until it is used, then of the visit's cookie.
  secret_hash TEXT NOT NULL UNIQUE,
  is_used INTEGER NOT NULL DEFAULT 0,
  expires_at INTEGER NOT NULL);
