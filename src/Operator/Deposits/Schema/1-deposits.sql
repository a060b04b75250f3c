-- Money in hundredths, as everywhere. The fee is the provider's, in hundredths of a percent, and is paid on top.
CREATE TABLE deposit_method(
    market TEXT NOT NULL,
    name TEXT NOT NULL,
    is_open INTEGER NOT NULL,
    least INTEGER NOT NULL,
    most INTEGER NOT NULL,
    fee_percent INTEGER NOT NULL,
    clearing_seconds INTEGER NOT NULL,
    PRIMARY KEY(market, name));
INSERT INTO deposit_method VALUES
    ('GM', 'mobile_money', 1, 2500, 2500000, 100, 0),
    ('GM', 'bank_transfer', 1, 10000, 10000000, 0, 10),
    ('GM', 'card', 1, 5000, 5000000, 250, 0),
    ('GM', 'stablecoin', 1, 25000, 10000000, 0, 15),
    ('NG', 'card', 1, 10000, 100000000, 150, 0),
    ('NG', 'stablecoin', 1, 500000, 200000000, 0, 15),
    ('INTL', 'card', 1, 500, 100000, 290, 0),
    ('INTL', 'stablecoin', 1, 500, 200000, 0, 15);

CREATE TABLE deposit_network(market TEXT NOT NULL, name TEXT NOT NULL, PRIMARY KEY(market, name));
INSERT INTO deposit_network VALUES ('GM', 'Wave'), ('GM', 'AfriMoney'), ('GM', 'QMoney'), ('GM', 'APS');

-- What one dollar costs.
CREATE TABLE dollar_rate(currency TEXT PRIMARY KEY, rate INTEGER NOT NULL);
INSERT INTO dollar_rate VALUES ('GMD', 7250), ('NGN', 150000), ('USD', 100);

CREATE TABLE deposit(
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    player_id INTEGER NOT NULL REFERENCES player(id),
    reference TEXT NOT NULL UNIQUE,
    method TEXT NOT NULL,
    amount INTEGER NOT NULL,
    fee INTEGER NOT NULL,
    state TEXT NOT NULL,
    reason TEXT NOT NULL DEFAULT '',
    created_at INTEGER NOT NULL,
    due_at INTEGER NOT NULL);
CREATE INDEX deposit_due ON deposit(state, due_at);
CREATE INDEX deposit_player ON deposit(player_id, state);

CREATE TABLE stablecoin_order(
    deposit_id INTEGER PRIMARY KEY REFERENCES deposit(id),
    player_id INTEGER NOT NULL,
    request_key TEXT NOT NULL,
    asset TEXT NOT NULL,
    chain TEXT NOT NULL,
    dollars INTEGER NOT NULL,
    address TEXT NOT NULL,
    UNIQUE(player_id, request_key));
