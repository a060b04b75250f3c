-- An ended match waits for no report any more, and none is kept.
UPDATE match SET state='Live' WHERE state='Ended';
DROP TABLE report;
