CREATE TABLE affiliate(code TEXT PRIMARY KEY);
INSERT INTO affiliate VALUES('RADIO');

-- Only a token's hash is kept; it works for one player.
CREATE TABLE install_token(
  hash TEXT PRIMARY KEY,
  code TEXT NOT NULL REFERENCES affiliate(code),
  player_id INTEGER REFERENCES player(id));

CREATE TABLE attribution(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  code TEXT NOT NULL REFERENCES affiliate(code),
  click_id TEXT NOT NULL,
  source TEXT NOT NULL,
  campaign TEXT NOT NULL);
