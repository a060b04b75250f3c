-- Devices that have had an account, under a hash of their id: the welcome gift comes once for each.
CREATE TABLE used_device(device TEXT PRIMARY KEY);

-- The limits of deleted accounts, under the same hash.
CREATE TABLE device_limit(
  device TEXT PRIMARY KEY,
  currency TEXT NOT NULL,
  deposit_daily INTEGER,
  deposit_weekly INTEGER,
  deposit_monthly INTEGER,
  play_daily INTEGER,
  play_weekly INTEGER,
  play_monthly INTEGER);
