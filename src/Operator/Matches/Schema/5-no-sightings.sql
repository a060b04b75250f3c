-- Nobody read it, and on a full disk it kept players out of matches that only wait.
ALTER TABLE seat DROP COLUMN seen_at;
