/*
 * Builds the parts of a contest's pages that are filled in later: figures, leaderboard rows, prize
 * tiers, rule cards and the rules with their drawer. Rows are made in advance, empty, hidden and
 * numbered from 1, so that filling them means finding a name and never creating a node. RuleRows
 * goes the other way and makes one row for each rule its controller lists. The look decides the
 * node names and, through IsOnHome, whether rows have home's navy surface or the contest's glass.
 */
using static LudoMivel.Game.CupLook;

namespace LudoMivel.Game;

/// <summary>The rows that a contest's binder fills by name, and the rules with their drawer.</summary>
public sealed class CupLists(CupLook look)
{
    /// <summary>
    /// Also the limits of what can be shown: the names end at LeaderRow50 and InfoTierRow20, so a
    /// 51st player has no row to go into.
    /// </summary>
    const int LeaderRows = 50, TierRows = 20;

    /// <summary>
    /// Used for the tiers and the rule rows; the leaderboard keeps 14 everywhere.
    /// </summary>
    float Gap => look.IsOnHome ? 28 : 14;

    public void Summary(Node column)
    {
        var row = column.Item("Summary").EnsureRow(18);
        row.Stat("Pool", "PRIZE POOL", look["InfoPrizePoolText"], look.SoftAccent);
        row.Stat("Counting", "COUNTS", look["InfoCountingRuleText"], Color.White);
    }

    public void Leaderboard(Node column)
    {
        var figures = column.Item("Figures").EnsureRow(18);
        figures.Stat("Pool", "PRIZE POOL", look["LeaderboardPrizeText"], look.SoftAccent);
        figures.Stat("Joined", "JOINED", look["LeaderboardJoinedText"], Color.White);
        figures.Stat("Own", "YOUR RANK", look["LeaderboardYourRankText"], Color.White);
        var list = column.Item(look["LeaderboardList"]).EnsureColumn(14);
        // Stands first in the list and is all that shows at the start, since the rows below begin
        // hidden.
        list.Lines(look["LeaderboardEmptyText"], "No leaderboard rows yet.", 30, Muted).Align = TextAlign.Center;
        for (var place = 1; place <= LeaderRows; place++)
        {
            var row = Row(list, look[$"LeaderRow{place}"]);
            // The Local Cup has its rank text in a child named Label, Global Combat on the Rank
            // node itself, so code that writes the rank must follow the kind.
            var rank = row.Item("Rank").FixedSize(72, 72);
            (look.IsLocal ? rank.Filled("Label") : rank).Lettered("", 32, look.SoftAccent);
            // A corner of 42 is half of 84, which makes the square a circle.
            row.Item("Avatar").FixedSize(84, 84).RoundFace(look.Emblem, 42).Filled("Initials")
                .Lettered("", 30, Color.White).Verbatim = true;
            var copy = row.Copy("Copy", 0);
            // A player chooses this name, so it is shown as typed and tags in it are not read as
            // markup.
            var name = copy.Line("Name", "", 31, Color.White);
            (name.Verbatim, name.Markup) = (true, false);
            copy.Line("Subtitle", "", 24, Muted).Font = Font.Regular;
            Figure(row, "Score");
        }
    }

    public void Tiers(Node list)
    {
        list.EnsureColumn(Gap);
        for (var place = 1; place <= TierRows; place++)
        {
            var row = Row(list, look[$"InfoTierRow{place}"]);
            row.Item("Badge").FixedSize(110, 84).RoundFace(look.Emblem, 27).Filled("Label", 8, 0, 8)
                .Lettered("", 30, look.SoftAccent);
            // Title and subtitle have equal shares of what the badge's 110 and the amount's 220
            // leave.
            row.Line("Title", "", 31, Color.White).Node.Share(width: 1);
            row.Item("Subtitle").FixedHeight(96).Share(width: 1).Worded("", 24, Muted, TextAlign.Left);
            Figure(row, "Amount");
        }
    }

    public void RuleCards(Node column)
    {
        column.EnsureColumn(18);
        foreach (var (name, title) in look.RuleCards)
        {
            var card = column.Item(look[name]).Glass().EnsureColumn(10, padding: new(32));
            // With the looks as they are, all of the Local Cup's cards start hidden and all of
            // Global Combat's start visible.
            card.Active = title != "";
            card.Line("RulesTitle", title, 33, look.SoftAccent);
            card.Lines("RulesBody", "", 34, Soft);
        }
    }

