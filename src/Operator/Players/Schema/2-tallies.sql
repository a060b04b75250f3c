-- Matches played and won, counted as they end, so that a profile does not walk through them.
CREATE TABLE tally(
  player_id INTEGER PRIMARY KEY REFERENCES player(id),
  played INTEGER NOT NULL,
  won INTEGER NOT NULL);

INSERT INTO tally(player_id, played, won)
SELECT player_id, count(*), sum(is_winner) FROM seat JOIN match ON match.id=match_id WHERE state='Settled'
GROUP BY player_id;

CREATE TRIGGER tally_played AFTER UPDATE OF state ON match WHEN new.state='Settled' AND old.state!='Settled'
BEGIN
  INSERT INTO tally(player_id, played, won) SELECT player_id, 1, 0 FROM seat WHERE match_id=new.id
  ON CONFLICT DO UPDATE SET played=played + 1;
END;

CREATE TRIGGER tally_won AFTER UPDATE OF is_winner ON seat WHEN new.is_winner!=old.is_winner
BEGIN
  INSERT INTO tally(player_id, played, won) VALUES(new.player_id, 0, new.is_winner)
  ON CONFLICT DO UPDATE SET won=won + new.is_winner - old.is_winner;
END;
