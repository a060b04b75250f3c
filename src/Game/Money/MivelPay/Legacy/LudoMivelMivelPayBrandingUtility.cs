/*
 * Rewrites titles and tags of a panel to one shared name and sorts its sections into a fixed
 * order. Apply does it all in one go and skips whatever the panel lacks, so it suits panels of
 * different make and can be repeated. IsMivelPayPanel is separate: it tells whether a node lies in
 * such a panel.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Gives a panel of one service the name of them all. Shown in "Legacy.MivelPay.Branded".</summary>
public static class LudoMivelMivelPayBrandingUtility
{
    /// <summary>
    /// Must stay below the length of the subtitle that BrandHead writes: it has 46 characters and
    /// holds "gift card", so a higher limit would turn it into a tag.
    /// </summary>
    const int LongestTag = 39;

    static readonly string[] Titled = ["GiftCardPanel", "MivelPayPanel", "AirtimeDataPanel"];

    static readonly string[] Sections =
    [
        "MivelPayPanelTopBar", "GiftCardPanelTopBar", "MivelPayPanelHead", "GiftCardPanelHead", "MivelPayPayWithCard",
        "MivelPayChooseServiceCard", "GiftCardBalanceGrid", "airtimeService", "dataService", "giftCardService",
    ];

    /// <summary>
    /// Climbs the parents until one matches by name or controller; past the topmost the node is
    /// null and the answer is no.
    /// </summary>
    public static bool IsMivelPayPanel(Node? node) => node is not null
        && (node.Name == "MivelPayPanel" || node.Get<LudoMivelMivelPayPanelController>() is not null
            || IsMivelPayPanel(node.Parent));

    public static void Apply(Node? root)
    {
        if (root == null) return;
        foreach (var panel in Titled) root.TextAt(panel + "BrandTitle")?.Text = "MivelPay";
        if (root.FirstBelow("MivelPayPanelHead", "GiftCardPanelHead") is { } head)
        {
            BrandHead(head);
            root.Get<LudoMivelAAAGiftCardPanelMotion>()?.Enabled = false;
        }
        root.Hide("GiftCardBalanceGrid", "GiftCardWithdrawableCard", "GiftCardPlayCard");
        if (root.MaybeBelow("SheetCard")?.MaybeChild("Inner") is { } inner) TameBackground(inner);
        var content = root.GetBelow<ScrollView>(inactive: true)?.Content?.Node;
        // Each section is moved to the front in turn, so the last one moved ends up first. Going
        // backwards therefore leaves them in the order of the list.
        foreach (var name in Enumerable.Reverse(Sections)) content?.MaybeBelow(name)?.MoveFirst();
    }

    static void BrandHead(Node head)
    {
        head.TextAt("Title")?.Text = "MivelPay";
        head.TextAt("Subtitle")?.Text = "Buy airtime, data and gift cards in one place.";
        foreach (var tag in head.AllBelow<Label>(inactive: true))
            if (tag.Text.Length <= LongestTag && tag.Text.HoldsAny("reloadly", "gift card"))
                tag.Text = "Airtime • Data • Gift Cards";
        head.Hide("GiftCardHeroSheen");
    }

    /// <summary>
    /// Keeps one background, behind its siblings, but clear and deaf to touches; any spare ones are
    /// switched off. The scroll goes last, so that it lies over the rest.
    /// </summary>
    static void TameBackground(Node inner)
    {
        Node[] backgrounds = [.. inner.Children.Where(child => child.Name == "WalletCinematicBg")];
        foreach (var spare in backgrounds.Skip(1)) spare.Active = false;
        backgrounds.FirstOrDefault()?.MoveFirst();
        if (backgrounds.FirstOrDefault()?.Get<Graphic>() is { } face)
            (face.TakesHits, face.Color) = (false, face.Color.WithAlpha(0));
        inner.MaybeChild("Scroll")?.MoveLast();
    }
}
