using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>
/// Lays out a contest's panel when it is one of home's own: a hero in the shared frame, or a head over a list.
/// </summary>
public sealed class CupPanelLayout(CupKind kind, float headHeight)
{
    static readonly PerRun<CupPanelLayout[]> Both =
        new(() => [new(CupKind.LocalCup, 560), new(CupKind.GlobalCombat, 392)]);

    bool applying;

    /// <summary>While the contest has a scene of its own, nothing here changes anything.</summary>
    public bool IsBaked { get; set; }

    public static CupPanelLayout Of(CupKind kind) => Both.Value[kind.Prefix == CupKind.LocalCup.Prefix ? 0 : 1];

    public static void Join()
    {
        foreach (var kind in (CupKind[])[CupKind.LocalCup, CupKind.GlobalCombat])
            PanelHooks.Current.Layouts[kind.Panel] = new(Of(kind).Apply) { When = Of(kind).IsFunctional };
    }

    public bool HasScrollGrid(Node? panel) => kind.Find(panel, "ScrollGrid") is not null;

    public bool IsFunctional(Node? panel) =>
        panel?.MaybeBelow(kind.Panel.Replace("Panel", "FunctionalRoot")) is not null
        && (kind.Find(panel, "ModeHero") is not null
            || (HasScrollGrid(panel) && panel.FirstBelow(kind.Panel + "Head", kind["MainCard"]) is not null));

    public void Apply(Node? panel, bool scrollToTop)
    {
        if (IsBaked || panel == null || applying || !(IsFunctional(panel) || HasScrollGrid(panel))) return;
        applying = true;
        try
        {
            var hero = kind.Find(panel, "ModeHero");
            if (hero is null) RepairScrollGrid(panel);
            else FitAroundHero(panel, hero);
            var scroll = hero is null
                ? kind.Find(panel, "ListScroll")?.Get<ScrollView>()
                : ResolveOuterPanelScroll(panel);
            if (scroll?.Content is { } content) Layout.Rebuild(content);
            if (scrollToTop && scroll is { Vertical: true }) scroll.VerticalPosition = 1;
            if (hero is not null) EnsureModePanelFooterCtas(panel);
        }
        finally
        {
            applying = false;
        }
    }

    public void EnsureScrollGridVisible(Node? panel, bool scrollToTop)
    {
        if (IsFunctional(panel)) Apply(panel, scrollToTop);
        else if (!IsBaked && HasScrollGrid(panel)) RepairScrollGrid(panel!);
    }

    internal void AddDriver(Node panel)
    {
        if (!IsBaked && HasScrollGrid(panel)) panel.GetOrAdd<CupPanelLayoutDriver>().Kind = kind;
    }

    /// <summary>The first layout of a panel, which also makes its lists scroll.</summary>
    internal void Prepare(Node panel)
    {
        panel.MaybeChild("SheetCard")?.Box.Stretch();
        Apply(panel, scrollToTop: true);
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelScrollRectEnsureUtility.EnsureNamedVerticalScrolls(panel, [kind["InfoBodyScroll"], "BodyScroll"]);
    }

    static void Stack(Node? node)
    {
        if (node?.Get<ColumnGroup>() is not { } column) return;
        (column.Enabled, column.ControlWidth, column.ControlHeight) = (true, true, true);
        (column.ExpandWidth, column.ExpandHeight) = (true, false);
    }

    static void Grow(Node? node, float least)
    {
        if (node?.GetOrAdd<LayoutHint>() is { } hint) (hint.FlexibleHeight, hint.MinHeight) = (1, least);
    }

