namespace LudoMivel.Game;

// The yellow panel of before today's design: what a panel has of it is dressed, and its history and country are added.
public static partial class LudoMivelAAARideroVarPanelVisualUtility
{
    const string Panel = "RideroVarPanel", History = Panel + "HistoryButton";

    static readonly Color BrandYellow = Color.Hex("#FFD52A"), GoldInk = Color.Hex("#171006"),
        Brown = Color.Hex("#665100");

    public static void ApplyYellowChrome(Node? panel)
    {
        EnsurePanelHeaderChrome(panel);
        EnsureHeroCardChrome(panel);
        EnsureHeroPillsChrome(panel);
        EnsureEventTimerHorizontal(panel);
    }

    /// <summary>Back on the left, the history on the right, and no title between them.</summary>
    public static void EnsurePanelHeaderChrome(Node? panel)
    {
        if (panel?.MaybeBelow(Panel + "Header") is not { } header) return;
        panel.FirstBelow(Panel + "HeaderTitleWrap", Panel + "TitleWrap")?.Active = false;
        header.EnsureChild(Panel + "HeaderFlex").Share(width: 1).MoveLast();
        var history = EnsureHistoryButton(panel, header);
        history.FixedSize(94.5f, 94.5f).RoundFace(GoldInk, 33.75f).Pressable()
            .EnsureFilled("Label").Lettered("≡", 40.5f, BrandYellow);
        history.MoveLast();
    }

    public static void EnsureHeroCardChrome(Node? panel)
    {
        if (panel?.MaybeBelow("CupModeHero") is not { } hero) return;
        hero.FixedHeight(558).RoundFace(BrandYellow).EnsureColumn(18, padding: new(44));
        hero.EnsureChild("CupHeroCountryKicker").FixedHeight(40.5f)
            .Lettered("Country Solo Cup", 24.75f, Brown, TextAlign.Left);
        Letter(hero, "CupTitleText", 78.75f, GoldInk, TextAlign.Left)?.FixedHeight(99);
        if (Letter(hero, "CupSubtitleText", 25.875f, Brown, TextAlign.TopLeft)?.FixedHeight(85.5f) is { } subtitle)
            subtitle.Get<Label>()!.Wrap = true;
        foreach (var part in (string[])["CupV5HeroPills", "CupHeroCountryKicker", "CupTitleText", "CupSubtitleText"])
            hero.MaybeChild(part)?.MoveLast();
        hero.MaybeChild("CupEventTimerCopy")?.MoveLast();
    }

    public static void EnsureHeroPillsChrome(Node? panel)
    {
        if (panel?.MaybeBelow("CupV5HeroPills")?.EnsureRow(18, Alignment.Left) is not { } pills) return;
        if (pills.MaybeBelow("CupStatePill") is { } state)
        {
            // The binder tints the pill itself, too faintly for white words.
            state.SetParent(pills.EnsureChild("StateBack").FixedSize(243, 63).RoundFace(GoldInk, 22.5f));
            state.Box.Stretch().Node.RoundFace(Color.Clear, 22.5f);
            Letter(state, "CupStatePillText", 22.5f, Color.White)?.Box.Stretch();
            state.Parent!.MoveFirst();
        }
        if (pills.MaybeBelow("CupCountryPill") is not { } country) return;
        country.FixedSize(200, 63).RoundFace(Color.White.WithAlpha(0.42f), 22.5f);
        Letter(country, "CupCountryPillText", 22.5f, Color.Hex("#604A00"))?.Box.Stretch();
    }

    public static void EnsureEventTimerHorizontal(Node? panel)
    {
        if (panel?.MaybeBelow("CupEventTimerCopy") is not { } timer) return;
        timer.Remove<ColumnGroup>();
        timer.FixedHeight(81).EnsureRow(13.5f, Alignment.Right);
        Letter(timer, "CupTimerLabelText", 22.5f, Brown, TextAlign.Right)?.FixedSize(144, 81);
        Letter(timer, "CupTimerText", 31.5f, GoldInk, TextAlign.Right)?.FixedSize(216, 81);
    }

    /// <summary>A panel from before the history has a button that refreshes in its place.</summary>
    static Node EnsureHistoryButton(Node panel, Node header)
    {
        var button = panel.FirstBelow(History, Panel + "RefreshButton") ?? header.Item(History);
        button.Name = History;
        button.SetParent(header);
        return button;
    }

    /// <summary>Its words stay.</summary>
    static Node? Letter(Node within, string name, float size, Color color, TextAlign align = TextAlign.Center)
    {
        var node = within.MaybeBelow(name);
        node?.Lettered(node.Get<Label>()?.Text ?? "", size, color, align);
        return node;
    }
}
