-- A friend whose referral has paid is known again after a deletion: by hashes of the device, and of inviter and name.
CREATE TABLE rewarded_friend(mark TEXT PRIMARY KEY);
