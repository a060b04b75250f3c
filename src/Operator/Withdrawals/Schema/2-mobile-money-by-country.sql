-- Players with a wallet in dollars are offered mobile money only in the countries named here.
INSERT INTO payout_rate VALUES
    ('BF', 'XOF', 56000), ('BJ', 'XOF', 56000), ('GW', 'XOF', 56000), ('ML', 'XOF', 56000), ('NE', 'XOF', 56000),
    ('TG', 'XOF', 56000), ('LR', 'USD', 100);

-- A round sum, from which the app makes its quick amounts.
UPDATE payout_method SET least=1000 WHERE market='INTL' AND name='stablecoin';
