-- Money in hundredths. The fee, a fixed part and hundredths of a percent, is taken from the amount.
CREATE TABLE payout_method(
    market TEXT NOT NULL,
    name TEXT NOT NULL,
    provider TEXT NOT NULL,
    is_open INTEGER NOT NULL,
    least INTEGER NOT NULL,
    most INTEGER NOT NULL,
    fixed_fee INTEGER NOT NULL,
    fee_percent INTEGER NOT NULL,
    PRIMARY KEY(market, name));
INSERT INTO payout_method VALUES
    ('GM', 'mobile_money', 'modempay', 1, 2500, 2500000, 0, 100),
    ('GM', 'bank_transfer', 'modempay', 1, 10000, 10000000, 1500, 0),
    ('GM', 'stablecoin', 'bitnob', 1, 43500, 10000000, 7250, 0),
    ('NG', 'bank_transfer', 'paystack', 1, 10000, 100000000, 1000, 0),
    ('NG', 'stablecoin', 'bitnob', 1, 900000, 200000000, 150000, 0),
    ('INTL', 'mobile_money', 'bitnob', 1, 500, 50000, 25, 150),
    ('INTL', 'bank_transfer', 'paystack', 1, 2000, 200000, 200, 0),
    ('INTL', 'stablecoin', 'bitnob', 1, 600, 200000, 100, 0);

-- Mobile networks, banks and chains.
CREATE TABLE payout_network(
    market TEXT NOT NULL, method TEXT NOT NULL, code TEXT NOT NULL, name TEXT NOT NULL,
    PRIMARY KEY(market, method, code));
INSERT INTO payout_network VALUES
    ('GM', 'mobile_money', 'wave', 'Wave'),
    ('GM', 'mobile_money', 'afrimoney', 'AfriMoney'),
    ('GM', 'mobile_money', 'qmoney', 'QMoney'),
    ('GM', 'mobile_money', 'aps', 'APS'),
    ('GM', 'bank_transfer', '101', 'Trust Bank'),
    ('GM', 'bank_transfer', '102', 'GTBank'),
    ('GM', 'bank_transfer', '103', 'Kairaba Bank'),
    ('NG', 'bank_transfer', '201', 'GTBank'),
    ('NG', 'bank_transfer', '202', 'Lagoon Bank'),
    ('NG', 'bank_transfer', '203', 'Savanna Bank'),
    ('NG', 'bank_transfer', '204', 'Benue Savings'),
    ('INTL', 'mobile_money', 'wave', 'Wave'),
    ('INTL', 'mobile_money', 'afrimoney', 'AfriMoney'),
    ('INTL', 'bank_transfer', '301', 'Harbour Bank'),
    ('INTL', 'bank_transfer', '302', 'Meridian Bank');
INSERT INTO payout_network
    SELECT market, name, chain.column1, chain.column2
    FROM payout_method, (VALUES ('polygon', 'Polygon'), ('bsc', 'BSC'), ('ethereum', 'Ethereum')) AS chain
    WHERE name='stablecoin';

-- Where mobile money for a wallet in dollars arrives in the country's own currency, and what a dollar buys.
CREATE TABLE payout_rate(country TEXT PRIMARY KEY, currency TEXT NOT NULL, rate INTEGER NOT NULL);
INSERT INTO payout_rate VALUES ('SN', 'XOF', 56000), ('CI', 'XOF', 56000), ('GH', 'GHS', 1100), ('SL', 'SLE', 2300);

CREATE TABLE payout_account(
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player_id INTEGER NOT NULL REFERENCES player(id),
    method TEXT NOT NULL,
    network TEXT NOT NULL,
    holder TEXT NOT NULL,
    number TEXT NOT NULL,
    is_default INTEGER NOT NULL DEFAULT 0);
CREATE INDEX payout_account_player ON payout_account(player_id);

CREATE TABLE withdrawal_quote(
    token TEXT PRIMARY KEY,
    player_id INTEGER NOT NULL REFERENCES player(id),
    method TEXT NOT NULL,
    amount INTEGER NOT NULL,
    fee INTEGER NOT NULL,
    receives INTEGER NOT NULL,
    currency TEXT NOT NULL,
    expires_at INTEGER NOT NULL);
CREATE INDEX withdrawal_quote_player ON withdrawal_quote(player_id);

-- It keeps its own copy of price and destination: quotes are forgotten and accounts removed.
CREATE TABLE withdrawal(
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player_id INTEGER NOT NULL REFERENCES player(id),
    reference TEXT NOT NULL UNIQUE,
    quote_token TEXT NOT NULL UNIQUE,
    method TEXT NOT NULL,
    network TEXT NOT NULL,
    holder TEXT NOT NULL,
    number TEXT NOT NULL,
    amount INTEGER NOT NULL,
    fee INTEGER NOT NULL,
    receives INTEGER NOT NULL,
    currency TEXT NOT NULL,
    state TEXT NOT NULL,
    due_at INTEGER NOT NULL);
CREATE INDEX withdrawal_due ON withdrawal(state, due_at);
