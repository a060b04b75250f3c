INSERT INTO dollar_rate VALUES ('XOF', 56000), ('GHS', 1100);

INSERT INTO network VALUES
  (10, 'SN', 'Teranga Mobile', 'airtime', 'XOF', 10000, 5000000, '77 78'),
  (11, 'SN', 'Ndar Telecom', 'airtime', 'XOF', 20000, 2500000, '70 75 76'),
  (12, 'SN', 'Teranga Mobile Data', 'data', 'XOF', 0, 0, '77 78'),
  (13, 'GH', 'Volta Wireless', 'airtime', 'GHS', 100, 100000, '24 25 53 54 55 59'),
  (14, 'GH', 'Sankofa Mobile', 'airtime', 'GHS', 200, 50000, '20 26 27 50 56 57'),
  (15, 'GH', 'Volta Wireless Data', 'data', 'GHS', 0, 0, '24 25 53 54 55 59');

INSERT INTO data_package VALUES
  (12, '1 GB', '1 Day', 50000), (12, '5 GB', '7 Days', 200000), (12, '15 GB', '30 Days', 500000),
  (15, '1 GB', '1 Day', 1000), (15, '4 GB', '7 Days', 3500), (15, '12 GB', '30 Days', 9000);

INSERT INTO gift_product VALUES
  (12, 'SN', 'PixelPlay', 'USD', '5 10 25', 0, 0, 'code', 0),
  (13, 'SN', 'Griot Stream', 'USD', '5 15', 0, 0, 'claim_url', 0),
  (14, 'GH', 'PixelPlay', 'USD', '5 10 25', 0, 0, 'code', 0),
  (15, 'GH', 'Griot Stream', 'USD', '5 15', 0, 0, 'claim_url', 0);
