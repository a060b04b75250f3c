-- All throws of the run that brought the score follow from it. A score from before was drawn, and has none.
ALTER TABLE contest_house_score ADD COLUMN dice TEXT NOT NULL DEFAULT '';
