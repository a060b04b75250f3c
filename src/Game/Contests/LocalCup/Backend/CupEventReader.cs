using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Makes one event of a reply, wherever the event stands in it and however its values are called.</summary>
sealed class CupEventReader
{
    const string Ids = "event_id local_cup_event_id cup_event_id local_cup_id id eventId", Untitled = "Local Cup";

    static readonly string[] SignsOfAnEvent = ["event_id", "\"title\"", "\"status\""];

    readonly ContestReply raw, payload, data;
    readonly LocalCupPlayerStateDto state;

    CupEventReader(ContestReply reply)
    {
        (raw, data) = (reply, reply["data"].Object ?? ContestReply.Empty);
        payload = raw["data event active_event cup result"]
            .Each((text, key) => text.ExtractJsonObject(key) ?? text.ExtractJsonArrayFirstObject(key))
            .FirstOrDefault(found =>
                SignsOfAnEvent.Any(sign => found.Text.Contains(sign, StringComparison.OrdinalIgnoreCase))) ?? raw;
        state = LudoMivelLocalCupPlayerStateParser.Parse(raw);
    }

    ContestReply[] Texts => [data, payload, raw];

    public static LocalCupEventDto ParseFlexible(ContestReply reply)
    {
        var reader = new CupEventReader(reply);
        var cup = reader.Read();
        if (cup.rules is null) return cup;
        cup.upcoming_event = reader.Nested("upcoming_event next_event scheduled_event");
        cup.result_event = reader.Nested("result_event settled_event ended_event previous_event");
        cup.has_upcoming_event = cup.upcoming_event is not null || reply["upcoming_event"].Object is not null;
        cup.has_result_event = cup.result_event is not null || reply["result_event"].Object is not null;
        return cup;
    }

    public static LocalCupEventDto Error(string? message)
    {
        var none = ContestEventService.Unavailable(message.Or("No Active Local Cup"));
        none.sponsor_name = "CUP";
        return none;
    }

    LocalCupEventDto? Nested(string keys) => raw[keys].Each((text, key) => text.ExtractJsonObject(key))
        .Select(found => new CupEventReader(found).Read()).FirstOrDefault(cup => !cup.event_id.IsBlank());

    LocalCupEventDto Read()
    {
        var title = payload["title event_title name cup_title"].Text ?? Untitled;
        if (payload.Says("success", "false") && payload["title event_title"].Text is null && title == Untitled)
            return Error(payload["message"].Text ?? "No active event");
        var logo = payload["sponsor_logo_url company_logo_url logo_url event_icon_url icon_url"].Text ?? "";
        var cup = new LocalCupEventDto
        {
            event_id = payload[Ids].Text
                ?? (payload[Ids].PositiveNumber is > 0 and var id ? $"{decimal.Truncate(id)}" : ""),
            title = title,
            sponsor_name = payload["sponsor_name company_name sponsor"].Text ?? "",
            sponsor_logo_url = logo,
            event_icon_url = payload["event_icon_url icon_url"].Text ?? logo,
            status = payload["status event_status state"].Text ?? "upcoming",
            configured_entry_label = Label("entry_label entry_fee_label", "entry_amount entry_fee entry"),
            prize_pool_label = LudoMivelExactMoney.NormalizeCashLabel(
                Label("prize_pool_label prize_label prize_amount_label", "prize_pool prize_amount total_prize")),
            joined_count = payload["joined_count participants_joined joined total_joined"].Count ?? 0,
            remaining_count = payload["remaining_count spots_remaining remaining"].Count ?? 0,
            starts_at = payload["starts_at start_at"].Text,
            ends_at = payload["ends_at end_at"].Text,
            allowed_moves = payload["allowed_moves moves_allowed max_moves"].Count ?? 30,
            counting_rule = Note("counting_rule scoring_rule score_rule ranking_rule") ?? "Best score",
            prize_tier_note = Note("prize_tier_note tiers_note prize_note"),
            prize_tiers = Coalesce(CupInfoReader.ParsePrizeTiers),
            rules = Coalesce(CupInfoReader.ParseRules),
        };
        ReadStanding(cup);
        ReadAttempts(cup);
        ResolveEffectiveEntryLabel(cup);
        CupInfoReader.EnsureBackendInfoFallbacks(cup);
        return cup;
    }

