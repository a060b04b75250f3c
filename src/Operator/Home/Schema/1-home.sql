-- When each player's home last asked for the live figures.
CREATE TABLE presence(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  seen_at INTEGER NOT NULL);
CREATE INDEX presence_seen ON presence(seen_at);

-- The last daily bonus of each player. Days are counted in UTC.
CREATE TABLE daily_streak(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  day INTEGER NOT NULL,
  length INTEGER NOT NULL);

CREATE TABLE deposit_offer(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  currency TEXT NOT NULL UNIQUE,
  percent INTEGER NOT NULL,
  least INTEGER NOT NULL,
  most INTEGER NOT NULL,
  is_active INTEGER NOT NULL DEFAULT 1,
  pushed_at INTEGER NOT NULL DEFAULT 0);
INSERT INTO deposit_offer(currency, percent, least, most)
VALUES('GMD', 10, 200, 2000), ('NGN', 10, 2000, 20000), ('USD', 10, 10, 100);

-- The last time that each player was shown an offer.
CREATE TABLE offer_showing(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  at INTEGER NOT NULL,
  is_used INTEGER NOT NULL DEFAULT 0);
