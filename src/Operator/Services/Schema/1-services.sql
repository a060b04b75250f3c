-- A network sells airtime within its range, or data in packages. Prefixes are of numbers without their leading 0.
CREATE TABLE network(
  id INTEGER PRIMARY KEY,
  country TEXT NOT NULL,
  name TEXT NOT NULL,
  kind TEXT NOT NULL,
  currency TEXT NOT NULL,
  least INTEGER NOT NULL,
  most INTEGER NOT NULL,
  prefixes TEXT NOT NULL);
INSERT INTO network VALUES
  (1, 'GM', 'Kora Mobile', 'airtime', 'GMD', 1000, 250000, '2 7'),
  (2, 'GM', 'RiverTel', 'airtime', 'GMD', 1000, 200000, '3 5'),
  (3, 'GM', 'Baobab', 'airtime', 'GMD', 2500, 100000, '6 9'),
  (4, 'GM', 'Kora Mobile Data', 'data', 'GMD', 0, 0, '2 7'),
  (5, 'GM', 'RiverTel Data', 'data', 'GMD', 0, 0, '3 5'),
  (6, 'NG', 'Zuma', 'airtime', 'NGN', 5000, 5000000, '70 80'),
  (7, 'NG', 'Eko Wireless', 'airtime', 'NGN', 10000, 2000000, '81 90 91'),
  (8, 'NG', 'Zuma Data', 'data', 'NGN', 0, 0, '70 80'),
  (9, 'NG', 'Eko Wireless Data', 'data', 'NGN', 0, 0, '81 90 91');

CREATE TABLE data_package(
  network_id INTEGER NOT NULL REFERENCES network(id),
  size TEXT NOT NULL,
  validity TEXT NOT NULL,
  price INTEGER NOT NULL);
INSERT INTO data_package VALUES
  (4, '250 MB', '1 Day', 2500), (4, '1 GB', '7 Days', 9500), (4, '3 GB', '30 Days', 27500), (4, '10 GB', '30 Days', 80000),
  (5, '500 MB', '1 Day', 4000), (5, '2 GB', '30 Days', 19000), (5, '6 GB', '30 Days', 52000),
  (8, '1 GB', '1 Day', 50000), (8, '3 GB', '7 Days', 150000), (8, '10 GB', '30 Days', 450000),
  (9, '500 MB', '1 Day', 35000), (9, '2 GB', '30 Days', 150000), (9, '7 GB', '30 Days', 350000);

-- A card comes in its amounts, or without any in its range. One with review seconds is held for so long.
CREATE TABLE gift_product(
  id INTEGER PRIMARY KEY,
  country TEXT NOT NULL,
  brand TEXT NOT NULL,
  currency TEXT NOT NULL,
  amounts TEXT NOT NULL,
  least INTEGER NOT NULL,
  most INTEGER NOT NULL,
  delivery TEXT NOT NULL,
  review_seconds INTEGER NOT NULL);
INSERT INTO gift_product VALUES
  (1, 'GM', 'Senegambia Mart', 'GMD', '250 500 1000', 0, 0, 'code', 0),
  (2, 'GM', 'Benachin Kitchen', 'GMD', '', 20000, 100000, 'email', 0),
  (3, 'GM', 'PixelPlay', 'USD', '5 10 25', 0, 0, 'code', 0),
  (4, 'GM', 'Griot Stream', 'USD', '5 15', 0, 0, 'claim_url', 0),
  (5, 'NG', 'Oja Market', 'NGN', '2000 5000 10000', 0, 0, 'code', 0),
  (6, 'NG', 'Suya Spot', 'NGN', '', 100000, 900000, 'email', 0),
  (7, 'NG', 'PixelPlay', 'USD', '5 10 25', 0, 0, 'code', 0),
  (8, 'NG', 'Griot Stream', 'USD', '5 15', 0, 0, 'claim_url', 0),
  (9, 'US', 'PixelPlay', 'USD', '10 25 50', 0, 0, 'code', 0),
  (10, 'US', 'Bookhaven', 'USD', '', 500, 4500, 'provider', 0),
  (11, 'US', 'SkyRoute Travel', 'USD', '10 100', 0, 0, 'code', 120);

-- Cost and fee are in the player's currency, the face in the product's.
CREATE TABLE digital_order(
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  player_id INTEGER NOT NULL REFERENCES player(id),
  request_id TEXT NOT NULL,
  reference TEXT NOT NULL UNIQUE,
  kind TEXT NOT NULL,
  product TEXT NOT NULL,
  recipient TEXT NOT NULL,
  face INTEGER NOT NULL,
  face_currency TEXT NOT NULL,
  cost INTEGER NOT NULL,
  fee INTEGER NOT NULL,
  delivery TEXT NOT NULL,
  delay_seconds INTEGER NOT NULL,
  method TEXT NOT NULL,
  state TEXT NOT NULL,
  code TEXT NOT NULL DEFAULT '',
  created_at INTEGER NOT NULL,
  due_at INTEGER NOT NULL,
  UNIQUE(player_id, request_id));
CREATE INDEX digital_order_state ON digital_order(state, due_at);
