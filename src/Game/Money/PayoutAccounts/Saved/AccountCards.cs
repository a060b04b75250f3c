/*
 * Writes the saved accounts into the card nodes that already exist, one account per slot in list
 * order. RenderSavedAccountsList finds the slots by name, lets Bind fill the used ones and then
 * sets the text for an empty list. No cards are created, so accounts beyond the number of slots do
 * not appear. Nothing is kept between calls apart from the slots' own names and contents.
 */
namespace LudoMivel.Game;

/// <summary>The accounts page's list. Its cards are authored: the first are filled, the rest hidden.</summary>
sealed class AccountCards(LudoMivelAAAWalletSavedAccountsController owner)
{
    const string Slot = "WalletSavedAccountCard_";

    const string MissingAccountSlotsMessage =
        "Account slots missing — run Tools → LudoMivel → Home System → Ensure Wallet Pending/Account Slots.";

    static readonly Color Gold = new(1, 0.84f, 0), DefaultRim = Color.Hex("#C9A85C"), PlainRim = Color.Hex("#476480");

    public void RenderSavedAccountsList()
    {
        if (owner.Node.MaybeBelow("WalletSavedAccountsList") is not { } list) return;
        var accounts = owner.Saved.All;
        // Bind renames the slots but keeps this prefix, which is how the next rendering finds them
        // again. The array fixes the selection before any name changes.
        var slots = list.Children.Where(child => child.Name.StartsWith(Slot, StringComparison.Ordinal)
            && !child.Name.EndsInAny("EmptyText", "Template")).ToArray();
        if (slots.Length == 0)
            Log.Warning("[WalletAccounts] Hierarchy-only: no authored WalletSavedAccountCard_* slots.");
        // The condition both sets and tests Active: with five slots and three accounts, 0 to 2 are
        // filled, and 3 and 4 are hidden.
        for (var i = 0; i < slots.Length; i++)
            if (slots[i].Active = i < accounts.Count) Bind(slots[i], accounts[i]);

        if (owner.Node.MaybeBelow("WalletSavedAccountsEmptyText") is not { } empty) return;
        // Missing slots also bring up this text, even when accounts exist, since none of them
        // could be shown.
        empty.Active = slots.Length == 0 || accounts.Count == 0;
        empty.Get<Label>()?.Text = slots.Length == 0 ? MissingAccountSlotsMessage : ResolveEmptyAccountsMessage();
    }

    /// <summary>
    /// The first cause that applies wins. The order follows the load: without sign-in or
    /// configuration no request is sent, so a failure is named only after both.
    /// </summary>
    string ResolveEmptyAccountsMessage() =>
        !PayoutWords.IsSignedIn ? "Sign in to add a withdrawal account."
        : !owner.IsConfigReady ? AddButtons.Loading
        : owner.Saved.HasFailed ? SavedAccounts.Unreachable
        : owner.Config.HasOpenMethod || owner.Stablecoins.Pairs.Count > 0 ? "No saved accounts yet."
        : AddButtons.WhyNone(owner.Config);

    void Bind(Node slot, WalletSavedAccount account)
    {
        slot.Name = Slot + account.Id;
        slot.Get<Picture>()?.Color = account.IsDefault ? Gold.WithAlpha(0.08f) : Color.White.WithAlpha(0.045f);
        slot.Get<Outline>()?.Color = account.IsDefault ? Gold.WithAlpha(0.4f) : Color.White.WithAlpha(0.08f);
        slot.Get<ProfileCardSurface>()?.PrototypeRim = account.IsDefault ? DefaultRim : PlainRim;
        // The first letter of the kind, so a bank account shows "B".
        Part("Icon/Glyph")?.Get<Label>()?.Text = account.Kind.ToString()[..1];
        RequestRows.Widen(RequestRows.Write(Part("Main/Title"), account.Name, 13))?.Verbatim = true;
        RequestRows.Widen(RequestRows.Write(Part("Main/Sub"), owner.SecondLine(account), 10.5f, wraps: true));
        RequestRows.Widen(RequestRows.Write(Part("Side/Label"), account.IsDefault ? "Default" : "Manage", 10));
        // The native page gives its rows their height.
        if (slot.Get<LayoutHint>() is { } hint && slot.GetAbove<NativeWalletSavedAccountsView>(inactive: true) is null)
            hint.MinHeight = hint.PreferredHeight = LudoMivelAAAWalletPanelLayoutUtility.Wf(66);
        // The press carries the account's id and not the slot's position, since a later rendering
        // can give this slot to another account.
        slot.Get<Button>().Wire(() => owner.OpenManage(account.Id));
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(slot, cleanPrices: true);

        // Tries the full path and then its last name alone, so "Main/Title" also finds a "Title"
        // in a card that has no "Main".
        Node? Part(string path) => slot.MaybeBelow(path) ?? slot.MaybeBelow(path.Split('/')[^1]);
    }
}
