namespace LudoMivel.Game;

/// <summary>
/// Finished runs that the backend has not answered for. They outlast the app and the sign-in, and go from home.
/// </summary>
public sealed class UnsentRuns : Component
{
    const string Key = "LM_SOLO_UNSENT_RUNS_V1";
    const int Most = 10;

    /// <summary>One that we do not know may pass; after ten minutes of them it will not.</summary>
    const int MostRefusals = 30;

    const float FirstPause = 1, Pause = 20;

    /// <summary>Of the signed-in player.</summary>
    public static bool Any => Own.Count > 0;

    static List<FinishedRun> All => Json.Read<List<FinishedRun>>(SecurePrefs.GetString(Key)) ?? [];
    static List<FinishedRun> Own => All.FindAll(run => run.User == AuthService.GetUserId());

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.Home || !Any) return;
        var node = new Node(nameof(UnsentRuns));
        node.MoveTo(scene);
        node.Add<UnsentRuns>();
    }

    internal static bool Holds(string mode, long runId) => All.Exists(run => (run.Mode, run.RunId) == (mode, runId));

    internal static void Add(FinishedRun run) => Write([.. Without(run.Run).TakeLast(Most - 1), run]);

    internal static void Remove(SoloRun run)
    {
        if (Holds(run.Mode, run.RunId)) Write([.. Without(run)]);
    }

    protected override void OnStart() => Run(Deliver());

    static IEnumerable<FinishedRun> Without(SoloRun run) => All.Where(other => other.Run != run);

    static void Write(FinishedRun[] runs)
    {
        if (runs.Length == 0) SecurePrefs.DeleteKey(Key);
        else SecurePrefs.SetString(Key, Json.Write(runs));
    }

    static IEnumerator Deliver()
    {
        for (var pause = FirstPause; Any; pause = Pause)
        {
            yield return Wait.RealSeconds(pause);
            foreach (var run in Own)
            {
                var submission = new RunSubmission(run);
                yield return submission.Send();
                Take(run, submission.Attempt);
            }
        }
    }

    static void Take(FinishedRun run, SubmitAttemptResult attempt)
    {
        var score = $"Your {SoloContest.Of(run.Mode).NameOf(run.EventId)} score of {run.Score}";
        if (attempt.Accepted) HomeLobby.Tell($"{score} has been submitted.");
        else if (attempt.IsFinal || attempt.IsRefused && run.Refusals >= MostRefusals)
        {
            RunTraces.Clear(run.Run);
            HomeLobby.Tell($"{score} was not accepted.\n{attempt.Message}".Trim());
        }
        else if (attempt.IsRefused && Holds(run.Mode, run.RunId)) Add(run with { Refusals = run.Refusals + 1 });
    }
}