    void ReadStanding(LocalCupEventDto cup)
    {
        cup.has_player_state = Anywhere(PlayerKeys.OfAReply).IsPresent;
        cup.user_joined = Anywhere("user_joined joined").Flag;
        cup.has_unused_entry = Anywhere("has_unused_entry unused_entry can_play").Flag;
        cup.EntryId = Anywhere("entry_id").Positive;
        cup.primary_action = Anywhere("primary_action action").Text ?? "";
        cup.best_score = Anywhere("best_score personal_best").Positive;
        cup.runs_played_count = Anywhere("runs_played_count runs_played").Positive;
        cup.rank = Anywhere(PlayerKeys.Rank).Positive;
        cup.leaderboard_rank = Anywhere(PlayerKeys.LeaderboardRank).Positive;
        cup.local_rank = Anywhere(PlayerKeys.LocalRank).Positive;
        cup.rank_label =
            Anywhere("rank_label position_label best_rank_label rank_position_label final_rank_label").Text ?? "";
        cup.leaderboard_rank_label = Anywhere(PlayerKeys.LeaderboardRankLabel).Text ?? "";
        cup.local_rank_label = Anywhere(PlayerKeys.LocalRankLabel).Text ?? "";
        cup.attempts_label = state.attempts_label.Or(Anywhere("attempts_label").Text ?? "");
        if (state.has_authoritative_data) LudoMivelLocalCupPlayerStateParser.ApplyStanding(cup, state);
    }

    void ReadAttempts(LocalCupEventDto cup)
    {
        const string Most = $"max_attempts max_entries_per_user {PlayerKeys.MaxAttempts}";
        var most = cup.max_attempts = state.max_attempts > 0
            ? state.max_attempts
            : Math.Max(payload[Most].Count ?? 0, data[Most].Count ?? 0);
        var played = Anywhere("runs_played_count runs_played").Positive;
        var used = Texts.Select(text => text[$"{PlayerKeys.Used} user_runs_count"].Count is > 0 and var n ? n : played)
            .FirstOrDefault(count => count > 0);
        cup.attempts_used = state.has_attempts_used ? state.attempts_used : used;
        cup.attempts_remaining = state.has_attempts_remaining ? state.attempts_remaining
            : Anywhere(PlayerKeys.Remaining).IsPresent ? Counted(0, PlayerKeys.Remaining)
            : Math.Max(0, most - cup.attempts_used);
    }

    void ResolveEffectiveEntryLabel(LocalCupEventDto cup)
    {
        var source = state.entry_payment_source.Or(Anywhere(PlayerKeys.Source).Text ?? "");
        var launch = Counted(state.launch_free_entries_remaining, PlayerKeys.Launch);
        var referral = Counted(state.referral_free_entries_remaining, PlayerKeys.Referral);
        var all = Counted(state.free_entries_remaining, PlayerKeys.Free);
        var free = new FreeEntries(source, launch, referral,
            all > 0 ? all : (int)Math.Min(int.MaxValue, (long)launch + referral));
        var label = state.effective_entry_label.Or(Anywhere(PlayerKeys.EntryLabel).Text ?? "");
        var saysFree = label.Word().Split().Contains("free");
        cup.next_entry_is_free = Anywhere(PlayerKeys.NextIsFree).Flag || state.next_entry_is_free || saysFree
            || FreeEntries.IsFree(source)
            || Anywhere("effective_entry_cost next_entry_cost next_effective_entry_cost").Number <= 0;
        cup.entry_label = cup.effective_entry_label =
            !cup.next_entry_is_free ? label.Or(cup.configured_entry_label.Or("—"))
            : free.Shown > 0 ? free.Shown.ToString("N0", CultureInfo.InvariantCulture) + " Free"
            : saysFree ? label
            : "Free";
        (cup.entry_payment_source, cup.has_entry_payment_state) = (source, cup.next_entry_is_free || source != "");
        (cup.launch_free_entries_remaining, cup.referral_free_entries_remaining, cup.free_entries_remaining) =
            (launch, referral, free.All);
    }

    int Counted(int ofState, string keys) =>
        Texts.Select(text => text[keys].Count ?? 0).Prepend(ofState).FirstOrDefault(count => count > 0);

    ReplyValues Anywhere(string keys) => ReplyValues.KeyFirst(keys, Texts);

    string? Note(string keys) => ReplyValues.TextFirst(keys, payload, raw).Text;

    string Label(string labels, string amounts) =>
        payload[labels].Text ?? CupInfoReader.FormatMoney(payload[amounts].Number);

    T[] Coalesce<T>(Func<ContestReply, T[]> read) => read(payload) is [_, ..] own ? own : read(raw);
}
