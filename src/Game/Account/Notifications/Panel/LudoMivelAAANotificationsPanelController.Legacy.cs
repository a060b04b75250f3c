using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The forms of the panel before the centre; shown in "Legacy.Notifications.*".
public sealed partial class LudoMivelAAANotificationsPanelController
{
    static void LayOutOlderPanel(Node panel, bool scrollToTop, bool repair)
    {
        if (LudoMivelAAANotificationsPanelLayoutUtility.HasFunctionalNotificationsLayout(panel))
        {
            LudoMivelAAANotificationsPanelLayoutUtility.ApplyNotificationsLayout(panel, scrollToTop);
            return;
        }
        if (repair) LudoMivelAAANotificationsPanelLayout.RepairScrollStructure(panel);
        LudoMivelAAANotificationsPanelLayout.Apply(panel);
    }

    static void LetOlderTextsScroll(Label? title, Label? message) =>
        LudoMivelNotificationDetailTextScroll.Configure(title, message);

    void EquipOlderPanel()
    {
        if (!LudoMivelAAANotificationsPanelLayoutUtility.HasFunctionalNotificationsLayout(Node))
            Node.GetOrAdd<LudoMivelAAANotificationsPanelLayout>();
    }
}
