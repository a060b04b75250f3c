CREATE TABLE notification(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  notice TEXT NOT NULL,
  created_at INTEGER NOT NULL,
  is_read INTEGER NOT NULL DEFAULT 0,
  is_pushed INTEGER NOT NULL DEFAULT 0);
CREATE INDEX notification_player ON notification(player_id, id);
CREATE INDEX notification_unpushed ON notification(id) WHERE NOT is_pushed;

CREATE TABLE push_token(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  token TEXT NOT NULL,
  player_id INTEGER NOT NULL REFERENCES player(id),
  UNIQUE(player_id, token));
CREATE INDEX push_token_token ON push_token(token);

-- The last booking that players were told of. What was booked before there were notifications is no news.
CREATE TABLE booking_news(booking_id INTEGER NOT NULL);
INSERT INTO booking_news SELECT coalesce(max(id), 0) FROM booking;
CREATE INDEX booking_player_booking ON booking_player(booking_id);
