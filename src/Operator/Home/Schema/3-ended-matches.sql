-- A day's winners are found without walking through the earlier days.
CREATE INDEX match_ended ON match(currency, ended_at);
