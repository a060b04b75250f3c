using static LudoMivel.Game.Legacy.LudoMivelAAAProfilePanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Lays the profile's menu out when it is shown or resized; see "Legacy.Profile.Menu".</summary>
[Single]
public sealed class LudoMivelAAAProfilePanelLayoutDriver()
    : PanelLayoutDriver(HasFunctionalProfileLayout, ApplyProfileLayout);
