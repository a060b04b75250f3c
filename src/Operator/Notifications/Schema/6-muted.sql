-- What the device's player has switched off, such as "Offers,Wallet".
ALTER TABLE push_token ADD COLUMN muted TEXT NOT NULL DEFAULT '';
