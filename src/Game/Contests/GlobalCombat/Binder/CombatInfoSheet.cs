using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>Fills Global Combat's summary and prize tiers from its event. Its rules are always the same.</summary>
static partial class CombatInfoSheet
{
    /// <summary>What the backend sends for a tier that nobody has filled in.</summary>
    const string Placeholder = "D1000";

    static readonly string[] OfTheLocalCup = ["local cup", "ridero var", "cash wallet", "play balance"];

    static readonly (string Card, string Body)[] Rules =
    [
        ("InfoRulesEventFlowCard", """
            • Global Combat is a solo score-run event.
            • Join does not auto-open gameplay.
            • Play starts only when you have an unused paid entry.
            """),
        ("InfoRulesEntryRewardCard", """
            • Entry uses Mivel Coins.
            • Reward can be settled based on backend event configuration.
            • Best score counts for the event leaderboard.
            """),
        ("InfoRulesQuitCard", """
            • Quit after any move submits your last confirmed score and consumes the entry.
            • Quit before any move allows the paid entry to be reused.
            • Unused entries can be refunded when the event ends.
            """),
    ];

    /// <summary>Drops tiers and rules that belong to a Local Cup, or that only hold a place.</summary>
    public static void SanitizeGlobalInfoPayload(LocalCupEventDto combat)
    {
        var rules = string.Join(' ', (combat.rules ?? []).Select(r => $"{r?.title} {r?.subtitle} {r?.body}"));
        if (combat.rules is null || rules.HoldsAny([.. OfTheLocalCup, "withdrawable balance"])) combat.rules = [];
        if (LooksLikeUnrelatedOrRawTier(combat.prize_tiers ?? [], combat.prize_pool_label)) combat.prize_tiers = [];
    }

    public static void ApplyCombatInfo(BinderPage page, LocalCupEventDto? combat)
    {
        var pool = CupTexts.Clean(combat?.prize_pool_label);
        if (combat is not null) ContestCard.ShowSummary(page, combat);
        page.Write("PrizeTiersPoolValueText PrizePoolValueText PrizePoolText", pool);
        ContestCard.ApplyHierarchyPrizeTiers(page,
            combat?.prize_tiers is { Length: > 0 } tiers ? tiers : [FirstPlace(pool)]);
        foreach (var panel in page.All("InfoRulesPanel"))
        {
            foreach (var (name, body) in Rules)
                if (page.Kind.Find(panel, name) is { } card) page.WriteIn(card, "RulesBody", body);
            Layout.Rebuild(panel.Box);
        }
    }

    static LocalCupPrizeTierDto FirstPlace(string pool) => new()
    {
        rank_label = "#1",
        title = "1st Place",
        subtitle = "Top valid Global Combat score after settlement.",
        amount_label = pool,
    };

    static bool LooksLikeUnrelatedOrRawTier(LocalCupPrizeTierDto?[] tiers, string? pool)
    {
        var text = string.Join(' ', tiers.Select(t => $"{t?.title} {t?.subtitle} {t?.amount_label} {t?.rank_label}"));
        return tiers.Length == 0 || text.HoldsAny(OfTheLocalCup)
            || tiers.Length == 1 && (text.HoldsAny("pool") || !Ranking().IsMatch(text))
            || CombatPoolReader.NormalizeComparablePrize(pool) is not ("" or Placeholder)
            && tiers.Any(tier => CombatPoolReader.NormalizeComparablePrize(tier?.amount_label) == Placeholder);
    }

    [GeneratedRegex(@"\b(1st|first|winner|rank\s*1|#\s*1|top|2nd|second|3rd|third)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Ranking();
}
