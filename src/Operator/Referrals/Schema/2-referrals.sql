CREATE TABLE referral_code(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  code TEXT NOT NULL UNIQUE,
  shares INTEGER NOT NULL DEFAULT 0,
  shared_at INTEGER);

-- A friend is referred once. Without qualified_at the two still wait for their coins.
CREATE TABLE referral(
  friend_id INTEGER PRIMARY KEY REFERENCES player(id),
  inviter_id INTEGER NOT NULL REFERENCES player(id),
  joined_at INTEGER NOT NULL,
  qualified_at INTEGER);
CREATE INDEX referral_inviter ON referral(inviter_id);
CREATE INDEX referral_waiting ON referral(friend_id) WHERE qualified_at IS NULL;
