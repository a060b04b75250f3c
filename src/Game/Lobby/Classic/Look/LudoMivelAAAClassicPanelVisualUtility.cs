using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>What Classic's controller asks of its look. In the running app it changes colours, never layout.</summary>
public static class LudoMivelAAAClassicPanelVisualUtility
{
    static readonly PerRun<ClassicVisualRuntimeMode> Mode = new(() => ClassicVisualRuntimeMode.LegacyPanel);

    static readonly PerRun<bool> LayoutPolish = new(() => false);

    public static ClassicVisualRuntimeMode RuntimeMode { get => Mode.Value; set => Mode.Value = value; }

    public static bool LayoutMutationRolledBack => App.IsRunning;

    /// <summary>Lets the cards of a panel with one shared grid be restyled while the app runs.</summary>
    public static bool ApplyRuntimeLayoutPolish { get => LayoutPolish.Value; set => LayoutPolish.Value = value; }

    public static bool RespectAuthoredLayoutAtRuntime => App.IsRunning && !ApplyRuntimeLayoutPolish;

    /// <summary>Keeps the kit's generic repair off the panel when it opens in home.</summary>
    public static void Join() => PanelHooks.Current.Layouts["ClassicPanel"] =
        new((panel, _) => ApplyClassicHtmlExact(panel));

    /// <summary>Builds the panel, while its scene is being built.</summary>
    public static void ApplyAuthoredStructuralBake(Node? panel)
    {
        if (LayoutMutationRolledBack || panel?.Name != "ClassicPanel") return;
        new EntryPanelFrame(ClassicPanelLook.Look).Build(panel);
        ApplyModeVisualStateOnly(panel, duel: true);
    }

    public static void ApplyClassicHtmlExact(Node? panel)
    {
        if (RuntimeMode != ClassicVisualRuntimeMode.BakedScene) ApplyAuthoredStructuralBake(panel);
    }

    public static void RepairBakedClassicSceneLayout(Node? panel)
    {
        if (!RespectAuthoredLayoutAtRuntime && FindDeep(panel, "Content") is { } content) Layout.Rebuild(content.Box);
    }

    public static void RefreshEntryGridLayout(Node? panel)
    {
        if (LayoutMutationRolledBack || RuntimeMode == ClassicVisualRuntimeMode.BakedScene) return;
        if (FindDeep(panel, "ClassicEntryCard") is { } section)
            new EntryPanelChoice(ClassicPanelLook.Look).PolishEntrySection(section);
    }

    /// <summary>All cards are built alike, so only the check mark can differ.</summary>
    public static void NormalizeEntryButtonFromClassicEntry100(Node? grid, Node? card)
    {
        if (grid != null) SanitizeEntryCheckMarkText(card);
    }

    public static Color ResolvePrimaryPrizeColor(bool duel) => ClassicModeLook.Of(duel).Prize;

    /// <summary>Colours the tabs and the action button; each sub-mode has a hero of its own.</summary>
    public static void ApplyModeVisualStateOnly(Node? panel, bool duel)
    {
        StyleSwitch(panel, ClassicModeLook.Duel, active: duel);
        StyleSwitch(panel, ClassicModeLook.Arena, active: !duel);
        ApplyPrimaryCtaChrome(panel, duel);
    }

    public static void ApplyPrimaryCtaChrome(Node? panel, bool duel = true)
    {
        if (FindDeep(panel, "ClassicFixedActionButton") is not { } action) return;
        var mode = ClassicModeLook.Of(duel);
        ApplyStaticButtonState(action.Get<Button>(), mode.Action, mode.Ink);
        if (action.Get<Outline>() is { } edge) edge.Color = mode.Accent.WithAlpha(duel ? 0.22f : 0.28f);
        Recolor(action.MaybeBelow("ClassicFixedActionSubText"), mode.Ink.WithAlpha(duel ? 0.58f : 0.62f));
        Recolor(action.MaybeBelow("ClassicCtaIconGlyph"), mode.Ink);
    }

    public static void StyleAuthoredEntryCardsForMode(Node? grid, bool duel, Button? selected)
    {
        foreach (var card in CardsOf(grid))
            ClassicEntryCards.StyleAuthoredEntryCardState(card, card == selected, duel);
    }

    /// <summary>For a panel with one shared grid.</summary>
    public static void StyleAllEntryCardsForMode(Node? panel, bool duel, Button? selected)
    {
        foreach (var card in CardsOf(FindDeep(panel, "ClassicEntryGrid")))
            ClassicEntryCards.StyleEntryButton(card, card == selected, duel);
    }

    public static void PolishFloatingButtonNear(Node? near) => EntryFloatingButton.Polish(
        near, "ClassicFloatingButton", "ClassicFloatPulseRing", ClassicPalette.Gold, ClassicPalette.DarkInk);

    public static void SanitizeEntryCheckMarkText(Node? card)
    {
        if (card?.MaybeChild("ClassicEntryCheck")?.GetBelow<Label>(inactive: true) is { } mark) mark.Text = "OK";
    }

    internal static List<Button> CardsOf(Node? grid) => grid == null ? [] : grid.AllBelow<Button>(inactive: true)
        .FindAll(button => button.Node.Name.StartsWith("ClassicEntry_", StringComparison.Ordinal));

    static void RefreshSwitchInteractiveFx(Node tab)
    {
        var motion = tab.Get<LudoMivelAAAClassicButtonMotionFX>();
        motion?.RefreshBaseMotion();
        motion?.RehookClick();
    }

    static void StyleSwitch(Node? panel, ClassicModeLook mode, bool active)
    {
        if (FindDeep(panel, mode.SwitchName) is not { } tab) return;
        if (tab.Get<LudoMivelClassicControl3D>() is { } depth)
        {
            depth.SetSelected(active, mode.IsDuel);
            return;
        }
        var (fill, ink) = active ? (mode.Tab, mode.Ink) : (EntryPanelLook.SwitchShell, White(0.45f));
        SetButtonFill(tab.Get<Button>(), fill, ink, "ClassicEntryAmount");
        EnsureSwitchClickable(tab);
        RefreshSwitchInteractiveFx(tab);

        // After the motion, which puts back the colours it first saw.
        EnsureSwitchActiveFill(tab, "ClassicSwitchActiveFill", active, mode.Tab);
        if (tab.Get<Outline>() is { } edge) (edge.Enabled, edge.Color) = (active, mode.Accent.WithAlpha(0.55f));
    }
}
