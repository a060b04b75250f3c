namespace LudoMivel.Operator;

/// <summary>Where players set the limits and breaks that <see cref="Limits"/> holds them to.</summary>
public sealed class ResponsiblePlay(Database database, Limits limits, TimeProvider clock) : IArea
{
    const int LongestDays = 3650;

    public void Map(Desk desk)
    {
        desk.Get("responsible-play/get-status.php", ask => Status(ask.Player.Id));
        desk.Post("responsible-play/set-limits.php", SetLimits);
        desk.Post("responsible-play/self-exclude.php", TakeBreak);
    }

    public void Forget(Player player)
    {
        database.Run($"DELETE FROM play_choice WHERE player_id={player.Id}");
        database.Run($"DELETE FROM play_break WHERE player_id={player.Id}");
        database.Run($"DELETE FROM counted_booking WHERE player_id={player.Id}");
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Players on a break", Section.Table(database.All<Resting>($"""
                SELECT name, kind, until FROM play_break JOIN player ON id=player_id
                WHERE until>{clock.GetUtcNow()} ORDER BY until
                """),
            ("Player", row => row.Name), ("Kind", row => row.Kind), ("Until", row => Moment(row.Until))))
    ];

    object Status(int playerId)
    {
        var (own, breaks) = (limits.ChoicesOf(playerId), limits.BreaksOf(playerId));
        string EndOf(string kind) => Moment(breaks.Find(running => running.Kind == kind)?.Until);
        int Total(string kind, LimitSpan span) => (int)Math.Ceiling(limits.Total(playerId, kind, span));
        object Totals(string kind) => new
        {
            daily = Total(kind, LimitSpan.Day),
            weekly = Total(kind, LimitSpan.Week),
            monthly = Total(kind, LimitSpan.Month)
        };
        var longest = breaks.MaxBy(running => running.Until);
        return new
        {
            settings = new
            {
                deposit_daily_limit = own.DepositDailyLimit,
                deposit_weekly_limit = own.DepositWeeklyLimit,
                deposit_monthly_limit = own.DepositMonthlyLimit,
                paid_play_daily_limit = own.PaidPlayDailyLimit,
                paid_play_weekly_limit = own.PaidPlayWeeklyLimit,
                paid_play_monthly_limit = own.PaidPlayMonthlyLimit,
                reality_check_minutes = own.RealityCheckMinutes,
                cool_off_until = EndOf(PlayBreak.CoolOff),
                self_excluded_until = EndOf(PlayBreak.SelfExclusion),
                self_exclusion_type = longest?.Kind ?? "",
                marketing_opt_out = own.MarketingOptOut
            },
            restriction = new
            {
                blocked = longest != null,
                blocked_until = Moment(longest?.Until),
                block_reason = longest?.Kind ?? ""
            },
            deposit_totals = Totals(Limits.Deposit),
            paid_play_totals = Totals(Limits.PaidPlay)
        };
    }

    object SetLimits(Ask ask)
    {
        int? Limit(string name) => ask.Text(name) == "" ? null : ask.Int(name, least: 0);
        database.Run($"""
            INSERT OR REPLACE INTO play_choice VALUES({ask.Player.Id},
              {Limit("deposit_daily_limit")}, {Limit("deposit_weekly_limit")}, {Limit("deposit_monthly_limit")},
              {Limit("paid_play_daily_limit")}, {Limit("paid_play_weekly_limit")}, {Limit("paid_play_monthly_limit")},
              {Limit("reality_check_minutes")}, {ask.Flag("marketing_opt_out")})
            """);
        return new { message = "Your Responsible Play settings are saved." };
    }

    object TakeBreak(Ask ask)
    {
        var kind = ask.OneOf("type", PlayBreak.CoolOff, PlayBreak.SelfExclusion);
        if (!ask.Flag("confirm")) throw Refusal.Invalid("Please confirm your break.");
        var length = kind == PlayBreak.CoolOff
            ? TimeSpan.FromHours(ask.Int("duration_hours", 1, LongestDays * 24, otherwise: 24))
            : TimeSpan.FromDays(ask.Int("duration_days", 1, LongestDays, otherwise: 30));
        database.Run($"""
            INSERT INTO play_break VALUES({ask.Player.Id}, {kind}, {clock.GetUtcNow() + length})
            ON CONFLICT DO UPDATE SET until=max(until, excluded.until)
            """);
        return new { message = $"Your {kind.Replace('_', '-')} has begun." };
    }

    static string Moment(DateTimeOffset? at) => at is { } end ? $"{end.UtcDateTime:s}Z" : "";

    sealed record Resting(string Name, string Kind, DateTimeOffset Until);
}
