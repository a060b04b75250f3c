namespace LudoMivel.Game;

/// <summary>The kit's passes over whatever scene is loaded.</summary>
static class UiArea
{
    public static readonly AreaTable Table = new()
    {
        BeforeFirstScene =
        [
            LudoMivelSearchableDropdownBootstrap.Install,
            LudoMivelUIButtonAuditService.Bootstrap,
        ],
        AfterFirstScene =
        [
            LudoMivelAAATextEmojiSupport.SanitizeActiveSceneTextEmoji,
            LudoMivelHomePanelHostLegacyModeRuntimeGuard.Install,
            LudoMivelAAAModeSubmitIconMotion.InstallRuntimeBootstrap,
            LudoMivelAAAPurchaseSummaryOverlayRuntimeEnsure.AutoInstall,
        ],
    };
}
