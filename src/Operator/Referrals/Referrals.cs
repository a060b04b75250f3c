using System.Security.Cryptography;

namespace LudoMivel.Operator;

/// <summary>
/// Every player has a code. A newcomer may apply one, and when they have finished a paid match both get their coins.
/// </summary>
public sealed class Referrals(Database database, Players players, Wallets wallets, TimeProvider clock) : IArea
{
    public const int InviterCoins = 100, FriendCoins = 50;
    public const string Kind = "referral";

    const int MilestoneStep = 5;

    // Without the signs that are mistaken for one another when read aloud.
    const string Signs = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    public void Map(Desk desk)
    {
        desk.Get("referrals/get-center.php", ask => new { summary = Summary(ask.Player), history = History(ask) });
        desk.Get("referrals/get-summary.php",
            ask => new { referral_code = CodeOf(ask.Player), summary = Summary(ask.Player) });
        desk.Get("referrals/get-history.php", ask => new { history = History(ask) });
        desk.Post("referrals/track-share.php", TrackShare);
        desk.Post("referrals/apply-code.php", ask => new
        {
            referrer_name = Apply(ask.Player, ask.Needed("referral_code", 50)).Name,
            message = "Referral code applied. Finish a paid match to earn your coins."
        });
    }

    /// <summary>A referral that has paid its coins explains their booking, and stays.</summary>
    public void Forget(Player player)
    {
        database.Run($"DELETE FROM referral_code WHERE player_id={player.Id}");
        database.Run($"DELETE FROM referral WHERE qualified_at IS NULL AND {player.Id} IN (friend_id, inviter_id)");
    }

    public void Turn()
    {
        foreach (var due in database.All<Referral>($"""
            SELECT * FROM referral WHERE qualified_at IS NULL AND EXISTS(
              SELECT 1 FROM seat JOIN match ON match.id=match_id
              WHERE player_id=friend_id AND state={MatchState.Settled} AND refund=0 AND left_by='' AND skips<={Seat.SkipsAllowed}
                AND EXISTS(SELECT 1 FROM booking JOIN posting ON booking_id=booking.id WHERE key='entry ' || entry_id))
            """))
            database.Do(() => Reward(due));
    }

    public string CodeOf(Player player)
    {
        while (true)
        {
            if (database.One<string>($"SELECT code FROM referral_code WHERE player_id={player.Id}") is { } code)
                return code;
            var drawn = "MV" + RandomNumberGenerator.GetString(Signs, 6);
            database.Run($"INSERT OR IGNORE INTO referral_code(player_id, code) VALUES({player.Id}, {drawn})");
        }
    }

    /// <summary>Answers whose code it is. The same code again, as after a lost reply, is no second one.</summary>
    public Player Apply(Player friend, string code)
    {
        var inviter = database.One<int?>($"SELECT player_id FROM referral_code WHERE code={code.ToUpperInvariant()}")
            ?? throw new Refusal(404, "REFERRAL_CODE_NOT_FOUND", "This referral code does not exist.");
        if (inviter == friend.Id) throw new Refusal(409, "OWN_REFERRAL_CODE", "You cannot apply your own code.");
        if (ReferralOf(friend)?.InviterId == inviter) return players.WithId(inviter);
        if (ReferralOf(friend) is not null || WasRewarded(friend, inviter))
            throw new Refusal(409, "REFERRAL_ALREADY_APPLIED", "You have already applied a referral code.");
        if (HasPaid(friend))
            throw new Refusal(409, "REFERRAL_TOO_LATE", "Apply the code before your first deposit or paid game.");
        if (CameThrough(friend, inviter))
            throw new Refusal(409, "REFERRAL_CIRCLE", "This player joined through your own invitation.");
        database.Run($"INSERT INTO referral VALUES({friend.Id}, {inviter}, {clock.GetUtcNow()}, NULL)");
        return players.WithId(inviter);
    }

    /// <summary>The code that this player has applied; empty without one, or once its owner is gone.</summary>
    public string AppliedBy(Player friend) => database.One<string>($"""
        SELECT code FROM referral JOIN referral_code ON player_id=inviter_id WHERE friend_id={friend.Id}
        """) ?? "";

    public bool HasSharedSince(Player player, DateTimeOffset since) =>
        database.One<int>($"SELECT count(*) FROM referral_code WHERE player_id={player.Id} AND shared_at>={since}") > 0;

    Referral? ReferralOf(Player friend) =>
        database.One<Referral>($"SELECT * FROM referral WHERE friend_id={friend.Id}");

