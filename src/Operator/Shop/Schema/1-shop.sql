CREATE TABLE coin_pack(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  currency TEXT NOT NULL,
  title TEXT NOT NULL,
  description TEXT NOT NULL,
  coins INTEGER NOT NULL,
  bonus INTEGER NOT NULL,
  cents INTEGER NOT NULL,
  -- For so many days after joining; 0 for always.
  days INTEGER NOT NULL DEFAULT 0,
  is_active INTEGER NOT NULL DEFAULT 1);

-- From 101 on: the older list mixes packs with deposit offers, and tells them apart by id.
WITH pack(place, title, description, coins, bonus, days, gmd, ngn, usd) AS (VALUES
  (1, 'Welcome Pack', 'Half as much again, in your first week.', 1000, 500, 7, 100, 2000, 150),
  (2, 'Starter Pack', 'A handful of coins to get going.', 250, 0, 0, 25, 500, 40),
  (3, 'Popular Pack', 'Enough for a week of cups.', 1000, 100, 0, 100, 2000, 150),
  (4, 'Pro Pack', 'For those who play every day.', 2500, 375, 0, 250, 5000, 375),
  (5, 'Champion Pack', 'A full purse for the big events.', 5000, 1000, 0, 500, 10000, 750),
  (6, 'Mega Pack', 'The whole treasure chest.', 15000, 4500, 0, 1500, 30000, 2250))
INSERT INTO coin_pack(id, currency, title, description, coins, bonus, days, cents)
SELECT 100 + place, 'GMD', title, description, coins, bonus, days, gmd * 100 FROM pack
UNION ALL SELECT 200 + place, 'NGN', title, description, coins, bonus, days, ngn * 100 FROM pack
UNION ALL SELECT 300 + place, 'USD', title, description, coins, bonus, days, usd FROM pack;

CREATE TABLE coin_purchase(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  request_id TEXT NOT NULL,
  pack_id INTEGER NOT NULL REFERENCES coin_pack(id),
  coins INTEGER NOT NULL,
  cents INTEGER NOT NULL,
  UNIQUE(player_id, request_id));
