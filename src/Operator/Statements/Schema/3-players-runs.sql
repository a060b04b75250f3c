CREATE INDEX IF NOT EXISTS run_player ON run(player_id);
