/*
 * Turns the state of the panel and its entries into what is on screen, and button taps into calls
 * on the panel. Wire connects the buttons and may be called again until the needed ones are found.
 * Show redraws the tabs, hero, prizes and cards, and ShowAction then sets the action button and
 * the locks. Nodes are looked up by name, so renaming one in the scene cuts it off from this code
 * without an error here. In baked scene mode the code switches authored parts on and off where it
 * would otherwise apply the mode's styling.
 */
using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;

namespace LudoMivel.Game;

/// <summary>The panel's objects, found by name: it wires, fills and switches them, and skips what is missing.</summary>
sealed class ClassicPanelView(LudoMivelAAAClassicPanelController panel, ClassicEntries entries)
{
    static readonly string[] PrizeBoxes = ["One", "Two", "Three"];

    /// <summary>
    /// Holds hits only, so a node that turns up later can still be found; an entry whose node is
    /// gone is looked up anew.
    /// </summary>
    readonly Dictionary<string, Node> found = [];
    bool buttonsWired;

    public ClassicSlots Slots { get; } = new(panel, entries);

    /// <summary>From 1 at the top to 0 at the bottom; a stored 0 means that nothing was stored.</summary>
    public float ScrollPosition
    {
        // Without a scroll view the position reads as the top.
        get => Part<ScrollView>("ClassicScroll")?.VerticalPosition ?? 1;
        set
        {
            // So 0 and 1.4 both become 1, while 0.3 stays 0.3.
            var target = value > 0 ? Math.Min(value, 1) : 1;
            if (Math.Abs(target - ScrollPosition) > 0.001f)
                Part<ScrollView>("ClassicScroll")?.VerticalPosition = target;
        }
    }

    public void Wire()
    {
        if (buttonsWired) return;
        // The single & matters: with && the first missing button would keep the ones after it from
        // being wired. These four must all be present before wiring counts as done; the three
        // below may be missing.
        buttonsWired = Wire("ClassicDuelSwitch", panel.SetDuelMode) & Wire("ClassicArenaSwitch", panel.SetArenaMode)
            & Wire("ClassicPanelBackButton", panel.ClosePanel)
            & Wire("ClassicFixedActionButton", panel.BeginClassicMatch);
        Wire("ClassicPanelHistoryButton", panel.OpenClassicHistory);
        Wire("ClassicEntryRulesLink", panel.OpenClassicRulesSummary, isTextOnly: true);
        Wire("ClassicAddFundsButton", panel.AddFunds);
        ClassicButtons.RefreshClassicButtonFx(panel.Node);
    }

    public void Show()
    {
        ShowMode(ClassicModeLook.Duel);
        ShowMode(ClassicModeLook.Arena);
        if (!panel.BakedClassicSceneMode) ApplyModeVisualStateOnly(panel.Node, entries.IsDuel);
        // Without a hero the whole panel is searched for the hero's texts and prizes.
        ShowHero(ShowOnlyCurrent("ModeHero") ?? panel.Node);
        Slots.Show(ShowOnlyCurrent("EntryGrid"));
        Write("ClassicEntryTitle",
            panel.IsAwaitingEntries ? LudoMivelAAAClassicPanelController.LoadingFees : "Choose entry fee");
        Optional("ClassicSelectedEntrySummary")?.Get<Label>()?.Text = "";
    }

    public void ShowAction(ClassicAction action, bool isLocked)
    {
        var subText = Part<Label>("ClassicFixedActionSubText");
        subText?.Text = action.SubLabel.Or(" ");
        // Without a second line the label stands in the middle.
        subText?.Node.Active = action.SubLabel != "";
        // Without a label for the second line, both go into one text with a break between them;
        // Trim removes the break when there is no second line.
        Write("ClassicFixedActionText", subText != null ? action.Label : $"{action.Label}\n{action.SubLabel}".Trim());
        if (!panel.BakedClassicSceneMode) ApplyPrimaryCtaChrome(panel.Node, entries.IsDuel);
        Part<Button>("ClassicFixedActionButton")?.Interactable = action.IsEnabled;
        // Records compare by value, and no other action carries this label, so the button for
        // adding funds shows only when the balance falls short.
        Optional("ClassicAddFundsButton")?.Active = action == ClassicAction.Short;
        Part<Button>("ClassicDuelSwitch")?.Interactable = !isLocked;
        Part<Button>("ClassicArenaSwitch")?.Interactable = !isLocked;
        Slots.Lock(isLocked);
    }

