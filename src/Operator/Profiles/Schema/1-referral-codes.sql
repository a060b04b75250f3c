-- The code that a player gave at set-up, kept until referrals are rewarded.
CREATE TABLE given_referral(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  code TEXT NOT NULL);
