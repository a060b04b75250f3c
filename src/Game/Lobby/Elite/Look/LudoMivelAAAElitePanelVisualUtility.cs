using static LudoMivel.Game.LudoMivelAAAElitePurpleHtmlParity;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>What Elite's controller asks of its look. In the running app it changes colours, never layout.</summary>
public static class LudoMivelAAAElitePanelVisualUtility
{
    static readonly PerRun<EliteVisualRuntimeMode> Mode = new(() => EliteVisualRuntimeMode.LegacyPanel);
    static readonly PerRun<bool> LayoutPolish = new(() => false);

    public static EliteVisualRuntimeMode RuntimeMode { get => Mode.Value; set => Mode.Value = value; }

    /// <summary>Lets the layout be repaired while the app runs.</summary>
    public static bool ApplyRuntimeLayoutPolish { get => LayoutPolish.Value; set => LayoutPolish.Value = value; }

    public static bool LayoutMutationRolledBack => App.IsRunning;

    public static bool RespectAuthoredLayoutAtRuntime => App.IsRunning && !ApplyRuntimeLayoutPolish;

    static bool IsAuthored => RuntimeMode == EliteVisualRuntimeMode.BakedScene && RespectAuthoredLayoutAtRuntime;

    /// <summary>Keeps the kit's generic repair off the panel when it opens.</summary>
    public static void Join() => PanelHooks.Current.Layouts["ElitePanel"] =
        new((panel, _) => ApplyElitePanelLayout(panel));

    /// <summary>Builds the panel, whatever an earlier Elite scene has left in <see cref="RuntimeMode"/>.</summary>
    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (LayoutMutationRolledBack || panel?.Name != "ElitePanel") return;
        Apply(panel);
        ApplyModeVisualStateOnly(panel, duel: true);
        PolishFloatingButtonNear(panel);
    }

    public static void ApplyElitePanelLayout(Node? panel)
    {
        if (LayoutMutationRolledBack || RuntimeMode == EliteVisualRuntimeMode.BakedScene) return;
        ApplyAuthoredStructuralBake(panel);
        if (panel?.Name == "ElitePanel") panel.GetOrAdd<LudoMivelAAAElitePanelController>();
    }

    public static void EnsureScrollContentLayout(Node? panel)
    {
        if (!LayoutMutationRolledBack) FinalizeContentStackLayout(panel);
    }

    public static void RepairBakedEliteSceneLayout(Node? panel) => RepairRuntimeLayout(panel);

    public static string FormatHeroTitleRichText(bool duel) => ModeOf(duel).Title;

    /// <summary>Colours the tabs, the action button, and the hero of a panel that has only one.</summary>
    public static void ApplyModeVisualStateOnly(Node? panel, bool duel)
    {
        if (FindDeep(panel, "EliteModeHero") is { } hero) ApplyHeroHtmlModeChrome(hero, ModeOf(duel));
        foreach (var mode in Look.Modes) StyleSwitch(FindDeep(panel, mode.SwitchName), mode, mode.IsDuel == duel);
        ApplyPrimaryCtaChrome(panel, duel);
    }

    public static void ApplyPrimaryCtaChrome(Node? panel, bool duel = true)
    {
        if (FindDeep(panel, "EliteFixedActionButton") is not { } action) return;
        var colors = ElitePalette.ActionOf(duel);
        ApplyStaticButtonState(action.Get<Button>(), colors.Normal, colors.Text);
        if (action.Get<Outline>() is { } edge) edge.Color = colors.Normal.WithAlpha(duel ? 0.22f : 0.28f);
        Recolor(action.MaybeBelow("EliteFixedActionSubText"), White(duel ? 0.68f : 0.62f));
        Recolor(action.MaybeBelow("EliteCtaIconGlyph"), colors.Text);
    }

    public static void StyleEntryButton(Button? card, bool selected, bool duel)
    {
        if (card == null) return;
        if (card.Get<EntryColorState>() is { } colors) colors.Configure(selected);
        else ElitePlainCard.Style(card, selected, duel, keepsFill: IsAuthored);
    }

    public static void ApplyEntryAvailabilityVisualState(
        Node? card, Node? grid, Node? lockStrip, Label? title, Label? note, bool hasEntries, bool loading)
    {
        var isShown = hasEntries && (IsAuthored || CountActiveEntryChips(grid) > 0);
        grid.OrNull()?.Active = isShown;
        lockStrip.OrNull()?.Active = false;
        if (IsAuthored) return;
        title.OrNull()?.Text = loading && !isShown ? "Loading elite entry" : hasEntries ? Look.Choose : "Elite entry";
        note.OrNull()?.Node.Active = true;
        CompactEntryCardToOccupancy(card);
    }

    /// <summary>The card is a column as high as the tiers it shows; this only makes it so at once.</summary>
    public static void CompactEntryCardToOccupancy(Node? card)
    {
        if (card != null && !RespectAuthoredLayoutAtRuntime) Layout.Rebuild((card.Parent ?? card).Box);
    }

    public static void PolishFloatingButtonNear(Node? near) => EliteFloatingButton.Polish(near);

    static int CountActiveEntryChips(Node? grid) => grid?.Children.Count(chip =>
        chip.Active && chip.Name.StartsWith("EliteEntry_", StringComparison.Ordinal)) ?? 0;

    static void ApplyHeroHtmlModeChrome(Node hero, EntryModeLook mode)
    {
        Recolor(hero, mode.Hero);
        if (hero.Get<Outline>() is { } edge) edge.Color = mode.HeroEdge;
        Recolor(hero.MaybeBelow("EliteHeroEmblem"), mode.Accent);
        Recolor(hero.MaybeBelow("EliteHeroSymbol"), mode.Accent);
        Recolor(hero.MaybeBelow("EliteHeroBadge"), mode.Badge);
        Recolor(hero.MaybeBelow("EliteHeroBadgePill"), mode.Accent.WithAlpha(0.08f));
    }

    static void StyleSwitch(Node? tab, EntryModeLook mode, bool active)
    {
        if (tab == null) return;
        ApplyStaticButtonState(tab.Get<Button>(), active ? mode.Tab : EntryPanelLook.SwitchShell, Color.White);
        EnsureSwitchClickable(tab);

        // A tab with colours of its own needs neither underlay nor edge, which would cover them.
        var isMarked = active && tab.Get<LudoMivelAAAEliteSwitchFullStateV1>() == null;
        EnsureSwitchActiveFill(tab, "EliteSwitchActiveFill", isMarked, mode.Tab);
        if (tab.Get<Outline>() is { } edge) (edge.Enabled, edge.Color) = (isMarked, mode.Accent.WithAlpha(0.55f));
    }
}
