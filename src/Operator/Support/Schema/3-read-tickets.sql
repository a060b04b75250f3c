-- The last message that the player has been shown.
ALTER TABLE ticket ADD COLUMN read_up_to INTEGER NOT NULL DEFAULT 0;
