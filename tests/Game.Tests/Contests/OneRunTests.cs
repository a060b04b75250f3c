/*
 * Plays two different contests one after the other in the same app and checks that the second
 * shows its own title, best score and result. The first run goes all the way to its result, so
 * that whatever it leaves in the session could leak into the second.
 */
namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>What was played before shows neither on the board of a run nor on its result.</summary>
public sealed class OneRunTests : IDisposable
{
    readonly WholeApp app = new();

    [Theory]
    [InlineData("mivel_cup", "local_cup", "Ridero Var · Match", "Tournament result")]
    [InlineData("global_combat", "local_cup", "Ridero Var · Match", "Tournament result")]
    [InlineData("local_cup", "mivel_cup", "MIVEL CUP", "Mivel Cup result")]
    [InlineData("local_cup", "global_combat", "Global Combat · Match", "Tournament result")]
    [InlineData("mivel_cup", "global_combat", "Global Combat · Match", "Tournament result")]
    public void A_run_is_shown_as_its_own_contests(string before, string contest, string board, string result)
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        RunLobby.Play(app, before);
        RunLobby.PlayToResult(app);
        Hand.Tap("Home");
        app.WaitForScene(SceneNames.Home);

        RunLobby.Play(app, contest);
        Hand.WaitFor("Your turn — roll the dice", 20);
        Hand.WaitFor(board);
        // The best score must be 0 although a run has just been finished elsewhere, and the
        // heading MIVEL CUP may show on its own board alone.
        Assert.Equal((board == "MIVEL CUP", "0"), (Hand.Sees("MIVEL CUP"), Below("BEST SCORE")));
        RunLobby.PlayToResult(app);
        Hand.WaitFor(result);
        Assert.Empty(app.Errors);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Skips to the first visible label with the caption and takes the label after it, so it relies
    /// on the order in which Find lists them.
    /// </summary>
    static string Below(string caption) =>
        Find.All<Label>().SkipWhile(label => label.Text != caption || !label.Node.IsShown).ElementAt(1).Text;
}
