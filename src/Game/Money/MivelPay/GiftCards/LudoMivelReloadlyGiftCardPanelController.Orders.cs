using static LudoMivel.Game.ReloadlyGiftCardApi;

namespace LudoMivel.Game;

// The cards that were bought, and their codes.
public sealed partial class LudoMivelReloadlyGiftCardPanelController
{
    const string RevealPanel = "GiftCardCodeRevealPanel";

    static readonly Color Done = new(0.39f, 0.87f, 0.53f), Waiting = new(1, 0.84f, 0.16f);

    GiftCardOrderDto[]? orders;
    PageWait? revealing;

    public void ViewGiftCardOrders()
    {
        if (Host is { } host) host.Tabs.SetServiceTab(LudoMivelMivelPayPanelController.ServiceTab.Orders);
        else LoadOrders(showOverlayWhenReady: true);
    }

    public void LoadOrders(bool showOverlayWhenReady = false)
    {
        if (Client is not { } client)
        {
            RenderOrdersList([], "Sign in to load gift cards.");
            return;
        }
        if (orders is null) RenderOrdersList([], "Loading...");
        var wait = showOverlayWhenReady ? PageWait.Begin(Page) : null;
        client.Get(OrdersPath, result =>
        {
            if (IsDestroyed) return;
            var isGood = result.Success && ReplyRow.Of(result.Body).Exists;
            if (isGood) orders = GiftCardResponseParser.ParseOrders(result.Body);
            RenderOrdersList(orders ?? [],
                isGood ? "Your completed and processing orders will appear here." : NetworkError);
            if (wait is not { IsOver: false }) return;
            if (isGood) ShowOrdersOverlay(orders!);
            else HomeLobby.Tell(NetworkError);
        });
    }

    public void RevealOrderCode(GiftCardOrderDto order)
    {
        if (revealing is { IsOver: false } || order is { Reference: "", Id: <= 0 } || Client is not { } client) return;
        var wait = revealing = PageWait.Begin(Page);
        client.PostJson(CodePath, BuildCodePayload(order.Reference, order.Id), result =>
        {
            if (IsDestroyed || wait.IsOver) return;
            revealing = null;
            var reply = ReplyRow.Of(result.Body);
            if (reply.Flag("success") && GiftCardResponseParser.ParseCodeData(result.Body) is { } delivery)
                ShowCodeReveal(delivery);
            else HomeLobby.Tell(reply.Message.Or(result.Success ? "Could not load gift card delivery status."
                : NetworkError));
        });
    }

    /// <summary>False when it was not shown. Nothing of the code stays behind.</summary>
    public bool CloseCodeReveal()
    {
        if (Node.MaybeBelow(RevealPanel) is not { Active: true } panel) return false;
        panel.Hidden().SetText("GiftCardCodeText", "");
        return true;
    }

    /// <summary>Before a list has come, none is not yet none.</summary>
    string Counted(int count) => orders is null ? "—" : count == 1 ? "1 order" : $"{count} orders";

    static void ShowOrdersOverlay(GiftCardOrderDto[] all)
    {
        if (all is []) HomeLobby.Tell("No gift card orders yet.");
        else LudoMivelAAAHomeController.Instance?.ShowPurchaseSummary(new()
        {
            Eyebrow = "Gift Card Orders",
            Title = "Previous Gift Card Orders",
            Rows = [.. all.Select(order => new LudoMivelAAAPurchaseSummaryOverlay.SummaryRow(order.Title,
                $"{order.Amount} | {order.Status.Or("unknown")} | {order.CreatedAt}".TrimEnd(' ', '|')))],
            Note = "Tap an order row in the panel list to view delivery status.",
            ConfirmLabel = "Close",
            SecondaryLabel = "Back",
        });
    }

    /// <summary>Also when the page is opened again: the order may be held for days.</summary>
    void ShowWhetherHeld() => Node.MaybeBelow("GiftCardManualReviewPanel")?.Active =
        IsHeld || orders?.Any(order => GiftCardJsonUtil.IsManualReviewStatus(order.Status)) == true;

    void RenderOrdersList(GiftCardOrderDto[] all, string whenEmpty)
    {
        ShowWhetherHeld();
        var done = all.Count(order => order.IsSuccessful);
        ProfilePanelTexts.Write(Node,
        [
            ("MivelPayOrdersHeroValue", Counted(all.Length)), ("MivelPayOrdersCompletedText", Counted(done)),
            ("MivelPayOrdersProcessingText", Counted(all.Length - done)),
        ]);
        foreach (var (index, row) in Node.MaybeBelow("GiftCardOrdersList")
            .Slots("GiftCardOrderRow_", Math.Max(all.Length, 1)).Index())
        {
            var order = all.ElementAtOrDefault(index);
            row.TextAt("Title")?.Text = order?.Title ?? (orders is null ? "Gift Cards" : "No MivelPay orders yet");
            row.TextAt("Subtitle")?.Text = order is null ? whenEmpty
                : $"{order.Amount} · {order.CreatedAt}".TrimEnd(' ', '·');
            if (row.TextAt("Action") is { } action)
                (action.Text, action.Color) =
                    (order?.DisplayStatus ?? "", order is { IsSuccessful: true } ? Done : Waiting);
            row.MaybeChild("ViewCodeButton")?.Active = order is { IsSuccessful: true };
            row.MaybeChild("ViewCodeButton").Wire(() => RevealOrderCode(order!));
            row.Wire(() => RevealOrderCode(order!))?.Interactable = order is { IsSuccessful: true };
        }
        LayOutOlderPage();
    }

    void ShowCodeReveal(GiftCardCodeData delivery)
    {
        if (Node.MaybeBelow(RevealPanel) is not { } panel)
        {
            HomeLobby.Tell(delivery.Reveal);
            return;
        }
        panel.SetText("GiftCardCodeText", delivery.Reveal);
        Copying("GiftCardCopyCodeButton", "Copy code", delivery.Code);
        Copying("GiftCardCopyPinButton", "Copy PIN", delivery.Pin);
        panel.MaybeBelow("GiftCardClaimUrlButton").Wire(() => App.Device.Browser.Open(delivery.ClaimUrl))?.Node.Active =
            delivery.ClaimUrl != "";
        panel.ShowOnTop();

        // The button says what it did; a toast would cover the next one.
        void Copying(string button, string caption, string value)
        {
            panel.SetText(button, caption);
            panel.MaybeBelow(button).Wire(() =>
            {
                App.Device.Clipboard.Text = value;
                panel.SetText(button, "Copied.");
            })?.Node.Active = value != "";
        }
    }
}
