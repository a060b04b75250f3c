using static LudoMivel.Game.Legacy.LudoMivelAAANotificationsPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the plain list out when it is shown or resized; see "Legacy.Notifications.List".</summary>
[Single]
public sealed class LudoMivelAAANotificationsPanelLayoutDriver()
    : PanelLayoutDriver(HasFunctionalNotificationsLayout, ApplyNotificationsLayout);
