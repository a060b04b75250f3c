/*
 * Builds the missing blocks by name under a given content node, and leaves alone those that are
 * there, so it can run on a page that is partly built. EnsurePayWithAndTabs is the way in: payment
 * card first, then the tabs, which look for that card to stand below it, then the service hosts.
 * CreateCard makes the shell of each card and CardAfter also finds its place. Chips are only drawn
 * and made pressable here; which one looks chosen is fixed at building.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Adds what a scroll's content lacks of the first services page: how to pay, the tabs, and a host for each form.
/// <see cref="MivelPayScene"/> replaced it; shown in "Legacy.MivelPay.PayWith".
/// </summary>
public static class LudoMivelMivelPayPanelUiBuilder
{
    const string PayWith = "MivelPayPayWithCard", Choose = "MivelPayChooseServiceCard";

    static readonly Color CardFill = Color.Hex("#12121AFA"), Gold = Color.Hex("#FFD600");
    static readonly Color SoftText = Color.Hex("#BDB5A6"), DarkText = Color.Hex("#09090D");

    static readonly string[] Heads = ["MivelPayPanelHead", "GiftCardPanelHead"];

    public static void EnsurePayWithAndTabs(Node? content)
    {
        if (content == null) return;
        if (content.MaybeBelow(PayWith) is null) BuildPayWithCard(content);
        if (content.MaybeBelow(Choose) is null) BuildTabRow(content);
        EnsureServiceHosts(content);
    }

    public static void BuildPayWithCard(Node parent)
    {
        // The card goes right below the panel's head, or to the top if there is none.
        var inner = CardAfter(parent, PayWith, Heads);
        Text(inner.Item("MivelPayPayWithLabel").High(20), "Pay With", 12, Font.Bold, SoftText);
        foreach (var (name, title) in ((string, string)[])
            [("Withdrawable", "Withdrawable Balance"), ("Play", "Play Balance"), ("Direct", "Mobile Money / Card")])
        {
            var isChosen = name == "Withdrawable";
            var stack = Chip(inner.Item($"MivelPayPay{name}Button").High(56), isChosen)
                .Filled("Stack", 12, 8, 12, 8).Column(2);
            Text(stack.Item("Title"), title, 13, Font.Bold, isChosen ? DarkText : SoftText);
            // "Direct" draws on no balance, so its chip has only a title.
            if (name != "Direct")
                Text(stack.Item($"MivelPayPay{name}BalanceText"), title + ": GMD 0.00", 11, Font.Regular, SoftText);
        }
        AddNote(inner, "MivelPayDirectPaymentNote",
            "You will complete payment securely before the product is delivered.");
        AddNote(inner, "MivelPayInsufficientBalanceText",
            "Insufficient balance. Choose another payment method or deposit.");
    }

    public static void BuildTabRow(Node parent)
    {
        // PayWith is an anchor too, so the tabs come below whichever is lowest, the payment card
        // or a head.
        var row = CardAfter(parent, Choose, [PayWith, .. Heads]).Item("MivelPayServiceTabRow").FixedHeight(34)
            .Row(8, expand: true);
        foreach (var (name, title) in ((string, string)[])[("Airtime", "Airtime"), ("Data", "Data"),
            ("GiftCard", "Gift Cards")])
            Chip(row.Item("MivelPayTab" + name).High(34).Share(1), name == "Airtime").Filled("Label")
                .Write(title, 11, Font.Bold, name == "Airtime" ? DarkText : SoftText);
    }

    public static void EnsureServiceHosts(Node content)
    {
        // Looked up before the hosts are made; if the gift card page is built here, an existing
        // form moves into its card.
        var giftForm = content.MaybeBelow("GiftCardFormCard");
        // Pages and cards are paired by position, so both arrays in PayNames must keep the same
        // order and length.
        foreach (var (page, card) in PayNames.Pages.Zip(PayNames.Cards))
        {
            // A page that exists is skipped altogether: its active state and the place of the gift
            // card form stay as they are.
            if (content.MaybeBelow(page) is not null) continue;
            var host = content.Item(page).Column().Share(1);
            var inner = CreateCard(host, card);
            host.Active = page == "airtimeService";
            if (page == "giftCardService") giftForm?.SetParent(inner);
        }
        content.Hide("GiftCardBalanceGrid");
    }

    /// <summary>What comes back is its column "Inner".</summary>
    public static Node CreateCard(Node parent, string name) =>
        parent.Item(name).Column().Share(1).Tint(CardFill).Node.Item("Inner").Column(8).Padded(14);

    /// <summary>
    /// The highest index among the anchors, or -1 without any, so that adding 1 gives the place
    /// below them, or the top.
    /// </summary>
    public static int ResolveInsertIndex(Node parent, string[] names) =>
        parent.EachNamed(names).Select(anchor => anchor.SiblingIndex).DefaultIfEmpty(-1).Max();

    static Node CardAfter(Node parent, string name, string[] anchors)
    {
        // Taken before the card is added. With anchors at 0 and 2 the index is 3; of three
        // children the new card becomes the fourth, and the limit of ChildCount - 1 is 3 as well.
        var index = ResolveInsertIndex(parent, anchors) + 1;
        var inner = CreateCard(parent, name);
        // CreateCard returns the inner column, so its parent is the card to be moved.
        inner.Parent!.SiblingIndex = Math.Min(index, parent.ChildCount - 1);
        return inner;
    }

    /// <summary>
    /// Notes are made hidden, and nothing here shows them.
    /// </summary>
    static void AddNote(Node parent, string name, string text) =>
        Text(parent.Item(name).High(32).Hidden(), text, 11, Font.Regular, SoftText);

    static Node Chip(Node chip, bool isChosen)
    {
        chip.Tint(isChosen ? Gold : Color.Hex("#FFFFFF0A"), takesHits: true);
        return chip.Edged(isChosen ? new(1, 0.84f, 0, 0.7f) : new(1, 1, 1, 0.08f)).Pressable();
    }

    static void Text(Node node, string text, float size, Font font, Color color) =>
        node.Write(text, size, font, color, TextAlign.Left);
}
