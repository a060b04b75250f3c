using static LudoMivel.Game.Legacy.LudoMivelAAANotificationsPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the plain list out when it is shown or resized; see "Legacy.Notifications.List".</summary>
[Single]
public sealed class LudoMivelAAANotificationsPanelLayoutDriver : Component
{
    Routine? pending;

    protected override void OnEnable()
    {
        Stop(pending);
        if (HasFunctionalNotificationsLayout(Node)) pending = Run(ApplyNextFrame());
        else Enabled = false;
    }

    protected override void OnResized()
    {
        if (IsActiveAndEnabled) ApplyNotificationsLayout(Node, scrollToTop: true);
    }

    IEnumerator ApplyNextFrame()
    {
        yield return null;
        ApplyNotificationsLayout(Node, scrollToTop: true);
    }
}
