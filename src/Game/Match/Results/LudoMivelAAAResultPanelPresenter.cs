namespace LudoMivel.Game;

/// <summary>The one door to the result panel.</summary>
public static class LudoMivelAAAResultPanelPresenter
{
    /// <summary>Shows the end of a practice match; false while the panel cannot.</summary>
    public static bool TryShowMrMivelPractice(LudoMivelAAAResultPanelModel model, Action home, Action replay) => false;
}