    public void Write(string name, string text) => Part<Label>(name)?.Text = text;

    bool Wire(string name, Action handler, bool isTextOnly = false)
    {
        if (Part<Button>(name) is not { } button) return false;
        ClassicButtons.PrepareForInput(button, isTextOnly);
        // Wire can run several times before all needed buttons exist, and one tap must still call
        // the handler once.
        button.Clicked.AddOnce(handler);
        return true;
    }

    void ShowMode(ClassicModeLook mode)
    {
        var isCurrent = mode.IsDuel == entries.IsDuel;
        var tab = Optional(mode.SwitchName);
        // Outside the baked scene, ApplyModeVisualStateOnly is called from Show for this purpose.
        if (panel.BakedClassicSceneMode)
        {
            tab?.MaybeBelow("ClassicSwitchActiveFill")?.Active = isCurrent;
            Optional($"Classic{mode.Name}CtaModeVisual")?.Active = isCurrent;
        }
        tab?.Get<LudoMivelAAAClassicModeSwitchState>()?.SetSelectedFromController(isCurrent);
    }

    /// <summary>Each sub-mode has a hero and a grid of its own, or both share one.</summary>
    Node? ShowOnlyCurrent(string part)
    {
        // For Duel and "EntryGrid" this tries "ClassicDuelEntryGrid", then the shared
        // "ClassicEntryGrid". The loop then leaves only the one found active; if neither exists,
        // the other mode's node is still hidden.
        var current = Optional($"Classic{entries.ModeName}{part}") ?? Optional("Classic" + part);
        foreach (var owner in (string[])["Duel", "Arena", ""])
            if (Optional($"Classic{owner}{part}") is { } node) node.Active = node == current;
        return current;
    }

    void ShowHero(Node hero)
    {
        hero.FindBelow("ClassicHeroCountryText")?.Get<Label>()?.Text = MarketName(LudoMivelSession.CountryCode);
        if (hero.Name == "ClassicModeHero") ShowSharedHero(hero, ClassicModeLook.Of(entries.IsDuel));
        PanelTools.Recolor(Prize("One"), ResolvePrimaryPrizeColor(entries.IsDuel));
        // While fees are awaited, the prize boxes keep what they show.
        if (panel.IsAwaitingEntries) return;
        // The boxes are pool, first and second prize. A Duel has no second prize and shows a
        // formatted zero; without a choice all three show a dash.
        string[] values = entries.Selected is { } selected && ClassicPrizes.Of(selected, entries).Texts is var prizes
            ?
            [
                prizes.Pool, prizes.First,
                entries.IsDuel ? LudoMivelCurrencyFormatter.FormatCash(0) : prizes.Second,
            ]
            : ["-", "-", "-"];
        foreach (var (box, value) in PrizeBoxes.Zip(values))
            Prize(box)?.Get<Label>()?.Text = value.Or("—");

        // A hero that both sub-modes share has them in a card below it.
        Node? Prize(string box) =>
            hero.MaybeBelow("ClassicPrizeValue" + box) ?? panel.Node.FindBelow("ClassicPrizeValue" + box);
    }

    static void ShowSharedHero(Node hero, ClassicModeLook mode)
    {
        PanelTools.Recolor(hero, mode.Hero);
        PanelTools.Recolor(hero.MaybeBelow("ClassicHeroSymbol"), mode.Accent);
        foreach (var (part, text) in (ReadOnlySpan<(string, string)>)
            [("Title", mode.Title), ("Subtitle", mode.Subtitle), ("Symbol", mode.IsDuel ? "2P" : "4P"),
                ("MetaOne", mode.Players), ("MetaTwo", mode.Minutes)])
            hero.MaybeBelow("ClassicHero" + part)?.Get<Label>()?.Text = text;
    }

    static string MarketName(string code) => code switch
    {
        "INTL" => "Global",
        "GM" => "The Gambia",
        _ => Countries.NameOf(code),
    };

    T? Part<T>(string name) where T : Component => (Optional(name) ?? panel.Node.FindBelow(name))?.Get<T>();

    Node? Optional(string name)
    {
        if (found.TryGetValue(name, out var known) && known != null) return known;
        return panel.Node.MaybeBelow(name) is { } node ? found[name] = node : null;
    }
}
