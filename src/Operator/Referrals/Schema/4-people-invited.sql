-- Counted taps on one's own copy button, which brought nobody.
ALTER TABLE referral_code DROP COLUMN shares;
