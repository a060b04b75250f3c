-- A key has always been a kind, a blank and a reference.
ALTER TABLE booking ADD COLUMN kind TEXT NOT NULL DEFAULT '';
ALTER TABLE booking ADD COLUMN reference TEXT NOT NULL DEFAULT '';
UPDATE booking SET
  kind=substr(key, 1, instr(key || ' ', ' ') - 1), reference=substr(key, instr(key || ' ', ' ') + 1);

-- Each posting knows the balance it leaves, so that nothing has to add up a past.
ALTER TABLE posting ADD COLUMN balance INTEGER NOT NULL DEFAULT 0;
UPDATE posting SET balance=running.balance
FROM (SELECT rowid AS id, sum(amount) OVER (PARTITION BY account ORDER BY rowid) AS balance FROM posting) AS running
WHERE posting.rowid=running.id;
DROP INDEX posting_account;
CREATE INDEX posting_account ON posting(account, booking_id);

CREATE TABLE booking_player(
  player_id INTEGER NOT NULL REFERENCES player(id),
  booking_id INTEGER NOT NULL REFERENCES booking(id),
  PRIMARY KEY(player_id, booking_id)) WITHOUT ROWID;
INSERT OR IGNORE INTO booking_player(player_id, booking_id)
SELECT CAST(substr(account, instr(account, ' ') + 1) AS INTEGER), booking_id FROM posting
WHERE account LIKE 'play %' OR account LIKE 'withdrawable %' OR account LIKE 'coins %';
