using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

// A hero in the shared frame, or a head over a list; shown in "Legacy.Cup.*".
public sealed partial class CupPanelLayout
{
    bool applying;

    public CupScrollStructure Structure { get; } = new(kind, headHeight);

    public static void Join()
    {
        var layouts = PanelHooks.Current.Layouts;
        layouts[CupKind.LocalCup.Panel] = new(LudoMivelAAARideroVarPanelLayoutUtility.ApplyRideroVarLayout)
        {
            When = LudoMivelAAARideroVarPanelLayoutUtility.HasFunctionalRideroVarLayout,
        };
        layouts[CupKind.GlobalCombat.Panel] = new(LudoMivelAAAGlobalCombatPanelLayoutUtility.ApplyGlobalCombatLayout)
        {
            When = LudoMivelAAAGlobalCombatPanelLayoutUtility.HasFunctionalGlobalCombatLayout,
        };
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
            if (kind.Find(panel, "ModeHero") is { } hero) FitAroundHero(panel, hero, scrollToTop);
            else
            {
                RepairScrollGrid(panel);
                Structure.RepairListScroll(panel, scrollToTop);
            }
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

    public void RepairScrollStructure(Node? panel)
    {
        if (panel == null || (kind == CupKind.LocalCup ? LeavesAlone(panel) : IsBaked)) return;
        if (Structure.Configure(panel)) panel.Get<CupScrollLayout>()?.Applied = false;
    }

    internal bool LeavesAlone(Node panel) => IsBaked || panel.Get<CupPanelController>() is { BakedSceneMode: true };

    internal void AddDriver(Node panel)
    {
        if (IsBaked || !HasScrollGrid(panel)) return;
        if (kind == CupKind.LocalCup) panel.GetOrAdd<LudoMivelAAARideroVarPanelLayoutDriver>();
        else panel.GetOrAdd<LudoMivelAAAGlobalCombatPanelLayoutDriver>();
    }

    /// <summary>The first layout of a panel, which also makes its lists scroll.</summary>
    internal void Prepare(Node panel)
    {
        panel.MaybeChild("SheetCard")?.Box.Stretch();
        Apply(panel, scrollToTop: true);
        // A panel without a list of its own must keep its outer scroll.
        if (kind == CupKind.GlobalCombat && HasScrollGrid(panel)) LudoMivelAAAGlobalCombatPanelLayout.Apply(panel);
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        LudoMivelScrollRectEnsureUtility.EnsureNamedVerticalScrolls(panel, [kind["InfoBodyScroll"], "BodyScroll"]);
    }

    static void LetWrap(Node? node)
    {
        if (node?.Get<Label>() is { } text) (text.Wrap, text.Overflow) = (true, TextOverflow.Free);
    }

    void FitAroundHero(Node panel, Node hero, bool scrollToTop)
    {
        LayoutChromeAndScrollViewport(panel, kind.Panel + "Chrome", kind.Panel + "Header", PadTop, PadBottom, PadX,
            ChromeScrollGap);
        EnsurePanelHeaderButtons(panel, kind.Panel);
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyUnderRoot(panel);
        LudoMivelAAAModeHeroSideIconUtility.EnsureUnderRoot(panel);
        var scroll = ResolveOuterPanelScroll(panel);
        EnsureScrollRectConfigured(scroll);
        NormalizeContentStackChildren(panel);
        FixFunctionalHierarchy(panel, hero);
        if (scroll?.Content is { } content) Layout.Rebuild(content);
        if (scrollToTop && scroll is { Vertical: true }) scroll.VerticalPosition = 1;
        EnsureModePanelFooterCtas(panel);
    }

    void FixFunctionalHierarchy(Node panel, Node hero)
    {
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyRoundHeroCard(hero, 31, PanelHeroKind.Mode);
        hero.MaybeChild("BigSymbol")?.Loose();
        hero.MaybeChild(kind["HeroActions"])?.High(Scaled(42)).Wide(Scaled(232), flexible: 0);
        StretchPrimaryButtonLabel(kind.Find(panel, "MainButton")?.Box);
        var row = kind.Find(panel, "ThreeCol");
        var columns = row?.Children.ToArray() ?? [];
        foreach (var column in columns) column.GetOrAdd<LayoutHint>().FlexibleWidth = 1;
        if (kind != CupKind.LocalCup) return;

        FixLayoutGroupTextLeaves(hero.MaybeChild("CupEndsBadge")?.Wide(Scaled(132), Scaled(120), 0), Scaled(36));
        LetWrap(hero.MaybeChild("CupTitleText"));
        LetWrap(hero.MaybeChild("CupSubtitleText")?.Wide(Scaled(210), flexible: 0));
        FixLayoutGroupTextLeaves(row, Scaled(24));
        foreach (var column in columns) FixLayoutGroupTextLeaves(column, Scaled(20));
    }

    void RepairScrollGrid(Node panel)
    {
        RepairScrollStructure(panel);
        Structure.FixJoinCard(panel);
        Structure.EnsureScrollGridChildrenVisible(panel);
    }
}
