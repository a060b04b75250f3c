ALTER TABLE player ADD COLUMN email TEXT NOT NULL DEFAULT '';
ALTER TABLE player ADD COLUMN phone TEXT NOT NULL DEFAULT '';
ALTER TABLE player ADD COLUMN language TEXT NOT NULL DEFAULT 'en';
ALTER TABLE player ADD COLUMN has_profile INTEGER NOT NULL DEFAULT 1;

UPDATE player SET email='player.' || id || '@play.example';
