using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The profile as a card over a menu, shown in "Legacy.Profile.Menu", and the name in the lobbies before today's.
public sealed partial class LudoMivelAAAProfilePanelBackendBinder
{
    static void ShowNameInOlderLobby() => Find.First<LudoMivelHomeTopbarProfileBinder>(inactive: true)?.RefreshNow();

    void LayOutOlderPanel() => LudoMivelAAAProfilePanelLayoutUtility.ApplyProfileLayout(Node, scrollToTop: false);
}
