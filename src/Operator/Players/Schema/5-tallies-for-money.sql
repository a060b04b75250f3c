-- A player's record counts what was played for money: no practice (template 801), and no match that was paid back.
DROP TRIGGER tally_played;
DROP TRIGGER tally_won;
DELETE FROM tally;

INSERT INTO tally(player_id, played, won)
SELECT player_id, count(*), sum(is_winner) FROM seat JOIN match ON match.id=match_id
WHERE state='Settled' AND template_id!=801 AND refund=0 GROUP BY player_id;

CREATE TRIGGER tally_played AFTER UPDATE OF state ON match
WHEN new.state='Settled' AND old.state!='Settled' AND new.template_id!=801
BEGIN
  INSERT INTO tally(player_id, played, won) SELECT player_id, 1, 0 FROM seat WHERE match_id=new.id
  ON CONFLICT DO UPDATE SET played=played + 1;
END;

CREATE TRIGGER tally_won AFTER UPDATE OF is_winner ON seat
WHEN new.is_winner!=old.is_winner AND (SELECT template_id FROM match WHERE id=new.match_id)!=801
BEGIN
  INSERT INTO tally(player_id, played, won) VALUES(new.player_id, 0, new.is_winner)
  ON CONFLICT DO UPDATE SET won=won + new.is_winner - old.is_winner;
END;

CREATE TRIGGER tally_refunded AFTER UPDATE OF refund ON seat
WHEN new.refund>0 AND old.refund=0 AND (SELECT state FROM match WHERE id=new.match_id)='Settled'
BEGIN
  UPDATE tally SET played=played - 1 WHERE player_id=new.player_id;
END;
