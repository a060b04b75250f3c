namespace LudoMivel.Game;

/// <summary>Fills the Local Cup's summary, prize tiers and rules from the event on show.</summary>
static class CupInfoSheet
{
    static readonly string[] Cards =
        ["CupRulesJoinCard", "CupRulesScoreRunCard", "CupRulesQuitCard", "CupRulesSettlementCard"];

    static readonly LocalCupRuleDto NoRules = new()
    {
        title = "Rules unavailable",
        body = "Official Local Cup rules have not been published by the server.",
    };

    public static void ApplyCupInfo(BinderPage page, LocalCupEventDto? cup)
    {
        if (cup is not null) ContestCard.ShowSummary(page, cup);
        page.Write("PrizeTiersPoolValueText", CupTexts.Clean(cup?.prize_pool_label));
        page.Write("PrizeTiersEntryValueText", CupTexts.Clean(cup?.entry_label));
        page.Write("PrizeTierStatus",
            cup is null ? "Unavailable" : $"{LudoMivelTournamentLifecycleCache.ResolveStatus(cup.status, null)}");
        ContestCard.ApplyHierarchyPrizeTiers(page, cup?.prize_tiers ?? []);
        foreach (var panel in page.All("InfoRulesPanel"))
            ShowRules(page, panel, cup?.rules is { Length: > 0 } rules ? rules : [NoRules]);
    }

    static void ShowRules(BinderPage page, Node panel, LocalCupRuleDto?[] rules)
    {
        foreach (var (at, name) in Cards.Index())
        {
            if (panel.MaybeBelow(name) is not { } card) continue;
            var rule = rules.ElementAtOrDefault(at);
            card.Active = rule is not null;
            if (rule is null) continue;
            page.WriteIn(card, "RulesTitle", rule.title.Or("Official Rule"));
            page.WriteIn(card, "RulesBody", Body(rule).Or("Official rule details are unavailable."));
        }
        Layout.Rebuild(panel.Box);
    }

    static string Body(LocalCupRuleDto rule) => rule.subtitle.Word() == rule.body.Word()
        ? rule.body.Or("")
        : $"{rule.subtitle.Or("")}\n{rule.body.Or("")}";
}