    public void RulesHero(Node hero)
    {
        hero.RoundFace(look.SoftAccent, 45).EnsureColumn(8, padding: new(40));
        hero.Line("CupRulesV5HeroLabel", "OFFICIAL RULES", 24, Color.Hex("#6B5400"), spacing: 3.6f);
        hero.Prose("CupRulesV5HeroTitle", "Play your best run", 52, Font.Bold, Color.Hex("#0D0B02"));
        var limit = hero.Item("Limit").EnsureRow(14, Alignment.Left);
        limit.Prose("CupRulesV5HeroSubtitle", "Move limit", 30, Font.Bold, Color.Hex("#665100"));
        // The number has a text of its own, apart from its label, so it can be replaced alone.
        limit.Prose("CupRulesMovesValue", "30", 30, Font.Bold, look.Ink);
    }

    /// <summary>
    /// Puts a rules controller on a panel, its rows into the panel's column and its drawer over both.
    /// </summary>
    public void RuleRows<T>(Node panel, Node column) where T : CupRulesController, new()
    {
        var list = column.Item("RuleRows").Carrying<CupScreenOwner>().EnsureColumn(Gap);
        // The rules are read as soon as the controller is added, so its Rules must be complete
        // without waiting for data.
        foreach (var rule in panel.Add<T>().Rules)
        {
            // The rule's Button is the middle of the node's name, so two rules must not share one
            // within a list.
            var row = list.Item(look[$"Rule{rule.Button}Button"]);
            (look.IsOnHome ? OnNavy(row).Tappable().Node : row.Glass().Pressable())
                .EnsureRow(18, padding: new(32, 16, 26, 26));
            var copy = row.Copy("Copy");
            copy.Line("RuleKicker", rule.Kicker, 22, look.SoftAccent, spacing: 2.475f);
            copy.Prose("RuleTitle", rule.Title, 31, Font.Bold, Color.White);
            row.Item("Arrow").FixedSize(63, 72).Lettered("›", 56, look.SoftAccent);
        }
        // Comes after the last rule, in the same list, and is no rule itself: it has no kicker or
        // arrow.
        var tiers = list.Item(look["RulesPrizeTiersButton"]);
        if (look.IsOnHome) tiers.High(124).Button(SurfaceLook.NavyButton, "Prize tiers");
        else tiers.FixedHeight(117).FilledButton("Prize tiers", look.Accent, look.Ink);

        // A child of the panel and not of the column, so it covers the whole page and does not
        // scroll with the rows.
        var card = panel.Filled(look["RuleDetailDrawer"]).Carrying<CupScreenOwner>()
            .Drawer(look["RuleDrawerBackdropButton"], look.IsOnHome ? AppVisualPalette.NavyBottom : Card);
        card.Line(look["RuleDrawerKicker"], "", 24, look.SoftAccent, spacing: 3.6f);
        card.Prose(look["RuleDrawerTitle"], "", 46, Font.Bold, Color.White);
        card.Lines(look["RuleDrawerSummary"], "", 34, Soft);
        var facts = card.Item("Facts").EnsureRow(18);
        // The Local Cup has a caption and a value for each fact, Global Combat one text that fills
        // the box. The value's name is formed alike for both, as in RuleMeta1Value.
        foreach (var fact in (string[])["RuleMeta1", "RuleMeta2"])
            if (look.IsLocal) facts.Stat(look[fact], "", look[fact + "Value"], look.SoftAccent);
            else facts.Item(look[fact]).FixedHeight(150).Share(width: 1).Glass()
                .Filled(look[fact + "Value"], 14, 14, 14, 14).Lettered("", 31, look.SoftAccent);
        card.Lines(look["RuleDrawerBody"], "", 34, Muted);
        card.Item(look["RuleDrawerCloseButton"]).FixedHeight(110).FilledButton("Close", look.Accent, look.Ink);
    }

    static Node OnNavy(Node node) => node.Surface(SurfaceLook.Navy).Node;

    /// <summary>
    /// Hidden until there is an entry for it, with a fixed height so that all rows match.
    /// </summary>
    Node Row(Node list, string name)
    {
        var row = list.Item(name).Hidden().FixedHeight(126);
        return (look.IsOnHome ? OnNavy(row) : row.Glass(31.5f)).EnsureRow(20, padding: new(20, 28, 0, 0));
    }

    /// <summary>
    /// The same 220 in every row, aligned right, keeps the figures in one column.
    /// </summary>
    void Figure(Node row, string name) =>
        row.Line(name, "", 34, look.SoftAccent, TextAlign.Right).Node.Wide(220, 220, 0);
}
