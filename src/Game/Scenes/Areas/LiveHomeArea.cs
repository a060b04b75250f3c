namespace LudoMivel.Game;

/// <summary>What keeps home alive: the hero, the bonus card, the market's labels and the pop-ups.</summary>
static class LiveHomeArea
{
    public static readonly AreaTable Table = new()
    {
        Registration =
        [
            () => PanelHooks.Current.HeroUsesAuthoredSlides =
                LudoMivelAAAHomeHeroAuthoredSlideUtility.UsesAuthoredPhysicalSlides,
        ],
        AfterFirstScene =
        [
            LudoMivelAAAHomeLobbyActionBinder.AutoInstall,
            LudoMivelDailyBonusCardAutoInstaller.TryInstall,
            LudoMivelModeInfoOverlayRuntime.InstallAfterSceneLoad,
            LudoMivelHomeMarketCardLabelsRuntimeFixV1.Bootstrap,
            LudoMivelDailyDepositOfferPopupController.Bootstrap,
        ],
        OnSceneLoaded =
        [
            (scene, _) => LudoMivelAAAHomeLobbyActionBinder.TryInstall(scene),
            (_, _) => LudoMivelDailyBonusCardAutoInstaller.TryInstall(),
        ],
    };
}
