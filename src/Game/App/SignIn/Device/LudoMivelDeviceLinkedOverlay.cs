namespace LudoMivel.Game;

/// <summary>
/// Builds the device-linked panel for a login scene that has none: the login view's own, or a plain card.
/// </summary>
public static class LudoMivelDeviceLinkedOverlay
{
    static readonly Color Amber = new(1, 0.72f, 0);

    public static void EnsureBuilt(LoginManager? manager)
    {
        if (manager == null || manager.deviceLinkedPanel != null) return;
        if (manager.presentation is { safe: not null } view) DeviceLinkedPrototypeView.Build(manager, view);
        else BuildCard(manager);
    }

    static void BuildCard(LoginManager manager)
    {
        // A canvas that outlives scenes, like the stars', may lie behind the login.
        var canvas = Find.All<Canvas>().Find(own => own.Node.Scene == manager.Node.Scene)?.Node
            ?? new Node("LoginRuntimeCanvas").Layered(CanvasOrders.LoginFallback);
        Stage.InputIfMissing();
        var panel = manager.deviceLinkedPanel = canvas.Filled("DeviceLinkedOverlay_Runtime").Hidden();
        panel.Tint(Color.Black.WithAlpha(0.82f), takesHits: true);
        var card =
            panel.Between("Card", 0.08f, 0.22f, 0.92f, 0.78f).Column(24, Alignment.Center).Padded(52, 46, 52, 54);
        card.Tint(new(0.055f, 0.055f, 0.065f));

        manager.deviceLinkedTitleText = Text("Device Already Linked", 44, Font.Bold, 76, new(1, 0.78f, 0.05f), default);
        manager.deviceLinkedMessageText =
            Text("This phone can use only one LudoMivel account. The selected Google account was not signed in.", 28,
                Font.Regular, 140, Color.White);
        manager.linkedEmailText = Text("Linked account: Unknown", 30, Font.Bold, 70, Color.White);
        Text("Request change to", 24, Font.Regular, 42, new(0.72f, 0.72f, 0.76f), default);
        manager.requestedEmailInputField = Email(card.Item("RequestedEmail").High(68));
        manager.requestAdminChangeButton =
            Action("Request Account Change", 76, Amber, Color.Black, manager.OnClickRequestAdminChange);
        manager.requestStatusText = Text("", 23, Font.Regular, 86, new(0.95f, 0.82f, 0.25f));
        manager.closePanelButton =
            Action("Close", 68, new(0.17f, 0.17f, 0.2f), Color.White, manager.OnClickCloseDeviceLinkedPanel);
        LegacyOverlayTheme.ApplyTree(panel);

        Label Text(string text, float size, Font font, float height, Color color, TextAlign align = TextAlign.Center) =>
            card.Item("Text").High(height).Say(text, size, font, color, align);

        Button Action(string label, float height, Color face, Color ink, Action does)
        {
            var node = card.Item(label.Replace(" ", "") + "Button").High(height).Tint(face).Node;
            node.Filled("Label").Write(label, 28, Font.Bold, ink);
            var button = node.Tappable();
            button.Clicked.Add(does);
            return button;
        }
    }

    static InputField Email(Node node)
    {
        var face = node.Tint(new(0.11f, 0.11f, 0.13f), takesHits: true);
        var text = node.Filled("Text", 24, 8, 24, 8).Write("", 27, Font.Regular, Color.White);
        return node.Add<InputField>(field => (field.TargetGraphic, field.Label, field.Accepts, field.SelectionColor) =
            (face, text, FieldKind.Email, Amber.WithAlpha(0.35f)));
    }
}
