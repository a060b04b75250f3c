/*
 * Binds a shop row, and its button if it has one, to an action and an item id. WirePackRow and
 * WireOfferRow choose the nodes and actions, and BindAction attaches and configures the component.
 * A tap then arrives either as a pointer click or through the node's Button, and both end in
 * InvokeConfiguredAction.
 */
namespace LudoMivel.Game;

/// <summary>Hands a tap on a row or its button to the shop's view, or else to its panel's controller.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopCardClick : Component, IPointerClick
{
    public const string OfferButton = "OfferBottom/OfferCta", BuyPrefix = "MivelShopPackBuy_";

    ShopClickAction action;
    string itemId = "";
    /// <summary>
    /// True if the node has a Button. Pointer clicks are then ignored, since the same tap also
    /// raises Clicked and would act twice.
    /// </summary>
    bool invokedByButton;

    /// <summary>
    /// Tries the name that carries the pack's id first, then the template's general name for a row
    /// not wired yet.
    /// </summary>
    public static Node? BuyButtonOf(Node row, string packId) =>
        row.MaybeAt($"PriceSide/{BuyPrefix}{packId}") ?? row.MaybeAt("PriceSide/MivelShopPackBuyButton");

    public static void WirePackRow(Node? row, string? packId)
    {
        if (row == null || packId.IsBlank()) return;
        var buy = BuyButtonOf(row, packId!);
        buy?.Name = BuyPrefix + packId;
        Wire(row, buy, row.MaybeChild("PackTitle"), ShopClickAction.BuyPack, ShopClickAction.SelectPack, packId!);
    }

    public static void WireOfferRow(Node? row, string? offerId)
    {
        if (row == null || offerId.IsBlank()) return;
        Wire(row, row.MaybeAt(OfferButton), row.MaybeAt("LiMain/LiTitle"),
            ShopClickAction.DepositOffer, ShopClickAction.SelectOffer, offerId!);
    }

    public static void BindAction(Node? node, ShopClickAction action, string id)
    {
        if (node == null) return;
        node.Get<Graphic>()?.TakesHits = true;
        var (click, button) = (node.GetOrAdd<LudoMivelAAAMivelShopCardClick>(), node.Get<Button>());
        // Replaces the earlier action and id, so a reused row acts for its new item while keeping
        // its one component.
        click.Configure(action, id, button is not null);
        button?.Clicked.AddOnce(click.HandleButtonClick);
    }

    public void Configure(ShopClickAction does, string id, bool byButton) =>
        (action, itemId, invokedByButton) = (does, id, byButton);

    public void OnPointerClick(PointerEvent pointer)
    {
        // A drag that starts on a row scrolls the list and must not count as a tap.
        if (!invokedByButton && !pointer.IsDragging) InvokeConfiguredAction();
    }

    public void HandleButtonClick()
    {
        // Only a button that is present and switched off stops the action; a node without a Button
        // passes this test.
        if (Get<Button>() is not { IsInteractable: false }) InvokeConfiguredAction();
    }

    /// <summary>
    /// Afterwards neither a pointer click nor the Button triggers the action, only a direct call of
    /// InvokeConfiguredAction, until Configure runs again.
    /// </summary>
    public void RelinquishButtonOwnership()
    {
        Get<Button>()?.Clicked.Remove(HandleButtonClick);
        invokedByButton = true;
    }

    public void InvokeConfiguredAction()
    {
        // The view above gets the first say. The panel's controller is asked only if that view is
        // absent or doesn't return true, and without either nothing happens.
        if (itemId.IsBlank()
            || Node.GetAbove<LudoMivelMivelShopFreshViewController>(inactive: true)
                ?.HandleCardAction(action, itemId) == true
            || Node.GetAbove<LudoMivelAAAMivelShopPanelController>(inactive: true) is not { } panel) return;
        Action<string> handle = action switch
        {
            ShopClickAction.BuyPack => panel.HandlePackBuyClick,
            ShopClickAction.DepositOffer => panel.HandleOfferDepositClick,
            ShopClickAction.SelectPack => panel.HandlePackSelectClick,
            _ => panel.HandleOfferSelectClick,
        };
        handle(itemId);
    }

    /// <summary>A slot has no button, and is one itself.</summary>
    static void Wire(Node row, Node? button, Node? slotTitle, ShopClickAction take, ShopClickAction select, string id)
    {
        // Labels would otherwise catch taps meant for the row or the button beneath them.
        foreach (var text in row.EachBelow<Label>(inactive: true)) text.TakesHits = false;
        // A slot, known by its title node and lack of a button, buys or deposits on a tap
        // anywhere; other rows only select.
        BindAction(row, button is null && slotTitle is not null ? take : select, id);
        BindAction(button, take, id);
    }
}
