-- A row from the moment a match's room has held two players; its board is empty until that has started.
CREATE TABLE seen_board(
  match_id INTEGER PRIMARY KEY REFERENCES match(id),
  body TEXT NOT NULL);
