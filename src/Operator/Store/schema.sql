-- Times are milliseconds since 1970, money is hundredths of its currency.

CREATE TABLE IF NOT EXISTS player(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  name TEXT NOT NULL UNIQUE COLLATE NOCASE,
  country TEXT NOT NULL,
  avatar TEXT NOT NULL,
  is_house INTEGER NOT NULL,
  joined_at INTEGER NOT NULL);

CREATE TABLE IF NOT EXISTS session(
  token_hash TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL REFERENCES player(id),
  created_at INTEGER NOT NULL);

CREATE TABLE IF NOT EXISTS booking(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  key TEXT NOT NULL UNIQUE,
  note TEXT NOT NULL,
  at INTEGER NOT NULL);

CREATE TABLE IF NOT EXISTS posting(
  booking_id INTEGER NOT NULL REFERENCES booking(id),
  account TEXT NOT NULL,
  amount INTEGER NOT NULL);
CREATE INDEX IF NOT EXISTS posting_account ON posting(account);
CREATE INDEX IF NOT EXISTS posting_booking ON posting(booking_id);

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

CREATE TABLE IF NOT EXISTS match(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  ref TEXT NOT NULL,
  code TEXT NOT NULL,
  template_id INTEGER NOT NULL,
  currency TEXT NOT NULL,
  state TEXT NOT NULL,
  created_at INTEGER NOT NULL,
  started_at INTEGER,
  ended_at INTEGER,
  reason TEXT NOT NULL DEFAULT '');
CREATE INDEX IF NOT EXISTS match_state ON match(state);

CREATE TABLE IF NOT EXISTS seat(
  match_id INTEGER NOT NULL REFERENCES match(id),
  no INTEGER NOT NULL,
  player_id INTEGER NOT NULL REFERENCES player(id),
  entry_id INTEGER NOT NULL REFERENCES entry(id),
  token TEXT NOT NULL,
  seen_at INTEGER NOT NULL,
  ready_at INTEGER,
  left_by TEXT NOT NULL DEFAULT '',
  moves INTEGER NOT NULL DEFAULT 0,
  turns INTEGER NOT NULL DEFAULT 0,
  skips INTEGER NOT NULL DEFAULT 0,
  score INTEGER NOT NULL DEFAULT 0,
  rank INTEGER NOT NULL DEFAULT 0,
  is_winner INTEGER NOT NULL DEFAULT 0,
  prize INTEGER NOT NULL DEFAULT 0,
  refund INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY(match_id, no));
CREATE INDEX IF NOT EXISTS seat_player ON seat(player_id);

CREATE TABLE IF NOT EXISTS turn_event(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  match_id INTEGER NOT NULL REFERENCES match(id),
  client_event_id TEXT NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  UNIQUE(match_id, client_event_id));

CREATE TABLE IF NOT EXISTS report(
  match_id INTEGER NOT NULL REFERENCES match(id),
  seat_no INTEGER NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  PRIMARY KEY(match_id, seat_no));

CREATE TABLE IF NOT EXISTS snapshot(
  match_id INTEGER PRIMARY KEY REFERENCES match(id),
  generation INTEGER NOT NULL,
  version INTEGER NOT NULL,
  body TEXT NOT NULL,
  saved_at INTEGER NOT NULL,
  lease TEXT NOT NULL DEFAULT '',
  lease_player INTEGER NOT NULL DEFAULT 0,
  lease_until INTEGER NOT NULL DEFAULT 0);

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

CREATE TABLE IF NOT EXISTS answer(
  player_id INTEGER NOT NULL,
  path TEXT NOT NULL,
  key TEXT NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  PRIMARY KEY(player_id, path, key));
