-- A player's running entry is found without walking through the past ones.
CREATE INDEX entry_player_state ON entry(player_id, state);
