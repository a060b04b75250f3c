-- A match's end finds its entries without reading all that were ever paid.
CREATE INDEX entry_match ON entry(match_id);
