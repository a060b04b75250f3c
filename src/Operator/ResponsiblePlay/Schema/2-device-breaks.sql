-- The breaks of deleted accounts, under a hash of their device's id.
CREATE TABLE device_break(
  device TEXT NOT NULL,
  kind TEXT NOT NULL,
  until INTEGER NOT NULL,
  PRIMARY KEY(device, kind));
