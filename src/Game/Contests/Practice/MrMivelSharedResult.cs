/*
 * Turns the outcome of a practice match into a panel model and keeps offering it until the panel
 * accepts it or time runs out. Show is a coroutine: it builds the model once through Build, then
 * tries, pauses and tries again. The panel gets two callbacks, which go through Navigate to the
 * home scene or back to the practice scene. If the panel never accepts, Show logs an error and
 * calls failed.
 */
namespace LudoMivel.Game;

/// <summary>Hands the end of a practice match to the result panel that every match ends on.</summary>
public static class MrMivelSharedResult
{
    const float PatienceSeconds = 10;
    const float PauseSeconds = 0.2f;

    /// <summary>Asks the panel until it shows the result. Winner: -1 none, 0 the player, 1 MrMivel.</summary>
    /// <param name="reason">Why the match ended before its time.</param>
    public static IEnumerator Show(int winner, int humanScore, int botScore, Sprite? humanAvatar, Sprite? botAvatar,
        Action failed, string reason = "")
    {
        var model = Build(winner, humanScore, botScore, humanAvatar, botAvatar);
        model.RunNote = reason;
        // When the result scene cannot be loaded the deadline is already now, so the loop makes
        // one attempt, pauses once and gives up.
        var deadline = App.Clock.RealTime + (App.Scenes.CanLoad(SceneNames.Result) ? PatienceSeconds : 0);
        do
        {
            // Success leaves the coroutine here, so failed is called only after the deadline has
            // passed.
            if (LudoMivelAAAResultPanelPresenter.TryShowMrMivelPractice(model,
                () => Navigate(SceneNames.Home), () => Navigate(MrMivelPracticeController.SceneName))) yield break;
            yield return Wait.RealSeconds(PauseSeconds);
        }
        while (App.Clock.RealTime <= deadline);
        Log.Error("Mr Mivel practice could not open the shared ResultScene. "
            + "Check ResultScene build settings and result bindings.");
        failed();
    }

    public static void Navigate(string scene)
    {
        // Checked first, so a missing scene raises an error that names it before any load is asked
        // for.
        if (!App.Scenes.CanLoad(scene))
            throw new InvalidOperationException("Practice result destination is missing from the build: " + scene);
        App.Scenes.Load(scene);
    }

    /// <summary>
    /// A draw arrives as -1 and takes the default branch, as would any value other than 0 and 1.
    /// </summary>
    public static string Headline(int winner) =>
        winner switch { 0 => "You beat Mr Mivel!", 1 => "Mr Mivel wins", _ => "Practice draw" };

    public static LudoMivelAAAResultPanelModel Build(int winner, int humanScore, int botScore, Sprite? humanAvatar,
        Sprite? botAvatar)
    {
        // Only a loser gets rank 2, so in a draw both rows show 1. LocalRank below follows the
        // same test and must stay in step with this row.
        var human = new LudoMivelAAAResultRankRow(
            Rank: winner == 1 ? "2" : "1", PlayerName: "You", Score: humanScore.ToString(), Avatar: humanAvatar);
        var bot = new LudoMivelAAAResultRankRow(
            Rank: winner == 0 ? "2" : "1", PlayerName: "Mr Mivel", Score: botScore.ToString(), Avatar: botAvatar);
        // The winner's row comes first; in a draw the human's does. With winner 1 the rows are bot
        // "1", human "2", and LocalRank is 2.
        return new LudoMivelAAAResultPanelModel
        {
            State = winner switch
            {
                0 => LudoMivelAAAResultPanelState.Victory,
                1 => LudoMivelAAAResultPanelState.Defeat,
                _ => LudoMivelAAAResultPanelState.Draw,
            },
            LocalRank = winner == 1 ? 2 : 1,
            PanelKicker = "Hard practice",
            PanelTitle = "Mr Mivel Practice",
            HeroTitle = Headline(winner),
            HeroSub = "Mr Mivel · Hard",
            MoneyLabel = "YOUR SCORE",
            MoneyValue = humanScore.ToString(),
            MoneyNote = "No entry fee · No cash rewards",
            StatusPill = "Hard practice",
            PrimaryAction = "Play again",
            SecondaryAction = "Home",
            ShowSecondaryAction = true,
            ShowConfetti = winner == 0,
            RankRows = winner == 1 ? [bot, human] : [human, bot],
        };
    }
}