    bool HasPaid(Player player) =>
        database.One<int>(
            $"SELECT EXISTS(SELECT 1 FROM counted_booking WHERE player_id={player.Id} AND amount>0)") == 1;

    /// <summary>Invited by the friend, or by somebody whom the friend has brought.</summary>
    bool CameThrough(Player friend, int inviter) => database.One<bool>($"""
        WITH RECURSIVE above(id) AS (
          SELECT {inviter} UNION SELECT inviter_id FROM referral JOIN above ON friend_id=id)
        SELECT count(*) FROM above WHERE id={friend.Id}
        """);

    /// <summary>For an account that has been deleted since: this one is the same person's.</summary>
    bool WasRewarded(Player friend, int inviter) => Marks(friend, inviter)
        .Exists(mark => database.One<int>($"SELECT count(*) FROM rewarded_friend WHERE mark={mark}") > 0);

    List<string> Marks(Player friend, int inviter) =>
    [
        Sessions.Hash($"{inviter} {friend.Name.ToLowerInvariant()}"),
        .. database.All<string>($"""
            SELECT device FROM session WHERE player_id={friend.Id} AND device<>''
            UNION SELECT device FROM binding WHERE player_id={friend.Id}
            """).Select(Sessions.Hash),
    ];

    void Reward(Referral due)
    {
        var (friend, inviter) = (players.WithId(due.FriendId), players.WithId(due.InviterId));
        wallets.GiveCoins(new(Kind, $"{friend.Id}/inviter", "Referral reward"), inviter, InviterCoins);
        wallets.GiveCoins(new(Kind, $"{friend.Id}/friend", "Referral reward"), friend, FriendCoins);
        database.Run($"UPDATE referral SET qualified_at={clock.GetUtcNow()} WHERE friend_id={friend.Id}");
        foreach (var mark in Marks(friend, inviter.Id))
            database.Run($"INSERT OR IGNORE INTO rewarded_friend VALUES({mark})");
    }

    object TrackShare(Ask ask)
    {
        ask.OneOf("event_type", "share", "copy_link", "copy_code");
        var code = CodeOf(ask.Player);
        database.Run($"UPDATE referral_code SET shared_at={clock.GetUtcNow()} WHERE code={code}");
        return new { recorded = true, summary = Summary(ask.Player) };
    }

    object Summary(Player player)
    {
        var code = CodeOf(player);
        var count = database.One<Count>($"""
            SELECT count(*) AS joined, count(qualified_at) AS qualified FROM referral WHERE inviter_id={player.Id}
            """)!;
        var inviter = ReferralOf(player) is { } own ? players.WithId(own.InviterId) : null;
        var target = (count.Qualified / MilestoneStep + 1) * MilestoneStep;
        return new
        {
            referral_enabled = true,
            referral_code = code,
            share_message = $"Join me on LudoMivel with my code {code}!",
            total_invited = count.Joined,
            joined_referrals = count.Joined,
            pending_referrals = count.Joined - count.Qualified,
            qualified_referrals = count.Qualified,
            total_earned_wyvorn_coins = count.Qualified * InviterCoins,
            inviter_reward_wyvorn_coins = InviterCoins,
            new_user_reward_wyvorn_coins = FriendCoins,
            qualification_label = "finish one paid match",
            milestone_step = MilestoneStep,
            next_milestone_target = target,
            next_milestone_remaining = target - count.Qualified,
            can_apply_referral_code = inviter is null && !HasPaid(player),
            applied_referral_code = AppliedBy(player),
            referrer_name = inviter?.Name ?? ""
        };
    }

    object History(Ask ask) => database.All<Referral>($"""
        SELECT * FROM referral WHERE inviter_id={ask.Player.Id} ORDER BY joined_at DESC
        LIMIT {ask.Int("limit", 1, 100, otherwise: 20)}
        """).ConvertAll(row => new
    {
        referred_user_id = row.FriendId,
        referred_name = players.WithId(row.FriendId).Name,
        joined_at = row.JoinedAt,
        qualified_at = row.QualifiedAt,
        status = row.QualifiedAt is null ? "pending" : "qualified",
        inviter_reward_coins = row.QualifiedAt is null ? 0 : InviterCoins,
        new_user_reward_coins = row.QualifiedAt is null ? 0 : FriendCoins
    });

    sealed record Referral(int FriendId, int InviterId, DateTimeOffset JoinedAt, DateTimeOffset? QualifiedAt);

    sealed record Count(int Joined, int Qualified);
}
