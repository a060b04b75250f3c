-- The photo that a player has put in place of the portrait they were given.
CREATE TABLE player_photo(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  upload_id TEXT NOT NULL);
