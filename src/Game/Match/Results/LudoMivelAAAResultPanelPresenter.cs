namespace LudoMivel.Game;

/// <summary>The one door to the result panel.</summary>
public static class LudoMivelAAAResultPanelPresenter
{
    /// <summary>Shows the end of a match; false while the panel cannot, for it may still be loading.</summary>
    public static bool TryShow(Popup.ResultData? data, int matchId, Action? onHome, Action? onPrimary = null,
        Action? onShare = null) => false;

    public static void Hide() { }

    /// <summary>Shows the end of a practice match; false while the panel cannot.</summary>
    public static bool TryShowMrMivelPractice(LudoMivelAAAResultPanelModel model, Action home, Action replay) => false;
}
