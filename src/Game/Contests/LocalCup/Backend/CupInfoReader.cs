namespace LudoMivel.Game;

/// <summary>Reads an event's prize tiers and rules, sent as objects or as plain texts.</summary>
public static class CupInfoReader
{
    const int MostTiers = 20, MostRules = 12;
    const string TierLists = "prize_tiers tiers reward_tiers rewards payout_tiers prize_pool_tiers "
        + "local_cup_prize_tiers cup_prize_tiers prize_breakdown";
    const string OfATier =
        "rank rank_start rank_end title label reward_amount reward_label amount_label prize_label place_label";
    const string AmountLabels = "amount_label reward_amount_label prize_label prize_amount_label "
        + "reward_label_formatted formatted_amount reward_label";

    public static LocalCupPrizeTierDto[] ParsePrizeTiers(ContestReply reply)
    {
        var (list, next) = (reply[TierLists].List, 1);
        var tiers = new List<LocalCupPrizeTierDto>();
        foreach (var row in list.ExtractTopLevelJsonObjects().Where(row => row[OfATier].IsPresent))
        {
            var first = row["rank_start rank position"].Count ?? next;
            var last = row["rank_end"].Count ?? first;
            tiers.Add(new()
            {
                rank_label = PrizePlaces.BuildRankLabel(first, last, next),
                title = row["title label place_label name"].Text ?? PrizePlaces.BuildPlaceTitle(first, last),
                subtitle = row["subtitle description criteria detail summary"].Text ?? "",
                amount_label = row[AmountLabels].Text
                    ?? (row["reward_amount amount prize_amount"].Number is { } amount ? FormatMoney(amount) : "—"),
            });
            next = Math.Max(next, (last < 1 ? first : last) + 1);
        }
        tiers.AddRange(list.ExtractStrings().Select((amount, at) => new LocalCupPrizeTierDto
        {
            rank_label = $"{at + 1}",
            title = PrizePlaces.BuildPlaceTitle(at + 1, at + 1),
            subtitle = "",
            amount_label = amount,
        }));
        return [.. tiers.Take(MostTiers)];
    }

    public static LocalCupRuleDto[] ParseRules(ContestReply reply)
    {
        var list = reply["rules event_rules cup_rules rule_sections rule_items terms how_to_play"].List;
        var plain = list.ExtractStrings().Select((body, at) =>
            new LocalCupRuleDto { title = $"Rule {at + 1}", subtitle = "", body = body, open_by_default = true });
        var whole = list.ExtractTopLevelJsonObjects().Select(Rule).OfType<LocalCupRuleDto>();
        return [.. whole.Concat(plain).Take(MostRules)];
    }

    /// <summary>The panel always has something to show.</summary>
    public static void EnsureBackendInfoFallbacks(LocalCupEventDto cup)
    {
        if (cup.rules is null or [] && cup.counting_rule.Or("") is not "" and var rule)
            cup.rules =
                [new() { title = "Scoring Rule", subtitle = "Backend rule", body = rule, open_by_default = true }];
        if (cup.prize_tiers is not (null or []) || cup.prize_pool_label.Or("-") == "-") return;
        cup.prize_tiers =
        [
            new()
            {
                rank_label = "1",
                title = "Prize Pool",
                subtitle = "Detailed tiers load from backend when available",
                amount_label = cup.prize_pool_label!.Trim(),
            },
        ];
    }

    /// <summary>"D1000" or "D12.50": without groups.</summary>
    public static string FormatMoney(decimal? amount) =>
        amount > 0 ? CombatLabels.FormatCash(amount.Value).Replace(",", "") : "-";

    static LocalCupRuleDto? Rule(ContestReply row)
    {
        var (title, body) = (row["title heading name label"].Text, row["body description text content details"].Text);
        var subtitle = row["subtitle summary hint"].Text ?? "";
        return (title ?? body) is null ? null : new()
        {
            title = title ?? "Rule",
            subtitle = subtitle,
            body = body ?? subtitle,
            open_by_default = row["open expanded is_open open_by_default"].Flag,
        };
    }
}
