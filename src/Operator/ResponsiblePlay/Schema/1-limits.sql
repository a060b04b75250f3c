-- What a player has decided about their own play. A limit that is NULL is none.
CREATE TABLE play_choice(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  deposit_daily_limit INTEGER,
  deposit_weekly_limit INTEGER,
  deposit_monthly_limit INTEGER,
  paid_play_daily_limit INTEGER,
  paid_play_weekly_limit INTEGER,
  paid_play_monthly_limit INTEGER,
  reality_check_minutes INTEGER,
  marketing_opt_out INTEGER NOT NULL DEFAULT 0);

CREATE TABLE play_break(
  player_id INTEGER NOT NULL REFERENCES player(id),
  kind TEXT NOT NULL,
  until INTEGER NOT NULL,
  PRIMARY KEY(player_id, kind));

-- The bookings that count against a limit, until they are taken back.
CREATE TABLE counted_booking(
  booking_id INTEGER NOT NULL REFERENCES booking(id),
  player_id INTEGER NOT NULL REFERENCES player(id),
  kind TEXT NOT NULL,
  amount INTEGER NOT NULL,
  at INTEGER NOT NULL,
  PRIMARY KEY(booking_id, player_id));
CREATE INDEX counted_booking_player ON counted_booking(player_id, kind, at);
