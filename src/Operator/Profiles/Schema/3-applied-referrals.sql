-- A code given at set-up is now applied at once.
DROP TABLE given_referral;
