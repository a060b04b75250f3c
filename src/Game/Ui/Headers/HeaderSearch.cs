/*
 * Builds a canvas's header list in three passes. Below first takes what the IHeaderSource
 * components offer, then walks the nodes for names in NativeRoots or Pages, and last gives sliding
 * titles their sheet. A heading enters the list once, so the earlier find wins. Native works out
 * title, subtitle and buttons from the labels it meets, while a Page looks up its parts by exact
 * name.
 */
namespace LudoMivel.Game;

/// <summary>Finds the headers of a canvas: those that components name first, then those that names give away.</summary>
static class HeaderSearch
{
    /// <summary>
    /// Names are matched whole, so a root that is renamed in the scene must be renamed here too.
    /// </summary>
    static readonly HashSet<string> NativeRoots =
    [
        "PlayFreePanelHeader", "ClassicPanelHeader", "ElitePanelHeader", "GlobalCombatPanelHeader",
        "RideroVarPanelHeader", "WalletPanelHeader", "MivelPayPanelHeader", "MivelShopPanelHeader",
        "ProfileV3Header", "ProfileV3EditHeader", "ProfileV3ShareHeader", "ProfileV3HistoryHeader",
        "ProfileV3PhoneVerifyHeader",
        "RewardsCenterPanelHeader", "RewardsCenterV3MissionsPanelHeader", "RewardsCenterV3DailyPanelHeader",
        "RewardsCenterV3MilestonePanelHeader", "RewardsCenterV3HistoryPanelHeader",
        "ReferEarnPanelHeader", "ReferEarnV3HowPanelHeader", "ReferEarnV3MilestonesPanelHeader", "ReferNameHeader",
        "SettingsPanelHeader", "SettingsV3SecurityPanelHeader", "SettingsV3CountryPanelHeader",
        "SettingsV3DevicePanelHeader", "SettingsV3LanguagePanelHeader", "SettingsV3AboutPanelHeader", "AboutNameHeader",
        "SupportPanelHeader", "SupportCenterV3FaqPanelHeader", "SupportFunctionalSubPanel_OpenTicketHeader",
        "SupportFunctionalSubPanel_TicketListHeader",
        "LegalV3FairPlayPanelHeader", "LegalV3EligibilityPanelHeader", "LegalV3AccountDataPanelHeader",
        "LegalV3RulesPanelHeader",
    ];

    /// <summary>
    /// The key is the name of the page's root, the values are names looked up below it. An action
    /// that is not there becomes null, which the aligning code skips, so alternative button names
    /// can stand side by side.
    /// </summary>
    static readonly Dictionary<string, Page> Pages = new()
    {
        ["MatchflowApprovedReference"] = new("ApprovedWordmark", []),
        ["ResultApprovedReference"] = new("ApprovedWordmark", []),
        ["WithdrawReferencePage"] =
            new("WithdrawTitle", ["WalletWithdrawBackButton", "WalletWithdrawRefreshButton"], "WithdrawSubtitle"),
        ["DepositReferencePage"] =
            new("AddMoneyTitle", ["WalletDepositBackButton", "WalletDepositRefreshButton"], "AddMoneySubtitle"),
        ["ResponsibleReferencePage"] = new("ReferenceHeading",
            ["ResponsiblePlayPanelBackButton", "ResponsiblePlayPanelRefreshButton"], "ReferenceSubheading"),
        ["LegalReferencePage"] =
            new("ReferenceHeading", ["LegalPanelBackButton", "LegalPanelShieldButton"], "ReferenceSubheading"),
        ["GameplayApprovedReference"] =
            new("GameplayWordmark", ["GameplaySettingsButton", "SettingsButton"], Summary: "ReferenceMatchSummary"),
        ["PracticeSafeArea"] = new("MrMivelPageTitle", ["Settings", "SettingsButton"], Summary: "PracticeMatchSummary"),
    };

    public static List<Header> Below(Node canvas)
    {
        var headers = new List<Header>();
        var sources = canvas.AllBelow<IHeaderSource>(inactive: true);
        foreach (var source in sources) Add(source.Header);
        foreach (var node in canvas.SelfAndBelow())
            if (NativeRoots.Contains(node.Name)) Add(Native(node, headers));
            else if (Pages.TryGetValue(node.Name, out var page)) Add(page.In(node));
        // Has to come after the walk, because the sliding title may belong to a header found by
        // name. A title that is not in the list is passed over.
        foreach (var source in sources)
            if (source.SlidingTitle is var (title, sheet) && IndexOf(title) is >= 0 and var index)
                headers[index] = headers[index] with { MovingSheet = sheet };
        return headers;

        int IndexOf(Box heading) => headers.FindIndex(header => header.Heading == heading);

        void Add(Header? header)
        {
            if (header is not null && IndexOf(header.Heading) < 0) headers.Add(header);
        }
    }

    static Header? Native(Node root, List<Header> known)
    {
        var texts = root.AllBelow<Label>(inactive: true);
        // A label named as a title wins over one that merely stands outside a button. That second
        // choice may land on a subtitle, which is why the subtitle search below leaves the title
        // out.
        var title = texts.Find(text => !IsSubtitle(text) && text.Node.Name.HoldsAny("Title"))
            ?? texts.Find(text => text.Node.GetAbove<Button>(inactive: true) is null);
        if (title is null) return null;
        // Drops a root whose title lies inside a known heading, such as a wrap given by a
        // component, or that itself holds a known heading. Otherwise one header would be moved
        // twice.
        if (known.Exists(header => title.Node.IsBelow(header.Heading.Node) || header.Heading.Node.IsBelow(root)))
            return null;
        // Takes the last match, so a subtitle that follows a kicker is preferred to it.
        return new(title.Box, texts.FindLast(text => IsSubtitle(text) && text != title)?.Box,
            [.. root.AllBelow<Button>(inactive: true).Select(button => button.Box)]);

        static bool IsSubtitle(Label text) => text.Node.Name.HoldsAny("Kicker", "Subtitle");
    }

    sealed record Page(string Heading, string[] Actions, string? Subtitle = null, string? Summary = null)
    {
        public Header? In(Node root)
        {
            // Only the heading is required; without it the page yields no header.
            return Part(Heading) is { } heading
                ? new(heading, Part(Subtitle), [.. Actions.Select(Part)]) { MatchSummary = Part(Summary) }
                : null;

            Box? Part(string? name) => name is null ? null : root.MaybeBelow(name)?.Box;
        }
    }
}
