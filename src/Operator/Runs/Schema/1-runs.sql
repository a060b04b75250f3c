CREATE TABLE IF NOT EXISTS run(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  contest TEXT NOT NULL,
  event_id INTEGER NOT NULL,
  entry_id INTEGER NOT NULL,
  token TEXT NOT NULL,
  allowed_moves INTEGER NOT NULL,
  state TEXT NOT NULL,
  score INTEGER NOT NULL DEFAULT 0,
  created_at INTEGER NOT NULL,
  ended_at INTEGER,
  checkpoint TEXT NOT NULL DEFAULT '',
  checkpoint_at INTEGER);

CREATE TABLE IF NOT EXISTS run_event(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  run_id INTEGER NOT NULL REFERENCES run(id),
  client_event_id TEXT NOT NULL,
  version INTEGER NOT NULL,
  body TEXT NOT NULL,
  board TEXT NOT NULL,
  UNIQUE(run_id, client_event_id));
