namespace LudoMivel.Game;

/// <summary>The kit's passes over whatever scene is loaded.</summary>
static class UiArea
{
    public static readonly AreaTable Table = new()
    {
        Wiring = new()
        {
            ["PurchaseSummaryOverlay"] = [typeof(LudoMivelAAAPurchaseSummaryOverlay)],
        },
        Registration = [OverlayThemeRegistry.Reset],
        BeforeFirstScene =
        [
            LudoMivelSearchableDropdownBootstrap.Install,
            LudoMivelUIButtonAuditService.Bootstrap,
            TapSound.Install,
            LudoMivelPersistentStarBackground.Bootstrap,
            FullPhoneBackground.Boot,
            LudoMivelGlobalSafeAreaBootstrap.Bootstrap,
            LudoMivelRuntimeGreenButtonPaletteGuard.Install,
            LudoMivelRuntimeButtonSafetyManager.Bootstrap,
        ],
        AfterFirstScene =
        [
            LudoMivelMivelPaySubmitButtonRuntimeBootstrap.Install,
            LudoMivelAAATextEmojiSupport.SanitizeActiveSceneTextEmoji,
            LudoMivelHomePanelHostLegacyModeRuntimeGuard.Install,
            LudoMivelAAAModeSubmitIconMotion.InstallRuntimeBootstrap,
            LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure.AutoInstall,
            OverlayThemeRegistry.Boot,
            LudoMivelPopupStyleRegistry.Boot,
        ],
    };
}
