-- Whom a start with "--player" leads to, whatever they are called by now.
CREATE TABLE start_name(
  name TEXT PRIMARY KEY,
  player_id INTEGER NOT NULL REFERENCES player(id));
