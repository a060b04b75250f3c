/*
 * Puts the current entries on the cards that the grid already has, first entry on first card, and
 * remembers which card holds which entry. Show rebuilds that record on each redraw; TemplateOf
 * reads it when a card is tapped, and Lock uses it to reach the dealt cards.
 */
using static LudoMivel.Game.LudoMivelAAAClassicPanelVisualUtility;
using static LudoMivel.Game.LudoMivelCurrencyFormatter;

namespace LudoMivel.Game;

/// <summary>Deals the entries of the current sub-mode onto the cards of its grid. No card is ever made.</summary>
sealed class ClassicSlots(LudoMivelAAAClassicPanelController panel, ClassicEntries entries)
{
    const string Prefix = "ClassicEntry_";

    readonly Dictionary<Button, MatchTemplateEntry> entryTemplates = [];
    /// <summary>
    /// Survives redraws, so that each card is wired only once.
    /// </summary>
    readonly HashSet<Button> wiredEntryButtons = [];

    public static string NameOf(MatchTemplateEntry template) =>
        Prefix + LudoMivelAAAEntryFeeAmountResolver.ToWire(LudoMivelAAAEntryFeeAmountResolver.Resolve(template));

    public MatchTemplateEntry? TemplateOf(Button slot) => entryTemplates.GetValueOrDefault(slot);

    public void Show(Node? grid)
    {
        // Cleared even when there is no grid, so that no card keeps an entry from an earlier deal.
        entryTemplates.Clear();
        if (grid == null) return;
        grid.Active = entries.Current.Count > 0;
        var cards = CardsOf(grid);
        Button? selected = null;
        // In their order, whatever the cards were called: so no two entries share one, and the fees rise.
        foreach (var (card, template) in cards.Zip(entries.Current))
        {
            Fill(grid, card, template);
            // Only the first match is marked, should two entries be equal.
            if (selected is null && template.Equals(entries.Selected)) selected = card;
        }
        foreach (var card in cards) card.Node.Active = entryTemplates.ContainsKey(card);
        // The pairing ends with the shorter list, so entries beyond the last card are not shown.
        if (entries.Current.Count > cards.Count) Log.Warning($"[ClassicPanel] No entry slot at index {cards.Count}.");
        RefreshEntryGridLayout(panel.Node);
        if (panel.BakedClassicSceneMode) StyleAuthoredEntryCardsForMode(grid, entries.IsDuel, selected);
        else StyleAllEntryCardsForMode(panel.Node, entries.IsDuel, selected);
    }

    public void Lock(bool isLocked)
    {
        foreach (var slot in entryTemplates.Keys) slot.Interactable = !isLocked;
    }

    /// <summary>A full grid is named by place, so that the names rise with the fees in every currency.</summary>
    string? TierOf(MatchTemplateEntry template, int place)
    {
        // A fee that matches no slot gives null, which Fill turns into "ENTRY".
        var slots = ClassicPanelLook.Look.Slots;
        return entries.Current.Count == slots.Length
            ? slots[place].Tier
            : Array.Find(slots, slot => slot.Fee == template.EntryFee).Tier;
    }

    void Fill(Node grid, Button card, MatchTemplateEntry template)
    {
        // Has to come before the tier is written, because the place is taken from the count: the
        // first card gives 1 - 1 = 0.
        entryTemplates[card] = template;
        card.Node.Name = NameOf(template);
        NormalizeEntryButtonFromClassicEntry100(grid, card.Node);
        Write(card, "Tier", TierOf(template, entryTemplates.Count - 1) ?? "ENTRY");
        Write(card, "Amount", FormatCash(LudoMivelAAAEntryFeeAmountResolver.Resolve(template)));
        var prizes = ClassicPrizes.Of(template, entries);
        Write(card, "Local", template.Subtitle.Or($"{prizes.Texts.Pool.Or(FormatCash(prizes.Pool))} prize"));
        if (!wiredEntryButtons.Add(card)) return;
        ClassicButtons.PrepareForInput(card);
        // Clears whatever was attached to the card before. The new handler passes the card and not
        // the entry, so it stays right when the card is dealt another entry.
        card.Clicked.RemoveAll();
        card.Clicked.Add(() => panel.SelectEntry(card));
    }

    static void Write(Button card, string part, string text) =>
        card.Node.FindBelow("ClassicEntry" + part)?.Get<Label>()?.Text = text;
}
