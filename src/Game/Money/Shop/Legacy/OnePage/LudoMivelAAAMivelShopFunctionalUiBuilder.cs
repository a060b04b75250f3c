/*
 * Build looks up Inner and Content in the panel, clears Content and the chrome, then fills the
 * chrome with a header and Content with three cards. Coins makes a card of fixed height, while
 * Section makes the packs and offers cards and hands back the node that their rows go into.
 * CreateCard, CreateText and CreateIconButton are the shared pieces, and Wf turns design pixels
 * into the units that the layout works in. Card heights set here are first values, which the
 * layout utility sets again.
 */
using static LudoMivel.Game.Legacy.LudoMivelAAAMivelShopPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Builds the one-page shop into a panel: a header over the cards of coins, packs and offers, without their rows.
/// <see cref="MivelShopScene"/> replaced it; shown in "Legacy.Shop.OnePage".
/// </summary>
public static class LudoMivelAAAMivelShopFunctionalUiBuilder
{
    // Units, not design pixels: two cells fill a card.
    const float CellWidth = 446;

    static readonly Color CardFill = Color.Bytes(18, 18, 26), CardStroke = Color.White.WithAlpha(0.085f);
    static readonly Color Cyan = Color.Bytes(8, 231, 201), Muted = Color.Bytes(189, 181, 166);

    public static void Build(Node? panel, string? panelName)
    {
        // Without a name, Inner or Content nothing is touched, as the check comes before the first
        // change.
        if (panelName.IsBlank() || panel?.MaybeBelow("Inner") is not { } inner
            || panel.MaybeBelow("Content") is not { } content) return;
        var chrome = inner.EnsureChild(ChromeName);
        // The children are copied to an array first because destroying them changes the
        // collections being read.
        foreach (var old in content.Children.Concat(chrome.Children).ToArray()) old.DestroyNow();
        Header(chrome.Filled(panelName + "Header"), panelName!);
        Coins(content);

        var grid = Section(content, ShopSection.Packs, "MivelShopCoinPacksLabel", "Coin Packs");
        grid.Grid(new(CellWidth, Wf(118)), new(Wf(10)), columns: 2).Growing(Wf(118));
        var list = Section(content, ShopSection.Offers, "MivelShopActiveOffersLabel", "Active Offers");
        list.Column(OfferSpacing).Growing(Wf(176));

        (panel.MaybeBelow(Marker) ?? panel.Item(Marker)).Hidden();
        content.EnsureColumn(ContentSpacing).Stacking();
        content.GetOrAdd<FitContent>().FitHeightOnly();
    }

    static void Header(Node header, string name)
    {
        header.FixedHeight(Wf(58)).EnsureRow(Wf(12), Alignment.Left);
        CreateIconButton(header, name + "BackButton", "←");
        var titles = header.Item(name + "TitleWrap").Wide(flexible: 1).Column(Wf(2), Alignment.Left);
        CreateText(titles, name + "Kicker", "Coins & Offers", 10, Muted);
        CreateText(titles, name + "TitleText", "MivelShop", 25, Color.White).CharacterSpacing = -0.7f;
        CreateIconButton(header, name + "WalletButton", "💰");
    }

    static void Coins(Node content)
    {
        var card = CreateCard(content, CoinsCard, WyvornCardHeight);
        CreateText(card, "MivelShopWyvornCoinsLabel", "Wyvorn Coins", 10, Muted);
        // The text stands until a coin count is written to this label by name.
        var value = CreateText(card, ShopChrome.CoinsValue, "Loading...", 36, Cyan);
        (value.CharacterSpacing, value.LineSpacing) = (-1.2f, -6);
        var note = CreateText(card, "MivelShopWyvornCoinsNote",
            "Use Wyvorn Coins for Global Combat, boosters, and future digital rewards.", 11.5f, Muted);
        (note.Wrap, note.LineSpacing) = (true, 2);
        // CreateText asked for the height of one line; that is lifted here since the note wraps.
        note.Node.High(-1);
    }

    /// <summary>A card that grows with its list, which comes back.</summary>
    static Node Section(Node content, ShopSection section, string titleName, string title)
    {
        var inner = CreateCard(content, section.Card, LeastCardHeight);
        // Hung from the top instead of filling the card, Inner can have a height of its own, from
        // which SizeSectionCard later sets the card's.
        inner.Box.HangFromTop().Put(Vector2.Zero, Vector2.Zero).Node.Growing(least: -1);
        CreateText(inner, titleName, title, 10, Muted);
        return inner.Item(section.SlotList);
    }

    static Node CreateCard(Node parent, string name, float height)
    {
        var card = parent.Item(name).Tint(CardFill, takesHits: true).Node.Edged(CardStroke);
        card.Box.AskForRow(height);
        return card.Filled("Inner").Tint(CardFill).Node.Column(Wf(8)).Padded((int)MathF.Round(Wf(14)));
    }

    /// <summary>
    /// The 4 is added after scaling, so a 10 px text asks for Wf(10) + 4 units of height.
    /// </summary>
    static Label CreateText(Node parent, string name, string text, float px, Color color) =>
        parent.Item(name).High(Wf(px) + 4).Write(text, Wf(px), Font.Bold, color, TextAlign.Left);

    static void CreateIconButton(Node parent, string name, string glyph) =>
        parent.Item(name).FixedSize(Wf(42), Wf(42)).Tint(Color.White.WithAlpha(0.07f)).Node.Edged(CardStroke)
            .Pressable().Filled("Label").Write(glyph, Wf(18), Font.Bold, Color.White);
}
