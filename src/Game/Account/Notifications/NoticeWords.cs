namespace LudoMivel.Game;

/// <summary>
/// What the parts of the notifications panel do alike. Its forms differ, so any object may be missing.
/// </summary>
static class NoticeWords
{
    public const string GridName = "NotificationsNoticeGrid", EmptyStateName = "NotificationsEmptyState";
    public const string DetailName = "NotificationsDetailOverlay", DimName = DetailName + "DimButton";

    extension(Node root)
    {
        public bool IsCentreV3 => root.MaybeBelow("NotificationCenterV3Root") != null;

        public bool IsOnePage => root.MaybeBelow("NotificationsPager") != null
            && (root.MaybeBelow("NotificationCenterHero") ?? root.MaybeBelow("NotificationCenterV3Hero")) != null;

        /// <summary>Its looks and its layout are its scene's.</summary>
        public bool IsAuthored => root.IsCentreV3 || root.IsOnePage;

        public Node? FilterOverlay =>
            root.MaybeBelow("HistoryFilterBackdrop") ?? root.MaybeBelow("NotificationFilterSheet");

        /// <summary>The notice cards among this object's children.</summary>
        public Node[] NoticeCards => [.. root.Children.Where(child =>
            child.Name.StartsWithAny([LudoMivelAAANotificationsPanelBackendBinder.CardPrefix]))];

        public string? SlotText(string path) => root.MaybeAt(path)?.Get<Label>()?.Text;

        /// <summary>Writes the text of that name, letter for letter.</summary>
        public Label? Inscribe(string name, string? text) => Literally(root.MaybeBelow(name), text);

        public Label? InscribeSlot(string path, string? text) => Literally(root.MaybeAt(path), text);

        /// <summary>Makes the action the only thing that the named button does.</summary>
        public Button? Claim(string name, Action tapped)
        {
            if (root.MaybeBelow(name)?.Get<Button>() is not { } button) return null;
            button.Get<LudoMivelDirectButtonRelay>()?.SuspendDirectOwnership();
            foreach (var listener in button.Clicked.InScene) listener.Enabled = false;
            button.Enabled = true;
            return button.Node.Wire(tapped);
        }
    }

    static Label? Literally(Node? node, string? text)
    {
        if (node?.Get<Label>() is not { } label) return null;
        (label.Markup, label.Text) = (false, text ?? "");
        return label;
    }
}