    void FitAroundHero(Node panel, Node hero)
    {
        LayoutChromeAndScrollViewport(panel, kind.Panel + "Chrome", kind.Panel + "Header", PadTop, PadBottom, PadX,
            ChromeScrollGap);
        EnsurePanelHeaderButtons(panel, kind.Panel);
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyUnderRoot(panel);
        LudoMivelAAAModeHeroSideIconUtility.EnsureUnderRoot(panel);
        EnsureScrollRectConfigured(ResolveOuterPanelScroll(panel));
        NormalizeContentStackChildren(panel);
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyRoundHeroCard(hero, 31, PanelHeroKind.Mode);
        hero.MaybeChild("BigSymbol")?.Loose();
        hero.MaybeChild(kind["HeroActions"])?.High(Scaled(42)).Wide(Scaled(232), flexible: 0);
        FixLayoutGroupTextLeaves(hero.MaybeChild("CupEndsBadge")?.Wide(Scaled(132), Scaled(120), 0), Scaled(36));
        hero.MaybeChild("CupTitleText")?.Get<Label>()?.Wrap = true;
        hero.MaybeChild("CupSubtitleText")?.Wide(Scaled(210), flexible: 0).Get<Label>()?.Wrap = true;
        foreach (var column in kind.Find(panel, "ThreeCol")?.Children.ToArray() ?? [])
        {
            column.GetOrAdd<LayoutHint>().FlexibleWidth = 1;
            if (kind == CupKind.LocalCup) FixLayoutGroupTextLeaves(column, Scaled(20));
        }
        StretchPrimaryButtonLabel(kind.Find(panel, "MainButton")?.Box);
    }

    void RepairScrollGrid(Node panel)
    {
        if (ResolveOuterPanelScroll(panel) is { Content: { } content } outer) StandStill(outer, content);
        if (kind.Find(panel, "ListScroll")?.Get<ScrollView>() is { Content: { } rows } list)
        {
            Grow(list.Node, 160);
            (list.Horizontal, list.Vertical, list.Movement, list.Sensitivity) =
                (false, true, ScrollMovement.Elastic, 28);
            Stack(rows.Node);
            LudoMivelScrollRectEnsureUtility.EnsureExpandingContent(rows);
            LudoMivelScrollViewportRaycastUtility.EnsureScrollDragReceivers(list);
        }
        FixJoinCard(kind.Find(panel, "JoinCard"));
        if (kind.Find(panel, "ScrollGrid") is not { } grid) return;
        Stack(grid);
        grid.Active = true;
        if (grid.Get<FitContent>() is { } fit) (fit.Enabled, fit.Height) = (true, Fit.Preferred);
        foreach (var child in grid.Children) (child.Active, child.Box.Scale) = (true, Vector2.One);
        kind.Find(grid, "StateChipRow")?.FixedHeight(62);
        Stack(kind.Find(grid, "SummaryCard"));
        kind.Find(grid, "SummaryCard")?.MaybeChild("SummaryHead")?.MaybeChild("Copy")?.Wide(least: 120, flexible: 1);
    }

    // Only the list inside the main card scrolls; the card takes the height that the head leaves.
    void StandStill(ScrollView outer, Box content)
    {
        (outer.Horizontal, outer.Vertical, outer.Movement) = (false, false, ScrollMovement.Clamped);
        content.Node.Get<FitContent>()?.Height = Fit.Off;
        content.Pivot = Anchor.Middle;
        Stack(content.Stretch().Node);
        foreach (var block in content.Node.Children)
        {
            block.GetOrAdd<LayoutHint>().FlexibleHeight = 0;
            if (block.Name == kind.Panel + "Head") block.FixedHeight(headHeight);
            if (block.Name != kind["MainCard"]) continue;
            Grow(block, 320);
            Stack(block);
            block.MaybeChild(kind["MainButton"])?.GetOrAdd<LayoutHint>().FlexibleHeight = 0;
        }
    }

    static void FixJoinCard(Node? card)
    {
        if (card?.Get<LayoutHint>() is { } hint) (hint.Ignore, hint.FlexibleWidth) = (false, 1);
        card?.Get<RowGroup>()?.Enabled = true;
        if (card?.MaybeChild("Inner") is not { } inner) return;
        inner.Get<FitContent>()?.Enabled = false;
        inner.Box.Stretch();
        if (inner.Get<RowGroup>() is { } row) (row.Enabled, row.ExpandWidth, row.ExpandHeight) = (true, false, true);
    }
}
