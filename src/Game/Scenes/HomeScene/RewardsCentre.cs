/*
 * Builds the node tree of the rewards centre: an overview page, four inner pages that start
 * hidden, and a claim sheet over them. Build attaches the controllers to the panel and then has
 * Page make each page's frame, whose scrolling body goes to the method that fills it. Many texts
 * are left empty and many nodes get composed names, so these names are the link to the controllers
 * and must change together with them. Figures and Line are the shared pieces for rows of numbers
 * and list entries.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelAAARewardsCenterV3Controller;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of home's rewards centre, named for its controllers.</summary>
public static class RewardsCentre
{
    /// <summary>
    /// Name goes into the node name between the prefix and Button. An empty title or line still
    /// gets its place in the row, so it can be filled in later.
    /// </summary>
    static readonly (string Name, Kind Icon, string Title, string Line)[] Launches =
    [
        ("Missions", Kind.Target, "Missions", "Your goals for today and this week"),
        ("Milestone", Kind.Cup, "", ""),
        ("Refer", Kind.People, "Refer & Earn", "Coins for you and a friend"),
        ("Offers", Kind.Gift, "Offers", ""),
        ("MivelShop", Kind.Wallet, "MivelShop", "Coin packs"),
        ("History", Kind.Clock, "Reward history", "What you have earned"),
    ];

    /// <summary>
    /// The panel itself starts hidden. Of its pages only the overview is left visible, so that is
    /// the one seen when the panel opens.
    /// </summary>
    public static Node Build(Node layer)
    {
        var panel = layer.Filled("RewardsCenterPanel").Hidden().Whooshing()
            .Carrying<LudoMivelAAARewardsCenterPanelController>()
            .Carrying<LudoMivelAAARewardsCenterPanelMotion>().Carrying<LudoMivelAAARewardsCenterV3Controller>();
        var root = panel.Filled(Prefix + "Root");
        Overview(Page(root, "RewardsCenterDailyPanel", "RewardsCenterPanel", "Rewards Center", "Refresh"));
        Daily(Inner("Daily", "DailyPage", "Daily reward"));
        Missions(Inner("Missions", "Missions", "Missions", "MissionsRefresh"));
        History(Inner("History", "History", "Reward history", "HistoryRefresh"));
        Milestone(Inner("Milestone", "Milestone", "Milestone"));
        Overlay(panel, "RewardsCenterClaimOverlay", "RewardsCenterClaimRewardButton", "Claim reward");
        return panel;

        // Page returns the scrolling body and not the page, so the page to hide is found as the
        // root's last child. This holds only while Page adds exactly one child to the root and
        // nothing else is added in between.
        Node Inner(string name, string back, string title, string? refresh = null) =>
            Page(root, $"{Prefix}{name}Panel", Prefix + back, title, refresh).With(_ => root.Children[^1].Hidden());
    }

    /// <summary>A sheet of four figures, a note and one action.</summary>
    public static void Overlay(Node panel, string name, string action, string caption)
    {
        var page = panel.Filled(name).Hidden().ScaledPage();
        page.Scrim(name + "DimButton");
        // The height of 0 is only a start; Fitted lets the sheet grow with what it holds, upwards
        // from 12 above the foot.
        var card = page.Footed("Sheet", 0, up: 12, sides: 12).SlabColumn(12).Fitted();
        card.Prose(name + "Title", "", 22, Font.Bold, White);
        card.Prose(name + "Subtitle", "", 14, Font.Regular, Muted);
        var boxes = card.Item("Boxes").Grid(new(180, 66), new(10), columns: 2);
        // The boxes count from 1, so a sheet gets the names Box1 to Box4 after its own, in two
        // rows of two.
        for (var box = 1; box <= 4; box++) boxes.Figure($"{name}Box{box}", "");
        card.Item(name + "Note").Column().Prose("Body", "", 13, Font.Regular, Muted);
        var actions = card.Item("Actions").High(48).Row(10);
        actions.Item(name + "CloseButton").Share(2).SlabButton("Close");
        actions.Item(action).Share(3).SlabButton(caption, gold: true);
    }

    static Node Page(Node root, string name, string back, string title, string? refresh)
    {
        // The back button's name comes from its own argument and not from the page's name: the
        // daily page is DailyPanel but its button is DailyPageBackButton, both after the prefix.
        var page = root.Filled(name).DesignPage();
        var body = page.PageBody(name + "Scroll");
        var head = page.PageHeader(back + "BackButton", buttons: 1);
        (head.Title.Text, head.Subtitle.Text) = (title, "A little more every day");
        if (refresh is not null) page.HeaderAction($"{Prefix}{refresh}Button", Kind.Refresh);
        return body;
    }

    static void Overview(Node body)
    {
        var hero = body.Item(Prefix + "Hero").SlabColumn(12);
        hero.Get<ProfileCardSurface>()!.PrototypeTop = Color.Hex("#24476B");
        var top = hero.Item("HeroTop").High(18).Row(10);
        top.Item(Prefix + "WeekPillText").Write("", 12, Font.Bold, Gold);
        top.Item(Prefix + "ReadyPillText").Share(1).Write("", 12, Font.Bold, Green, TextAlign.Left);
        top.Item(Prefix + "CoinBalanceText").Write("", 14, Font.Bold, Gold);
        // The right padding of 84 leaves room for the gift, which is 64 wide, and 20 between it
        // and the words.
        var words = hero.Item("HeroWords").Column(4).Padded(right: 84);
        words.Prose(Prefix + "DailyTitle", "", 23, Font.Bold, White);
        words.Prose(Prefix + "DailySubtitle", "", 13, Font.Regular, Muted);
        words.Prose(Prefix + "TimeLeftText", "", 13, Font.Bold, Gold);
        words.Hung("Gift", Anchor.Right, default, new(64)).Loose().Show("Emoji/1f381");
        Figures(hero, ("ClaimableText", "To claim"), ("StreakText", "Streak"), ("TotalEarnedText", "Earned"));
        var actions = hero.Item("DailyActions").High(50).Row(10);
        actions.Item("RewardsCenterClaimButton").Share(3).SlabButton("", gold: true);
        actions.Item(Prefix + "DailyDetailsButton").Share(2).SlabButton("Your week");

        var week = body.Item(Prefix + "WeeklyProgressCard").SlabColumn();
        var head = week.Item("WeekHead").High(20);
        head.Filled("Caption").Write("This cycle", 15, Font.Bold, White, TextAlign.Left);
        head.Filled(Prefix + "WeeklyProgressText").Write("", 14, Font.Bold, Gold, TextAlign.Right);
        // The fill begins with no width, so the track looks empty until progress is set on it.
        week.Item("Track").High(10).Tint(Color.Hex("#0A192D"), corner: 5).Node
            .Between(Prefix + "WeeklyProgressFill", 0, 0, 0, 1).Tint(Gold, corner: 5);

        var launches = body.Item(Prefix + "LaunchSection").Column(10);
        foreach (var (name, icon, title, line) in Launches)
            launches.Item($"{Prefix}{name}Button").LinkRow(icon, title, line);
        // The badge is looked up by the name built in the loop above, so renaming or removing the
        // Offers entry of the table breaks this line.
        launches.Child(Prefix + "OffersButton")!.CountBadge("Badge");
        body.Item(Prefix + "Note").Column().Prose("NoteText",
            "A new day begins at midnight UTC. Miss a day, and your streak starts again.", 13, Font.Regular, Muted);
    }

    static void Daily(Node body)
    {
        var hero = body.Item("DailyPageHero").SlabColumn();
        hero.Prose(Prefix + "DailyStatusText", "", 11, Font.Bold, Gold);
        hero.Prose(Prefix + "DailyPageTitle", "", 24, Font.Bold, White);
        Figures(hero, ("DailyTodayText", "Today"), ("DailyDay7Text", "Day 7"));
        var days = body.Item("Days").Grid(new(90, 78), new(10), columns: 4);
        // Days count from 1 up to and including RewardsCard.Week, and the number ends the node
        // name, as in PageDay1.
        for (var day = 1; day <= RewardsCard.Week; day++) days.Figure($"{Prefix}PageDay{day}", "");
        body.Item(Prefix + "DailyPageClaimButton").High(52).SlabButton("", gold: true);
    }

    static void Missions(Node body)
    {
        Group("Today", "DailyClaim", "Practice");
        Group("This week", "Refer", "TenMatches", "MivelPay");

        void Group(string heading, params string[] rows)
        {
            body.Prose("Heading", heading, 15, Font.Bold, Gold);
            // The button's name tells the missions apart, for example MissionReferButton after the
            // prefix, while the labels inside share the same three names in every row. They must
            // therefore be looked up below their own row.
            foreach (var row in rows)
                Line(body.Item($"{Prefix}Mission{row}Button"), "LiTitle", "LiSub", "LiSide").Tappable();
        }
    }

    static void History(Node body)
    {
        body.Item("HistoryHero").SlabColumn().Prose(Prefix + "HistoryTotalText", "", 24, Font.Bold, Gold);
        // There are three fixed rows, made empty. Unlike in the missions, each label's name
        // includes its row, as in HistoryRow2Title.
        for (var place = 1; place <= 3; place++)
        {
            var row = $"{Prefix}HistoryRow{place}";
            Line(body.Item(row), row + "Title", row + "Subtitle", row + "Value");
        }
    }

    static void Milestone(Node body)
    {
        // HeroSlab gives its labels general names, so they are renamed to the prefixed ones right
        // after it; a lookup by HeroTitle no longer finds them.
        var hero = body.Item("MilestoneHero").HeroSlab("KEEP IT UP", "", "", "Brand/mivelCup");
        (hero.Child("HeroTitle")!.Name, hero.Child("HeroText")!.Name) =
            (Prefix + "MilestoneTitle", Prefix + "MilestoneSubtitle");
        Figures(body, ("MilestoneProgressText", "Progress"), ("MilestoneRemainingText", "Remaining"));
    }

    static void Figures(Node column, params (string Name, string Caption)[] figures)
    {
        var row = column.Item("Figures").High(66).Row(8);
        // Each figure is made under a name ending in Stat, and then the node of the part that
        // Figure returns gets the prefixed name. ClaimableText thus yields both a
        // ClaimableTextStat and a prefixed ClaimableText.
        foreach (var (name, caption) in figures) row.Figure(name + "Stat", caption).Node.Name = Prefix + name;
    }

    static Node Line(Node row, string title, string line, string side)
    {
        // The right padding of 100 keeps title and line clear of the side text, which takes 16 +
        // 80 = 96 from the right edge.
        row.Column(3).Padded(18, 15, 100, 14).Slab(17);
        row.Prose(title, "", 15, Font.SemiBold, White);
        row.Prose(line, "", 13, Font.Regular, Muted);
        row.Hung(side, Anchor.Right, new(-16, 0), new(80, 24)).Loose().Say("", 14, Font.Bold, Gold, TextAlign.Right);
        return row;
    }
}
