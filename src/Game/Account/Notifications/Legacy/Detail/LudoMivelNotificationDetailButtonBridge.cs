/*
 * Makes the buttons of the notification detail overlay tappable and ties them to the panel
 * controller. ApplyNow opens the overlay's groups and buttons to hits, then finds each name in
 * Buttons and wires its action, which Tell runs on the controller above. With a modern centre
 * above it, the component turns itself off when enabled and ApplyNow returns at once.
 */
using static LudoMivel.Game.LudoMivelAAANotificationsPanelController;
using static LudoMivel.Game.NoticeWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the detail view's buttons working. The centre replaced it; shown in "Legacy.Notifications.Icons".
/// </summary>
public sealed class LudoMivelNotificationDetailButtonBridge : OpeningRepair
{
    static readonly (string Name, Action<LudoMivelAAANotificationsPanelController> Tapped)[] Buttons =
    [
        ("NotificationsDetailCloseButton", panel => panel.CloseDetailOverlay()),
        (DeleteButton, panel => panel.DeleteActiveNoticeAndClose()),
        (DimName, panel => panel.CloseDetailOverlay()),
        (ReadButton, MarkAndClose),
        (ActionButton, panel => panel.HandleDetailAction()),
    ];

    bool HasModernOwner => Node.GetAbove<LudoMivelAAANotificationCenterAAAController>(inactive: true) is not null;

    public override void ApplyNow()
    {
        if (HasModernOwner || Node.MaybeBelow(DetailName) is not { } overlay) return;
        foreach (var group in overlay.AllBelow<FadeGroup>(inactive: true)) group.Interactable = group.TakesHits = true;
        foreach (var button in overlay.AllBelow<Button>(inactive: true)) Prepare(button);
        // The labels give up hits so that a tap lands on the button's own graphic.
        foreach (var text in overlay.AllBelow<Label>(inactive: true)) text.TakesHits = false;
        foreach (var (name, tapped) in Buttons)
            if (Node.MaybeBelow(name) is { } node) Prepare(node.GetOrAdd<Button>()).Wire(() => Tell(tapped));
        // This has to follow the loop, which prepares the dim like the other buttons and would
        // turn it on again. The dim ends up hidden, deaf to taps and first among its siblings.
        if (Node.Maybe<Button>(DimName) is { } dim)
        {
            dim.TargetGraphic?.TakesHits = dim.Interactable = false;
            dim.Node.Hidden().MoveFirst();
        }
        if (overlay.Active) overlay.MoveLast();
    }

    protected override void OnEnable()
    {
        if (HasModernOwner) Enabled = false;
        else base.OnEnable();
    }

    /// <summary>Does what the button says, which for a notice that is read is "MARK UNREAD".</summary>
    static void MarkAndClose(LudoMivelAAANotificationsPanelController panel)
    {
        // With no active notice the test fails and the read branch runs.
        if (panel.TryGetActiveNoticeForPresentation(out var item) && item.is_read) panel.MarkActiveNoticeUnread();
        else panel.MarkActiveNoticeRead();
        panel.CloseDetailOverlay();
    }

    static Button Prepare(Button button)
    {
        button.Enabled = button.Interactable = true;
        (button.TargetGraphic ??= button.Node.GetBelow<Graphic>(inactive: true))?.TakesHits = true;
        // A closed group anywhere above would still block the button, so the whole chain is
        // opened. An alpha of 0 is raised to 0.001, while one of 0.6 stays.
        foreach (var group in button.Node.SelfAndAbove().Select(node => node.Get<FadeGroup>()).OfType<FadeGroup>())
            (group.Alpha, group.Interactable, group.TakesHits) = (Math.Max(group.Alpha, 0.001f), true, true);
        return button;
    }

    /// <summary>
    /// The controller is looked up at the tap, not when wiring, so a button wired before the node
    /// had its controller still works.
    /// </summary>
    void Tell(Action<LudoMivelAAANotificationsPanelController> tapped)
    {
        if (Node.GetAbove<LudoMivelAAANotificationsPanelController>(inactive: true) is { } panel) tapped(panel);
        else Log.Warning("[Notifications] Detail action ignored because the panel controller was not found.");
    }
}
