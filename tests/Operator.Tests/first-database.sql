-- A database of the first operator, which had no steps: Amie has beaten Ba and is searching again.
BEGIN TRANSACTION;
CREATE TABLE answer(
  player_id INTEGER NOT NULL,
  path TEXT NOT NULL,
  key TEXT NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  PRIMARY KEY(player_id, path, key));
CREATE TABLE booking(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  key TEXT NOT NULL UNIQUE,
  note TEXT NOT NULL,
  at INTEGER NOT NULL);
INSERT INTO "booking" VALUES(1,'welcome 1','Deposit of Amie',1798291342452);
INSERT INTO "booking" VALUES(2,'welcome 2','Deposit of Ba',1798291342498);
INSERT INTO "booking" VALUES(3,'entry 1','Entry of Amie',1798291342509);
INSERT INTO "booking" VALUES(4,'entry 2','Entry of Ba',1798291342535);
INSERT INTO "booking" VALUES(5,'match 1','Match EC85CF settled',1798291342654);
INSERT INTO "booking" VALUES(6,'entry 3','Entry of Amie',1798291342659);
CREATE TABLE entry(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  template_id INTEGER NOT NULL,
  currency TEXT NOT NULL,
  state TEXT NOT NULL,
  joined_at INTEGER NOT NULL,
  polled_at INTEGER NOT NULL,
  match_id INTEGER);
INSERT INTO "entry" VALUES(1,1,4,'GMD','Settled',1798291342507,1798291342507,1);
INSERT INTO "entry" VALUES(2,2,4,'GMD','Settled',1798291342534,1798291342534,1);
INSERT INTO "entry" VALUES(3,1,5,'GMD','Waiting',1798291342659,1798291342659,NULL);
CREATE TABLE match(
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
INSERT INTO "match" VALUES(1,'LM-EC85CF','EC85CF',4,'GMD','Settled',1798291342536,1798291342583,1798291342645,'');
CREATE TABLE player(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  name TEXT NOT NULL UNIQUE COLLATE NOCASE,
  country TEXT NOT NULL,
  avatar TEXT NOT NULL,
  is_house INTEGER NOT NULL,
  joined_at INTEGER NOT NULL);
INSERT INTO "player" VALUES(1,'Amie','GM','avatar_9',0,1798291342439);
INSERT INTO "player" VALUES(2,'Ba','GM','avatar_8',0,1798291342496);
CREATE TABLE posting(
  booking_id INTEGER NOT NULL REFERENCES booking(id),
  account TEXT NOT NULL,
  amount INTEGER NOT NULL);
INSERT INTO "posting" VALUES(1,'bank/GMD',-100000);
INSERT INTO "posting" VALUES(1,'play 1/GMD',100000);
INSERT INTO "posting" VALUES(2,'bank/GMD',-100000);
INSERT INTO "posting" VALUES(2,'play 2/GMD',100000);
INSERT INTO "posting" VALUES(3,'play 1/GMD',-10000);
INSERT INTO "posting" VALUES(3,'entry 1/GMD',10000);
INSERT INTO "posting" VALUES(4,'play 2/GMD',-10000);
INSERT INTO "posting" VALUES(4,'entry 2/GMD',10000);
INSERT INTO "posting" VALUES(5,'entry 1/GMD',-10000);
INSERT INTO "posting" VALUES(5,'entry 2/GMD',-10000);
INSERT INTO "posting" VALUES(5,'withdrawable 1/GMD',18000);
INSERT INTO "posting" VALUES(5,'fees/GMD',2000);
INSERT INTO "posting" VALUES(6,'play 1/GMD',-25000);
INSERT INTO "posting" VALUES(6,'entry 3/GMD',25000);
CREATE TABLE report(
  match_id INTEGER NOT NULL REFERENCES match(id),
  seat_no INTEGER NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  PRIMARY KEY(match_id, seat_no));
CREATE TABLE run(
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
CREATE TABLE run_event(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  run_id INTEGER NOT NULL REFERENCES run(id),
  client_event_id TEXT NOT NULL,
  version INTEGER NOT NULL,
  body TEXT NOT NULL,
  board TEXT NOT NULL,
  UNIQUE(run_id, client_event_id));
CREATE TABLE seat(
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
INSERT INTO "seat" VALUES(1,1,1,1,'42f985cf44b6968e1d17cd7c36942de333c52ea63a31de7f',1798291342599,1798291342576,'',1,1,0,5,1,1,18000,0);
INSERT INTO "seat" VALUES(1,2,2,2,'bc4c85ada7f2f1e84b263748b3fb12661f7a8a99546fed2f',1798291342633,1798291342583,'',1,1,0,2,2,0,0,0);
CREATE TABLE session(
  token_hash TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL REFERENCES player(id),
  created_at INTEGER NOT NULL);
INSERT INTO "session" VALUES('08109866a05471735862abefc100cf9156329538a445afe6c60e40b0f2dc6578',1,1798291342455);
INSERT INTO "session" VALUES('b5a083d0056cd2f805a04be58d4e0f79d7b172fe03c4e72b915310f4f6644967',2,1798291342498);
CREATE TABLE snapshot(
  match_id INTEGER PRIMARY KEY REFERENCES match(id),
  generation INTEGER NOT NULL,
  version INTEGER NOT NULL,
  body TEXT NOT NULL,
  saved_at INTEGER NOT NULL,
  lease TEXT NOT NULL DEFAULT '',
  lease_player INTEGER NOT NULL DEFAULT 0,
  lease_until INTEGER NOT NULL DEFAULT 0);
CREATE TABLE turn_event(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  match_id INTEGER NOT NULL REFERENCES match(id),
  client_event_id TEXT NOT NULL,
  body TEXT NOT NULL,
  at INTEGER NOT NULL,
  UNIQUE(match_id, client_event_id));
INSERT INTO "turn_event" VALUES(1,1,'e1','{"match_id":1,"seat_no":1,"turn_no":1,"action_no":2,"action_type":"move","dice_value":5,"token_index":0,"from_step":1,"to_step":6,"score_before":0,"score_delta":5,"score_after":5,"client_event_id":"e1"}',1798291342626);
INSERT INTO "turn_event" VALUES(2,1,'e2','{"match_id":1,"seat_no":2,"turn_no":1,"action_no":2,"action_type":"move","dice_value":2,"token_index":0,"from_step":1,"to_step":3,"score_before":0,"score_delta":2,"score_after":2,"client_event_id":"e2"}',1798291342633);
CREATE INDEX posting_account ON posting(account);
CREATE INDEX posting_booking ON posting(booking_id);
CREATE INDEX entry_player ON entry(player_id);
CREATE INDEX entry_state ON entry(state);
CREATE INDEX match_state ON match(state);
CREATE INDEX seat_player ON seat(player_id);
DELETE FROM "sqlite_sequence";
INSERT INTO "sqlite_sequence" VALUES('player',2);
INSERT INTO "sqlite_sequence" VALUES('booking',6);
INSERT INTO "sqlite_sequence" VALUES('entry',3);
INSERT INTO "sqlite_sequence" VALUES('match',1);
INSERT INTO "sqlite_sequence" VALUES('turn_event',2);
COMMIT;
