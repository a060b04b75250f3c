using static LudoMivel.Game.LudoMivelAAAElitePanelVisualUtility;
using static LudoMivel.Game.LudoMivelCurrencyFormatter;

namespace LudoMivel.Game;

/// <summary>Writes the player's choice onto the objects of the Elite panel; a missing object is skipped.</summary>
sealed class ElitePanelView(Node panel, Action<MatchTemplateEntry> select)
{
    const string SlotPrefix = "EliteEntry_";

    Node? hero, grid;

    /// <summary>In its own scene the hero's words and the number of slots are as they were built.</summary>
    public bool IsBaked { get; set; }

    public ScrollView? Scroll => Named("Scroll")?.Get<ScrollView>();

    /// <summary>Each lies over an action button, while a short balance has switched that off.</summary>
    public List<Button> AddFundsButtons => field ??=
        panel.AllBelow<Button>(inactive: true).FindAll(button => button.Node.Name == "EliteAddFundsButton");

    public Button? ButtonOf(string part) => Named(part)?.Get<Button>();

    public string? TextOf(string part) => LabelOf(part)?.Text;

    public void SetStatus(string? text)
    {
        if (LabelOf("StatusText") is { } status) (status.Text, status.Node.Active) = (text ?? "", !text.IsBlank());
    }

    public void Show(EliteChoice choice, EliteStanding standing)
    {
        ShowMode(choice);
        ShowTiers(choice, standing.IsBusy);
        ApplyEntryAvailabilityVisualState(Named("EntryCard"), grid, Named("FxLock"), LabelOf("EntryTitle"),
            LabelOf("EntryNote"), choice.Tiers.Count > 0, standing.IsLoading);
        if (choice.Amount > 0) ShowOffer(choice, standing);
        else ShowNoOffer(standing);

        ButtonOf("FixedActionButton")?.Interactable =
            choice.Amount > 0 && standing is { IsSignedIn: true, IsLoading: false, IsShort: false, IsBusy: false, Waits: null };
        foreach (var button in AddFundsButtons) button.Node.Active = standing is { IsShort: true, IsBusy: false };
        foreach (var mode in Enum.GetValues<EliteMode>()) ButtonOf($"{mode}Switch")?.Interactable = !standing.IsBusy;
    }

    void ShowMode(EliteChoice choice)
    {
        (hero, grid) = (OnlyOf(choice.Mode, "ModeHero"), OnlyOf(choice.Mode, "EntryGrid"));
        var visual = OnlyOf(choice.Mode, "CtaModeVisual");
        foreach (var mode in Enum.GetValues<EliteMode>())
            Named($"{mode}Switch")?.MaybeBelow("EliteSwitchActiveFill")?.Active = mode == choice.Mode;
        var hasOwnParts = visual != null || hero?.Name == $"Elite{choice.Mode}ModeHero"
            || grid?.Name == $"Elite{choice.Mode}EntryGrid";
        if (!IsBaked || !hasOwnParts) ApplyModeVisualStateOnly(panel, choice.IsDuel);
        if (IsBaked) return;

        var look = LudoMivelAAAElitePurpleHtmlParity.ModeOf(choice.IsDuel);
        var title = Named("HeroMainRow") != null ? FormatHeroTitleRichText(choice.IsDuel) : $"Elite\n{choice.Mode}";
        Write(("HeroTitle", title),
            ("HeroSubtitle", look.Subtitle), ("HeroMetaOne", look.Players), ("HeroMetaTwo", look.Minutes),
            ("HeroMetaThree", $"{MatchClocks.Turn} Sec"), ("HeroSymbol", "VIP"), ("HeroBadge", "ELITE MODE"));
    }

    /// <summary>Shows the sub-mode's own part, else the shared one, and hides the others.</summary>
    Node? OnlyOf(EliteMode mode, string part)
    {
        var shown = Named($"{mode}{part}") ?? Named(part);
        foreach (var owner in (string[])["Duel", "Arena", ""])
            if (Named(owner + part) is { } node) node.Active = node == shown;
        return shown;
    }

