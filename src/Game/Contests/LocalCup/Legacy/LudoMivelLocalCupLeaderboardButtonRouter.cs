namespace LudoMivel.Game.Legacy;

/// <summary>
/// Sends the leaderboard buttons in the scene of a <see cref="LudoMivelLocalCupFullLeaderboardPanel"/> to the contest
/// centre instead; shown in "Legacy.Cup.Leaderboard".
/// </summary>
[Single]
public sealed class LudoMivelLocalCupLeaderboardButtonRouter : Component
{
    const int MostRebinds = 4;

    [MayBeEmpty] public LudoMivelLocalCupFullLeaderboardPanel? fullPanel;
    public bool clearExistingListeners = true;

    /// <summary>For so many frames it also takes the buttons that others make or wire.</summary>
    public int settleRebindFrames = 2;

    protected override void OnEnable() => Run(Settle());

    static void OpenContestCentre() => LudoMivelWebContestCenterLauncher.OpenLocalCup("leaderboard");

    static bool LooksLikeLeaderboardButton(Button button) => button.Node.Name.HoldsAny("leaderboard", "result")
        || button.Node.GetBelow<Label>(inactive: true)?.Text.HoldsAny("leaderboard", "results") == true;

    IEnumerator Settle()
    {
        for (var frame = 0; frame <= Math.Clamp(settleRebindFrames, 0, MostRebinds); frame++)
        {
            Bind();
            yield return null;
        }
    }

    void Bind()
    {
        fullPanel = fullPanel.OrNull() ?? Find.First<LudoMivelLocalCupFullLeaderboardPanel>(inactive: true);
        if (fullPanel is not { } panel) return;
        Button?[] own = [panel.closeButton, panel.backButton, panel.refreshButton];
        foreach (var button in Find.All<Button>(inactive: true).Where(LooksLikeLeaderboardButton))
        {
            if (button.Node.Scene != panel.Node.Scene || own.Contains(button)) continue;
            if (clearExistingListeners) button.Clicked.RemoveAll();
            button.Clicked.Remove(panel.Open);
            button.Clicked.AddOnce(OpenContestCentre);
            button.Interactable = true;
        }
    }
}
