-- A run from before has none, and goes on with the dice of its token.
ALTER TABLE run ADD COLUMN dice TEXT NOT NULL DEFAULT '';
