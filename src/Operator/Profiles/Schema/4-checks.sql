-- Whoever shows a player shows the photo, so it stands with the name.
ALTER TABLE player ADD COLUMN photo TEXT NOT NULL DEFAULT '';
UPDATE player SET photo=coalesce((SELECT upload_id FROM player_photo WHERE player_id=player.id), '');
DROP TABLE player_photo;

-- The latest code sent to a player. It is emptied once it has verified the number.
CREATE TABLE phone_check(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  phone TEXT NOT NULL,
  code TEXT NOT NULL,
  sent_at INTEGER NOT NULL,
  wrong_tries INTEGER NOT NULL DEFAULT 0,
  is_verified INTEGER NOT NULL DEFAULT 0);

CREATE TABLE identity_check(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  full_name TEXT NOT NULL,
  born TEXT NOT NULL,
  document TEXT NOT NULL,
  status TEXT NOT NULL,
  reason TEXT NOT NULL DEFAULT '');
