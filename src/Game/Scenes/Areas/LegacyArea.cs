using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>What older generations of the screens still hook in, should one of them be opened.</summary>
static class LegacyArea
{
    public static readonly AreaTable Table = new()
    {
        Registration =
        [
            LudoMivelAAALegalCenterV3Controller.Join,
            LudoMivelAAAProfilePanelLayoutUtility.Join,
            LudoMivelAAARewardsCenterPanelLayoutUtility.Join,
            LudoMivelAAASettingsPanelLayoutUtility.Join,
            LudoMivelAAAReferEarnPanelLayoutUtility.Join,
            LudoMivelAAASupportPanelLayoutUtility.Join,
            LudoMivelAAAMatchFlowPanelLayoutUtility.Join,
            LudoMivelAAAMivelPayPanelLayoutUtility.Join,
            LudoMivelAAAMivelShopPanelLayoutUtility.Join,
        ],
        AfterFirstScene =
        [
            LudoMivelAAARewardsCenterDirectTabBinder.AutoInstall,
            OlderHomeHooks.AfterFirstScene,
            LudoMivelMivelShopStandaloneRuntimeBootstrap.EnsureStandaloneRuntime,
            LudoMivelMivelShopRuntimeConnector.Bootstrap,
        ],
    };
}