    // Each tier takes the slot at its own place, so that no two can share one.
    void ShowTiers(EliteChoice choice, bool isBusy)
    {
        if (grid == null) return;
        var slots = grid.AllBelow<Button>(inactive: true)
            .FindAll(slot => slot.Node.Name.StartsWith(SlotPrefix, StringComparison.Ordinal));
        while (!IsBaked && slots.Count < choice.Tiers.Count)
            slots.Add(new EntryPanelChoice(LudoMivelAAAElitePurpleHtmlParity.Look)
                .Slot(grid, $"Slot{slots.Count}", "", choice.IsDuel).Get<Button>()!);
        if (slots.Count < choice.Tiers.Count) Log.Warning($"[ElitePanel] No entry slot at index {slots.Count}.");

        foreach (var (index, slot) in slots.Index())
        {
            slot.Node.Active = index < choice.Tiers.Count;
            if (!slot.Node.Active) continue;
            var tier = choice.Tiers[index];
            Fill(slot.Node, tier, LudoMivelAAAElitePurpleHtmlParity.TierName(index));
            slot.Clicked.RemoveAll();
            slot.Clicked.Add(() => select(tier));
            slot.Interactable = !isBusy;
            StyleEntryButton(slot, tier == choice.Selected, choice.IsDuel);
        }
    }

    static void Fill(Node slot, MatchTemplateEntry tier, string name)
    {
        var amount = LudoMivelAAAEntryFeeAmountResolver.Resolve(tier);
        var isConverted = TryGetIntlDisplayContext(out _, out _, out var rate) && rate != 1;
        slot.Name = SlotPrefix + LudoMivelAAAEntryFeeAmountResolver.ToWire(amount);
        slot.MaybeBelow("EliteEntryTier")?.Get<Label>()?.Text = name;
        slot.MaybeBelow("EliteEntryAmount")?.Get<Label>()?.Text = FormatLocalCash(amount);
        slot.MaybeBelow("EliteEntryLocal")?.Get<Label>()?.Text = isConverted ? "Local equivalent" : "";
    }

    void ShowOffer(EliteChoice choice, EliteStanding standing)
    {
        LudoMivelAAAEliteExactPrizeCache.TryGet(LudoMivelAAAEliteEntryTierLoader.ResolveEliteTierId(choice.Selected),
            out var pool, out var first, out var second, out var currency);
        var entry = $"Entry {FormatLocalCash(choice.Amount)}";
        var (action, detail) = !standing.IsSignedIn ? ("Sign in to continue", " ")
            : standing.Waits is { } wait ? (wait, entry)
            : standing.IsShort ? ("Insufficient Balance", $"{entry} · Add funds to continue")
            : ($"Find Elite {choice.Mode}", first > 0 ? $"{entry} · Win {Prize(first)}" : entry);
        Write(("PrizeValueOne", Prize(pool)), ("PrizeValueTwo", Prize(first)),
            ("PrizeValueThree", Prize(choice.IsDuel ? 0 : second)), ("FixedActionText", action),
            ("FixedActionSubText", detail), ("EntryNote", LudoMivelAAAElitePurpleHtmlParity.Look.Note));

        string Prize(decimal amount) =>
            amount > 0 ? LudoMivelExactMoney.FormatLocal(amount, currency, null) : "—";
    }

    void ShowNoOffer(EliteStanding standing)
    {
        var (action, note) = standing.IsLoading ? ("Loading", "Loading Elite entry fees...")
            : standing.IsSignedIn ? ("Unavailable", "No Elite entry fees are available right now.")
            : ("Sign in to continue", LudoMivelAAAEliteEntryTierLoader.SignInFirst);
        Write(("PrizeValueOne", "-"), ("PrizeValueTwo", "-"), ("PrizeValueThree", standing.IsLoading ? action : "-"),
            ("FixedActionText", action), ("FixedActionSubText", " "), ("EntryNote", note));
    }

    void Write(params ReadOnlySpan<(string Part, string Text)> texts)
    {
        foreach (var (part, text) in texts) LabelOf(part)?.Text = text;
        // Without a second line the action stands in the middle.
        if (LabelOf("FixedActionSubText") is { } detail) detail.Node.Active = !detail.Text.IsBlank();
    }

    Label? LabelOf(string part) => (hero.OrNull()?.MaybeBelow(NameOf(part)) ?? Named(part))?.Get<Label>();

    Node? Named(string part) => panel.MaybeBelow(NameOf(part));

    static string NameOf(string part) => "Elite" + part;
}
