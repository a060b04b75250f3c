/*
 * Puts a list of views on screen and remembers which node shows which id. Render empties both
 * dictionaries, drops duplicates, then fills authored slots in the functional layout or copies
 * template rows otherwise. Purchase state is drawn last, over the cards just registered, and can
 * be redrawn alone later.
 */
namespace LudoMivel.Game;

/// <summary>One list of the shop, whose authored slots are filled in order.</summary>
abstract partial class ShopRows<TView>(LudoMivelAAAMivelShopPanelBackendBinder binder, ShopSection section)
{
    /// <summary>
    /// The nodes may be destroyed while still listed here, so readers check for null.
    /// </summary>
    readonly Dictionary<string, Node> cards = [];

    /// <summary>What is on show, by id. What found no slot cannot be chosen.</summary>
    public OrderedDictionary<string, TView> Views { get; } = [];

    protected LudoMivelAAAMivelShopPanelBackendBinder Binder => binder;

    ShopChrome Chrome => binder.Chrome;

    public Node? CardOf(string id) => cards.GetValueOrDefault(id).OrNull();

    public void Render(TView[] views, Func<TView, string> idOf)
    {
        Views.Clear();
        cards.Clear();
        if (Chrome.Named(Chrome.IsFunctional ? section.SlotList : section.Grid) is not { } list) return;
        // The id keys both dictionaries, so of two views with one id the first is kept.
        views = [.. views.DistinctBy(idOf)];
        Chrome.ShowEmpty(section, views is [] ? section.Nothing : null);
        if (Chrome.IsFunctional) BindSlots(list, views, idOf);
        else CopyRows(list, views, idOf);
        ShowPurchaseState();
    }

    public void ShowPurchaseState()
    {
        foreach (var (id, card) in cards)
            if (card != null) ShowPurchaseState(card, id);
    }

    protected abstract void FillSlot(Node slot, TView view, int index);

    protected abstract void ShowPurchaseState(Node card, string id);

    protected static void Write(Node row, params (string Path, string Text)[] texts)
    {
        foreach (var (path, text) in texts) ShopChrome.SetText(row.MaybeAt(path), text);
    }

    void BindSlots(Node list, TView[] views, Func<TView, string> idOf)
    {
        var (slots, isFresh) = (section.RowsIn(list), binder.IsFreshAuthoredRuntime);
        if (isFresh && slots is [var first, ..])
        {
            // With 3 slots and 5 views the clones are named Slot3 and Slot4 after the prefix, by
            // which RowsIn then finds them.
            for (var place = slots.Length; place < views.Length; place++)
                first.Clone(list).Name = $"{section.Prefix}Slot{place}";
            slots = section.RowsIn(list);
        }
        if (!isFresh) ShopChrome.EnsureContentAncestorsActive(list);
        if (views.Length > slots.Length)
            Log.Warning($"[MivelShop] {views.Length - slots.Length} omitted: too few slots under {list.Name}.");
        if (slots is [])
        {
            Chrome.ShowEmpty(section, $"MivelShop {section.Kind.Word()} slots are missing.");
            return;
        }
        // Surplus slots are hidden. Surplus views are never registered: with 5 views and 4 slots,
        // the fifth is logged as omitted and stays out of Views.
        foreach (var (index, slot) in slots.Index())
        {
            slot.Active = index < views.Length;
            if (!slot.Active) continue;
            var id = idOf(views[index]);
            // The new name keeps the prefix, or the next Render would no longer find this slot.
            if (!isFresh) slot.Name = section.Prefix + id;
            FillSlot(cards[id] = slot, Views[id] = views[index], index);
        }
        Chrome.ClampFreshAuthoredScrollOffset();
        if (!isFresh) LayOutOlderSlots();
    }
}
