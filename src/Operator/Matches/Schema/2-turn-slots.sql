-- An event is known by its seat, turn and kind, not by an id that its sender chooses.
ALTER TABLE turn_event RENAME COLUMN client_event_id TO slot;
