-- A worldwide event has no market.
CREATE TABLE contest_event(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  contest TEXT NOT NULL,
  market TEXT NOT NULL,
  no INTEGER NOT NULL,
  starts_at INTEGER NOT NULL,
  ends_at INTEGER NOT NULL,
  settled_at INTEGER);
CREATE INDEX contest_event_series ON contest_event(contest, market, ends_at);
CREATE INDEX contest_event_open ON contest_event(ends_at) WHERE settled_at IS NULL;

-- Runs started by hand name small event numbers, and must not score here.
INSERT INTO sqlite_sequence(name, seq) VALUES('contest_event', 10000);

CREATE TABLE contest_entry(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  event_id INTEGER NOT NULL REFERENCES contest_event(id),
  player_id INTEGER NOT NULL REFERENCES player(id),
  source TEXT NOT NULL,
  amount INTEGER NOT NULL,
  run_id INTEGER REFERENCES run(id));
CREATE INDEX contest_entry_player ON contest_entry(player_id, event_id);
CREATE INDEX contest_entry_event ON contest_entry(event_id);

CREATE TABLE contest_request(
  player_id INTEGER NOT NULL REFERENCES player(id),
  key TEXT NOT NULL,
  entry_id INTEGER NOT NULL REFERENCES contest_entry(id),
  PRIMARY KEY(player_id, key));

-- Drawn with the event; each counts from its minute on.
CREATE TABLE contest_house_score(
  event_id INTEGER NOT NULL REFERENCES contest_event(id),
  player_id INTEGER NOT NULL REFERENCES player(id),
  minute INTEGER NOT NULL,
  score INTEGER NOT NULL);
CREATE INDEX contest_house_score_event ON contest_house_score(event_id);

-- The standings as they were settled.
CREATE TABLE contest_place(
  event_id INTEGER NOT NULL REFERENCES contest_event(id),
  rank INTEGER NOT NULL,
  player_id INTEGER NOT NULL REFERENCES player(id),
  score INTEGER NOT NULL,
  PRIMARY KEY(event_id, rank));
