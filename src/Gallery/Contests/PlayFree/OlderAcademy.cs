namespace LudoMivel.Gallery;

/// <summary>
/// The academy's panel of the generation before today's: a yellow hero, the progress beside it, and the start button in
/// a card of the list.
/// </summary>
static class OlderAcademy
{
    const string V3 = "PlayFreeAcademyV3";

    static readonly Color Yellow = Color.Hex("#FFD52A"), Ink = Color.Hex("#171006"), Dark = Color.Hex("#151410"),
        Cream = Color.Hex("#F8F0DF");

    static readonly (string Row, string Texts, string Title)[] Missions =
        [("First", "First", "First game"), ("Wins", "Win", "Five wins"), ("Finish", "Finish", "Half of the games")];

    static readonly string[] RulesText =
    [
        "Play for free, reach the goals and graduate.",
        "Each win adds a small reward to your withdrawable balance. A game that you leave counts as played. After your "
            + "last free game you graduate.",
    ];

    public static Node Panel(Node canvas)
    {
        var panel = canvas.Filled("PlayFreePanel").RoundFace(Color.Hex("#070706"));
        var inner = panel.Filled("Inner");
        inner.Item(V3 + "Root");
        var content = inner.Filled(V3 + "OuterScroll", 33, 33, 33, 33).Scrolling().EnsureColumn(27);
        content.Item(V3 + "HeaderSpacer").FixedHeight(180);
        content.Item("PlayFreeStatusText").Hidden().FixedHeight(72).Lettered("", 30, Cream);
        var overview = content.Item(V3 + "Overview").EnsureColumn(27);
        Hero(overview.Item(V3 + "Hero"));
        Progress(Card(overview, "ProgressCard", 242));
        Match(Card(overview, "MatchCard", 330));
        Goals(Card(overview, "MissionsCard", 330));
        Reward(overview.Item("PlayFreeRewardsRowButton").FixedHeight(150).RoundFace(Dark, 36).Pressable());
        Card(overview, "GraduationNote", 110).Item("Text").FixedHeight(50)
            .Lettered("After the last game you graduate.", 28, Cream);

        var header = inner.Topped("PlayFreePanelChrome", 94.5f, 48, 36).Filled("PlayFreePanelHeader").EnsureRow(27);
        HeaderButton(header, "Back", "‹");
        header.Item("PlayFreePanelHeaderTitleText").FixedHeight(60).Share(width: 1).Lettered("Play Free", 40, Cream);
        HeaderButton(header, "History", "≡");
        Rules(panel.Filled(V3 + "RulesPanel").Hidden().RoundFace(Dark));
        return panel;
    }

    static void Rules(Node page)
    {
        var words = page.Filled("Body", 70, 70, 70, 230).Column(36);
        words.Item("Title").FixedHeight(80).Lettered("How Play Free Works", 54, Yellow, TextAlign.Left);
        foreach (var line in RulesText) words.Item("Line").Worded(line, 36, Cream);
        page.Hung(V3 + "RulesBackButton", Anchor.TopLeft, new(36, -48), new(94.5f)).RoundFace(Ink, 34).Pressable()
            .Filled("Label").Lettered("‹", 50, Cream);
    }

    static void HeaderButton(Node header, string name, string glyph) =>
        header.Item($"PlayFreePanel{name}Button").FixedSize(94.5f, 94.5f).RoundFace(Dark, 34).Pressable()
            .Filled("Label").Lettered(glyph, 50, Cream);

    static Node Card(Node list, string name, float height) =>
        list.Item(V3 + name).FixedHeight(height).RoundFace(Dark, 36).EnsureColumn(12, padding: new(30));

    static void Hero(Node hero)
    {
        var rows = hero.FixedHeight(520).RoundFace(Yellow, 54).Filled("Inner").EnsureColumn(18, padding: new(36));
        var top = rows.Item(V3 + "HeroTop").EnsureRow(18);
        top.Item(V3 + "FreePill").FixedSize(250, 63).RoundFace(Ink, 22.5f).Filled("Label").Lettered("FREE", 25, Yellow);
        top.Item("Flexible").Share(width: 1);
        top.Item(V3 + "RemainingPill").FixedSize(250, 63).RoundFace(Color.White.WithAlpha(0.4f), 22.5f)
            .Filled("PlayFreeV3RemainingPillText").Lettered("50 LEFT", 25, Ink);
        rows.Item(V3 + "HeroTitle").FixedHeight(100).Lettered("Play Free", 78, Ink, TextAlign.Left);
        rows.Item(V3 + "HeroSubtitle").FixedHeight(80).Worded("Practise before you play for money.", 29, Ink);
        rows.Item("PlayFreeHeroRulesButton").FixedHeight(90).RoundFace(Ink, 30).Pressable()
            .Filled("Label").Lettered("How it works", 30, Yellow);
    }

    static void Progress(Node card)
    {
        card.Item("PlayFreeV3ProgressTitle").FixedHeight(50).Lettered("", 32, Cream, TextAlign.Left);
        card.Item("PlayFreeV3ProgressPercent").FixedHeight(50).Lettered("", 32, Yellow, TextAlign.Left);
        card.Item("ProgressTrack").FixedHeight(30).RoundFace(Ink, 12)
            .Filled("PlayFreeProgressFill").Spanning(0, 0, 0, 1).RoundFace(Yellow, 12);
    }

    static void Match(Node card)
    {
        card.Item(V3 + "MatchTitle").FixedHeight(60).Lettered("Practice Duel", 38, Cream, TextAlign.Left);
        card.Item("PlayFreeV3MatchRewardText").FixedHeight(50).Lettered("", 32, Yellow, TextAlign.Left);
        card.Item("PlayFreeStartButton").FixedHeight(130).RoundFace(Yellow, 40).Pressable()
            .Filled("Label").Lettered("Start Free Match", 36, Ink);
    }

    static void Goals(Node card)
    {
        card.Item(V3 + "MissionsLabel").FixedHeight(40).Lettered("MISSIONS", 26, Cream, TextAlign.Left);
        foreach (var (name, texts, title) in Missions)
        {
            var row = card.Item($"{V3}Mission_{name}").FixedHeight(66).EnsureRow(18);
            row.Item("Title").FixedHeight(60).Share(width: 1).Lettered(title, 30, Cream, TextAlign.Left);
            row.Item("StatePill").FixedSize(190, 60).RoundFace(Ink, 20)
                .Filled($"PlayFreeV3{texts}MissionStateText").Lettered("", 26, Cream);
        }
    }

    static void Reward(Node row)
    {
        row.Filled("PlayFreeV3RewardBodyText", 36, 0, 200).Lettered("", 28, Cream, TextAlign.Left);
        row.Filled("PlayFreeV3RewardValueText", 700, 0, 36).Lettered("", 34, Yellow, TextAlign.Right);
    }
}
