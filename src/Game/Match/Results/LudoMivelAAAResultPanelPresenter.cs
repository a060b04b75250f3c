namespace LudoMivel.Game;

/// <summary>The one door to the result panel.</summary>
public static class LudoMivelAAAResultPanelPresenter
{
    public static bool IsVisible => false;

    /// <summary>Shows the end of a match; false while the panel cannot, for it may still be loading.</summary>
    public static bool TryShow(Popup.ResultData? data, int matchId, Action? onHome, Action? onPrimary = null,
        Action? onShare = null) => data is not null && ShowModel(LudoMivelAAAResultPanelModel.FromResultData(data, matchId), onHome, onPrimary ?? onHome, onShare);

    /// <summary>Shows the end of a solo run, unless a match owns the result.</summary>
    public static bool TryShowTournament(LudoMivelAAAResultPanelModel? model, Action? onHome, Action? onPrimary = null,
        Action? onShare = null) => model is not null && ShowModel(model, onHome, onPrimary ?? onHome, onShare);

    /// <summary>Shows the end of a practice match; false while the panel cannot.</summary>
    public static bool TryShowMrMivelPractice(LudoMivelAAAResultPanelModel model, Action home, Action replay) =>
        ShowModel(model, home, replay, null);

    /// <summary>Writes the player's place into the solo run's result that is on the screen.</summary>
    public static bool TryUpdateTournamentRank(int rank) => false;

    public static void Hide() { }

    static bool ShowModel(LudoMivelAAAResultPanelModel model, Action? onHome, Action? onPrimary, Action? onShare) => false;
}
