using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Fits home's Duel or Arena panel: blocks of fixed heights, the fees in three columns.</summary>
public static class HeadToHeadLayout
{
    // In design pixels.
    public const float HeroHeight = 236, CellHeight = 61, GridGap = 7, GridHeight = 2 * CellHeight + GridGap,
        ChooseEntryHeight = 56 + GridHeight, PrizeHeight = 186, RulesRowHeight = 56, FindMatchHeight = 48;

    const float LeastCellWidth = 90, GridMargin = 28, BlockGap = 12, BottomSpace = 16, HeroCorner = 31;
    const int Columns = 3, UsualWidth = 940;

    static readonly (string Name, float Height)[] Blocks =
    [
        ("ModeHero", HeroHeight), ("PrizeCard", PrizeHeight), ("RulesRowButton", RulesRowHeight),
        ("FindMatchButton", FindMatchHeight),
    ];

    static bool applying;

    public static void Join()
    {
        PanelHooks.Current.Layouts["DuelPanel"] = new(LudoMivelAAADuelPanelLayoutUtility.ApplyDuelLayout)
        {
            When = LudoMivelAAADuelPanelLayoutUtility.HasFunctionalDuelLayout,
            Otherwise = panel => LudoMivelAAADuelPanelLayoutUtility.EnsureDuelEntryGridVisible(panel, true),
        };
        PanelHooks.Current.Layouts["ArenaPanel"] = new(LudoMivelAAAArenaPanelLayoutUtility.ApplyArenaLayout)
        {
            When = LudoMivelAAAArenaPanelLayoutUtility.HasFunctionalArenaLayout,
        };
    }

    public static bool HasEntryGrid(HeadToHeadMode mode, Node? panel) => Part(mode, panel, "EntryGrid") is not null;

    public static bool IsFunctional(HeadToHeadMode mode, Node? panel) =>
        Array.TrueForAll(["EntryGrid", "ModeHero", "ChooseEntryCard"], name => Part(mode, panel, name) is not null);

    public static void EnsureEntryGridVisible(HeadToHeadMode mode, Node? panel, bool scrollToTop)
    {
        if (IsFunctional(mode, panel)) Apply(mode, panel, scrollToTop);
        else if (HasEntryGrid(mode, panel)) FitGrid(mode, panel!);
    }

    public static void Apply(HeadToHeadMode mode, Node? panel, bool scrollToTop)
    {
        if (panel == null || applying || !IsFunctional(mode, panel)) return;
        var scroll = ResolveOuterPanelScroll(panel);
        applying = true;
        try
        {
            LayoutChromeAndScrollViewport(panel, $"{mode.Name}PanelChrome", $"{mode.Name}PanelHeader", PadTop,
                PadBottom, PadX, ChromeScrollGap);
            foreach (var (name, height) in Blocks) Part(mode, panel, name)?.Box.AskForRow(Scaled(height));
            scroll?.Content?.Node.GetOrAdd<ColumnGroup>().Spacing = Scaled(BlockGap);
            scroll?.Content?.Node.Padded(bottom: (int)Scaled(BottomSpace));
            Dress(mode, panel);
            FitGrid(mode, panel);
        }
        finally
        {
            applying = false;
        }
        if (scrollToTop) SafeScrollToTop(scroll);
        EnsureModePanelFooterCtas(panel);
    }

    static void Dress(HeadToHeadMode mode, Node panel)
    {
        foreach (var button in Part(mode, panel, "PanelHeader")?.Children ?? [])
            if (button.Name.EndsInAny("Button")) button.Box.FixSquare(Scaled(42));
        var hero = Part(mode, panel, "ModeHero")!;
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyRoundHeroCard(hero, HeroCorner, PanelHeroKind.Mode);
        LudoMivelAAAModeHeroSideIconUtility.EnsureUnderRoot(hero);
        hero.MaybeChild("BigSymbol")?.Loose();
        Part(mode, hero, "LivePill")?.Wide(Scaled(96), least: Scaled(96), flexible: 0);
        Part(mode, hero, "HeroMeta")?.Wide(Scaled(240), flexible: 0);
        hero.MaybeChild("HeroSub")?.Wide(Scaled(210), flexible: 0);
        panel.MaybeBelow("PrizeHead")?.Box.AskForRow(Scaled(44));
        panel.FirstBelow("PrizeCopy", "Copy")?.Wide(least: Scaled(140), flexible: 1);
        Part(mode, panel, "RulesButton")?.Wide(Scaled(56), least: Scaled(56), flexible: 0);
        FillBlank(hero.MaybeChild("HeroSub"), mode.HeroLine, wraps: true);
        FillBlank(panel.FirstBelow("PrizePreviewTitle", "LiTitle"), "Prize Preview", wraps: false);
        FillBlank(panel.FirstBelow("PrizePreviewSub", "LiSub"), mode.PrizeLine, wraps: true);
        if (panel.MaybeBelow("RowArrow")?.Get<Label>() is { Text: "" or "∨" } arrow) arrow.Text = "v";
    }

    /// <summary>Two rows high, and higher when the backend lists more than six fees.</summary>
    static void FitGrid(HeadToHeadMode mode, Node panel)
    {
        var grid = Part(mode, panel, "EntryGrid")!;
        var rows = mode.RowsOf(grid).ToArray();
        foreach (var row in rows) (row.Active, row.Box.Scale) = (true, Vector2.One);
        grid.Active = true;
        if (rows.Length > 0) Part(mode, panel, "EntryEmptyText")?.Active = false;
        var more = Math.Max(0, (rows.Length - 1) / Columns - 1) * (CellHeight + GridGap);
        Part(mode, panel, "ChooseEntryCard")?.Box.AskForRow(Scaled(ChooseEntryHeight + more));
        grid.Box.AskForRow(Scaled(GridHeight + more));
        Layout.Rebuild(panel.Box);
        if (grid.Get<GridGroup>() is not { } cells) return;

        var (gap, around) = (Scaled(GridGap), grid.GetAbove<ScrollView>()?.Viewport?.Size.X ?? 0);
        var width = Array.Find([grid.Box.Size.X, grid.Parent?.Box.Size.X ?? 0], width => width > 1);
        if (width == 0) width = (around > 1 ? around : UsualWidth) - Scaled(GridMargin);
        cells.Enabled = true;
        (cells.Limit, cells.Count, cells.Spacing) = (GridLimit.Columns, Columns, new(gap));
        cells.CellSize = new(Math.Max(Scaled(LeastCellWidth), (width - 2 * gap) / Columns), Scaled(CellHeight));
    }

    static void FillBlank(Node? node, string text, bool wraps)
    {
        if (node?.Get<Label>() is not { } label) return;
        label.Wrap = wraps;
        if (label.Text.IsBlank()) label.Text = text;
    }

    static Node? Part(HeadToHeadMode mode, Node? panel, string name) => FindDeep(panel, mode.Name + name);
}
