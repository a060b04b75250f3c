/*
 * Finds or builds the labels, list and buttons of the shop panel and fills them from reply rows.
 * EnsureUi has to run before texts can show: until then the status and wallet labels are null and
 * what is written to them is dropped. It may run again, as a part is looked up only while its
 * place is empty. Drawing destroys the old cards first, then makes one card for each offer, whose
 * button hands that offer to the caller's buy action.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The texts, cards and buttons of the oldest shop: found by their names, else built.</summary>
sealed class InHomeShopPage(Node panel)
{
    static readonly Color Gold = new(1, 0.86f, 0.18f), Cream = new(0.95f, 0.94f, 0.86f);

    Label? title, subtitle, wallet, status;

    public Node? List { get => field.OrNull(); set; }

    public Button? Refresh { get; private set; }

    public Button? Close { get; private set; }

    public string Status { set => status?.Text = value; }

    /// <summary>
    /// Shortens large amounts: 1,500,000 gives "1.5M Coins", 12,345 gives "12.3K Coins" and 950
    /// gives "950 Coins". The cast makes the whole choice a FormattableString; without it the
    /// result would be a string already formatted for the device's culture, which Invariant does
    /// not take.
    /// </summary>
    public static string FormatCoins(int coins) => FormattableString.Invariant(
        coins >= 1_000_000 ? $"{coins / 1e6:0.#}M Coins"
        : coins >= 1000 ? (FormattableString)$"{coins / 1e3:0.#}K Coins"
        : $"{coins:N0} Coins");

    /// <summary>
    /// For each part the names are tried in order and the first one found wins; a label, list or
    /// refresh button that is missing gets built.
    /// </summary>
    public void EnsureUi()
    {
        title ??= First<Label>("MivelShopTitle", "ShopTitle", "Title", "TitleText")
            ?? Line("MivelShopTitle", Anchor.Top, -96, 64, 44, Gold, Font.Bold);
        subtitle ??= First<Label>("MivelShopSub", "ShopSub", "Subtitle", "SubText")
            ?? Line("MivelShopSub", Anchor.Top, -154, 48, 25, new(0.82f, 0.82f, 0.76f), Font.Regular);
        wallet ??= First<Label>("MivelShopWalletText", "ShopWalletText", "WalletText")
            ?? Line("MivelShopWalletText", Anchor.Top, -210, 46, 24, Cream, Font.Regular);
        // A list handed in by the caller is kept, so the scroll area is built only when there is
        // none.
        List ??= BuildList();
        status ??= First<Label>("MivelShopStatusText", "ShopStatusText", "StatusText")
            ?? Line("MivelShopStatusText", Anchor.Bottom, 108, 42, 22, Gold, Font.Regular);
        Refresh ??= First<Button>("MivelShopRefreshButton", "RefreshButton") ?? CreateButton(
            panel.Hung("MivelShopRefreshButton", Anchor.Bottom, new(0, 48), new(320, 72), Anchor.Middle),
            "REFRESH", 26);
        // Nothing is built in its place, so Close can stay null and callers must allow for that.
        Close ??= First<Button>("MivelShopPanel_CloseButton", "MivelShopCloseButton", "CloseButton");
        (title.Text, subtitle.Text) = ("Mivel Shop", "Buy Wyvorn Coins with your balance");
    }

    /// <summary>
    /// A row that does not exist leaves the old text standing, so a reply without a wallet does not
    /// blank the balance.
    /// </summary>
    public void ApplyWallet(ReplyRow held)
    {
        if (held.Exists)
            wallet?.Text = $"Balance: {held.Text("combined_balance").Or("0.00")}"
                + $"  •  Coins: {held.Text("wyvorn_coins").Or("0.00")}";
    }

    public void RenderOffers(ReplyRow[] offers, Action<ReplyRow> buy)
    {
        // Both branches clear the old cards, through RenderEmpty or Cleared. Without a List
        // nothing is drawn. Each card's button keeps its own offer, as the loop variable is new on
        // each turn.
        if (offers is []) RenderEmpty("No coin packs available right now.");
        else if (Cleared() is { } list)
            foreach (var offer in offers) CreateOfferCard(list, offer).Calling(() => buy(offer));
        List?.GetAbove<ScrollView>(inactive: true)?.VerticalPosition = 1;
    }

    public void RenderEmpty(string message) => Cleared()?.Item("MivelShopEmptyText").FixedSize(900, 120)
        .Say(message, 32, Font.Regular, new(0.88f, 0.86f, 0.78f));

    static Button CreateOfferCard(Node list, ReplyRow offer)
    {
        var card = list.Item($"CoinPackOffer_{offer.Whole("id")}").Wide(900).Column(8).Padded(28, 22, 28, 22);
        card.Tint(new(0.055f, 0.06f, 0.075f, 0.96f));
        card.Prose("Title", offer.Text("title").Or("Wyvorn Coins Pack"), 36, Font.Bold, Gold);
        // The backend's own wording comes first; without it the amount is shortened by
        // FormatCoins.
        card.Prose("Reward", offer.Text("display_reward").Or(FormatCoins(offer.Whole("total_coin_amount"))), 44,
            Font.Bold, Color.White);
        card.Prose("Description", offer.Text("description").Or("Buy Wyvorn Coins using your balance"), 24,
            Font.Regular, new(0.8f, 0.8f, 0.74f));
        var row = card.Item("BottomRow").High(74).EnsureRow(18);
        // Without a display_price the price is joined from two fields: "EUR" and "4.99" give "EUR
        // 4.99".
        var price = offer.Text("display_price").Or($"{offer.Text("currency_code")} {offer.Text("purchase_price")}");
        row.Item("Price").High(70).Wide(560, flexible: 1).Say(
            $"{price}  •  Pay with {offer.Text("payment_source_label").Or("Balance")}", 24, Font.Bold, Cream,
            TextAlign.Left);
        return CreateButton(row.Item("BuyButton").High(70).Wide(220), offer.Text("button_text").Or("BUY"), 28);
    }

    static Button CreateButton(Node node, string caption, float size)
    {
        node.Tint(new(1, 0.8f, 0.08f)).Node.Filled("Text").Say(caption, size, Font.Bold, Color.Black);
        return node.Tappable();
    }

    Node? Cleared()
    {
        // The children are copied first, because destroying them changes the collection being
        // walked.
        foreach (var card in List?.Children.ToArray() ?? []) card.DestroyNow();
        return List;
    }

    /// <summary>
    /// OfType drops the names that gave null, and as the chain is lazy the search ends at the first
    /// hit.
    /// </summary>
    T? First<T>(params string[] names) where T : class => names.Select(panel.Maybe<T>).OfType<T>().FirstOrDefault();

    Label Line(string name, Vector2 anchor, float y, float height, float size, Color color, Font font) =>
        panel.Hung(name, anchor, new(0, y), new(880, height), Anchor.Middle).Say("", size, font, color);

    /// <summary>It ends above the status line, which cards would otherwise pass behind.</summary>
    Node BuildList()
    {
        // The status line is 42 high and centred 108 above the bottom edge, so it reaches up to
        // 129, just under the margin of 140. The clear tint still takes hits, so a drag that
        // starts between two cards can scroll.
        var scroll = panel.Filled("MivelShopScroll", 40, 140, 40, 370).Tint(Color.Clear, takesHits: true).Node;
        var list = scroll.Topped("MivelShopOffersContent", 0).Column(18, Alignment.Top).Padded(bottom: 30).Fitted();
        // Cards keep the width of 900 they ask for and are not stretched to the list.
        list.Get<ColumnGroup>()!.ExpandWidth = false;
        scroll.Clipped().Add<ScrollView>(view => (view.Viewport, view.Content, view.Horizontal, view.Movement) =
            (scroll.Box, list.Box, false, ScrollMovement.Clamped));
        return list;
    }
}
