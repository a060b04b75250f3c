namespace LudoMivel.Game;

/// <summary>Tells which worldwide event is on. Its reply is read as a cup's first, then for what it adds.</summary>
public sealed class LudoMivelGlobalCombatEventService()
    : ContestEventService(Untitled, "global-combat/get-active-event.php")
{
    const string Untitled = "Global Combat";

    public LocalCupEventDto ParseFlexible(string? body)
    {
        var whole = new ContestReply(body);
        if (body.IsBlank() || whole.Says("success", "false"))
            return ErrorDto(whole["message"].Text ?? "No active event");
        var (combat, reply) = (CupEventReader.ParseFlexible(whole), new CombatReply(whole));
        ContestReply[] texts = [reply.Event, whole];
        combat.prize_tiers = texts.Select(Tiers).FirstOrDefault(tiers => tiers.Length > 0) ?? combat.prize_tiers;
        combat.prize_tier_note = ReplyValues.KeyFirst("prize_tier_note tiers_note", texts).Text
            ?? combat.prize_tier_note;
        combat.title = ReplyValues.TextFirst("title event_title", texts).Text
            ?? (combat.title.Or("Local Cup") == "Local Cup" ? Untitled : combat.title);
        combat.event_id = reply.Event["event_id id"].NumberTexts
            .Concat(whole["event_id global_combat_event_id"].NumberTexts).FirstOrDefault() ?? combat.event_id;
        combat.status = reply.Event["status event_status"].Text ?? whole["status state"].Text ?? combat.status;
        combat.entry_label = CombatEntryLabel.ResolveGlobalEntryLabel(reply, combat.entry_label);
        combat.prize_pool_label = LudoMivelExactMoney.NormalizeCashLabel(
            CombatPrizePool.ResolveGlobalPrizePoolLabel(reply, combat.prize_pool_label));
        var moves = ReplyValues.TextFirst("allowed_moves moves_allowed move_limit max_moves allowed_moves_snapshot",
            whole, reply.Event, reply.Labels, reply.Player).Positive;
        combat.allowed_moves = moves > 0 ? moves : 30;
        ReadFreeAttempts(combat, whole);
        CombatStandingReader.Apply(combat, reply);
        return combat;
    }

    protected override LocalCupEventDto ErrorDto(string? message) => Unavailable(message.Or("No Active Global Combat"));

    protected override LocalCupEventDto ReadFetched(string body) => ParseFlexible(body);

    static LocalCupPrizeTierDto?[] Tiers(ContestReply reply) =>
    [
        .. reply["prize_tiers reward_tiers tiers"].List.ExtractTopLevelJsonObjects()
            .Select((row, at) => Tier(row, at + 1)).Where(tier => tier.amount_label is not null),
    ];

    static LocalCupPrizeTierDto Tier(ContestReply row, int position)
    {
        var first = row["rank_start rank_from rank"].Positive is > 0 and var named ? named : position;
        var last = row["rank_end rank_to"].Positive;
        var places = row["rank_label"].Text ?? PrizePlaces.BuildRankLabel(first, last, position);
        return new()
        {
            rank_label = places.StartsWith('#') ? places : "#" + places,
            title = row["title label place_label"].Text ?? PrizePlaces.BuildPlaceTitle(first, last),
            subtitle = row["subtitle description detail"].Text ?? "",
            amount_label = row["amount_label reward_amount_label reward_label formatted_amount"].Text,
        };
    }

    static void ReadFreeAttempts(LocalCupEventDto combat, ContestReply reply)
    {
        var (total, used) = (reply["launch_free_entries_per_user"].Count, reply["launch_free_entries_used"].Count);
        var left = reply["launch_free_entries_remaining"].Count;
        var enabled = reply.ExtractBool("referral_free_entries_enabled");
        var cap = reply["max_referral_free_entries_per_user"].Count;
        var referred = reply["referral_free_entries_used_this_event"].Count;
        var available = reply["referral_free_entries_available_this_event"].Count;
        var (credit, source) = (reply["referral_credit_balance"].Count, reply["next_entry_source"]);
        if ((total ?? used ?? left ?? cap ?? referred ?? available ?? credit) is null && enabled is null
            && !source.IsPresent) return;
        combat.has_global_launch_referral_attempt_state = true;
        (combat.global_launch_attempts_total, combat.global_launch_attempts_used) = (total ?? 0, used ?? 0);
        combat.global_launch_attempts_remaining = left ?? Math.Max(0, (total ?? 0) - (used ?? 0));
        (combat.global_referral_attempts_enabled, combat.global_referral_attempts_cap) = (enabled ?? cap > 0, cap ?? 0);
        combat.global_referral_attempts_used_this_event = referred ?? 0;
        combat.global_referral_attempts_available = available ?? 0;
        combat.global_referral_credit_balance = credit ?? 0;
        combat.global_next_entry_source = source.Text ?? "";
    }
}
