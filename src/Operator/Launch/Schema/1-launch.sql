-- What keeps apps from starting, in one market or in "ALL".
CREATE TABLE closure(
  market TEXT PRIMARY KEY,
  message TEXT NOT NULL);

CREATE TABLE version_floor(
  market TEXT PRIMARY KEY,
  minimum INTEGER NOT NULL,
  download_url TEXT NOT NULL,
  message TEXT NOT NULL);
