/*
 * Joins a Phone to a LocalBackend so that a test can play a solo run and disturb it. Requests of
 * the app that have no answer of their own pass through Answer, where Line decides whether they
 * reach the operator. StartRun and Confirm talk to the operator directly, so they work on a bad
 * line too. StartRun comes first, since Move and Confirm need the run it returns; after CloseFor,
 * Show opens the app again. The contest picks the handler, the stored data and the paths
 * throughout.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Game.Tests;

public enum Contest { GlobalCombat, LocalCup }

/// <summary>
/// Error and Silent keep a request from the operator, with a 500 or with no answer at all.
/// HalfReply lets the operator act on it and spoils only what comes back.
/// </summary>
public enum Line { Good, Error, Silent, HalfReply }

/// <summary>A phone that plays runs of one contest against the operator, over a line that can fail.</summary>
sealed class ContestPhone : IDisposable
{
    /// <summary>
    /// The score is also the dice value and the number of steps, so the token goes from step 1 to
    /// step 5.
    /// </summary>
    public const int Event = 9, ScoreOfMove = 4;

    readonly LocalBackend backend = new();
    readonly Contest contest;
    (int Id, string Token) player;

    public ContestPhone(Contest contest)
    {
        this.contest = contest;
        // Set before any run begins, because Confirm reports a roll that the test has chosen.
        backend.Host.Backend.Get<Operator.SoloRuns>().ThrowsDice = false;
        Phone.Otherwise = Answer;
        SignIn("Amie");
    }

    public Phone Phone { get; } = new();
    public Line Line { get; set; }

    bool IsCup => contest == Contest.LocalCup;
    public string Mode => IsCup ? "local_cup" : "global_combat";
    /// <summary>
    /// The name in the form that the paths use: "local_cup" becomes "local-cup".
    /// </summary>
    public string Folder => Mode.Replace('_', '-');
    /// <summary>
    /// Counts quits that were sent, whether or not an answer came.
    /// </summary>
    public HttpRequest[] Quits => Phone.Sent(Folder + (IsCup ? "/quit-run.php" : "/abandon-entry.php"));

    public int StoredRun => IsCup ? LocalCupSessionData.RunId : GlobalCombatSessionData.RunId;

    public bool IsQuitWaiting =>
        App.Settings.Has(IsCup ? "LUDOMIVEL_LOCAL_CUP_PENDING_QUIT" : "LM_GC_CHECKPOINT_FORFEIT_PENDING");

    /// <summary>
    /// Gives -1 when no score is stored, which keeps that apart from a score of 0.
    /// </summary>
    public int ShownScore => App.Settings.GetInt(IsCup ? "LocalCupFinalScore" : "GC_LAST_FORFEIT_CHECKPOINT_SCORE", -1);

    /// <summary>The run that could still be played.</summary>
    public (int Id, string Token)? OpenRun =>
        StoredRun == 0 || (IsCup ? LocalCupSessionData.Status : GlobalCombatSessionData.Status) == "submitted" ? null
        : (StoredRun, IsCup ? LocalCupSessionData.RunToken : GlobalCombatSessionData.RunToken);

    public bool IsBeingQuit => Handler.IsExplicitQuitInFlight;
    public bool IsGraceOver => Handler.IsDisconnectGraceExpiryPending;

    /// <summary>
    /// Fetched at each use, so no instance is held across a restart of the app.
    /// </summary>
    SoloQuitHandler Handler =>
        IsCup ? LudoMivelLocalCupQuitHandler.Instance : LudoMivelGlobalCombatQuitHandler.Instance;

    /// <summary>
    /// The handler changes the event in place, so "play" comes back only if it leaves the action
    /// alone or sets the same.
    /// </summary>
    public string Offer(string status = "live")
    {
        var shown = new LocalCupEventDto { event_id = $" {Event}", status = status, primary_action = "play" };
        Handler.ApplyRequireRejoinOverlay(shown);
        return shown.primary_action;
    }

    public void SignIn(string name)
    {
        player = backend.SignIn(name);
        Phone.SignIn(player.Id, player.Token);
    }

    /// <summary>Joins as the lobby does and opens the board.</summary>
    public (int Id, string Token) StartRun()
    {
        // Starts the run at the operator itself; the app learns of it only through the session
        // data stored below. That has to happen before Show, which at once makes the handler look
        // at the runs.
        var started = backend.Ask("POST", "operator/start-run", "",
            JsonSerializer.Serialize(new { contest = Mode, player_id = player.Id, event_id = Event }));
        var (id, token) = ((int)started["run_id"]!, (string)started["run_token"]!);
        Handler.ClearRequireRejoin();
        if (IsCup)
        {
            LocalCupSessionData.SaveRun(Event, id, token, 30);
            LocalCupSessionData.SetLobbySnapshot(Event, "D 100", 0, null);
        }
        else
            GlobalCombatSessionData.Save(new()
            {
                success = true, @event = new() { event_id = Event, prize_pool_cash = "100" },
                entry = new() { entry_id = id }, run = new() { run_id = id, run_token = token },
            });
        Show(Phone.Board);
        return (id, token);
    }

    /// <summary>A scene opens and looks at what the runs have left.</summary>
    public void Show(string scene)
    {
        if (App.Scenes.Active is null) Phone.Open(scene);
        else Phone.GoTo(scene);
        LookAtRuns();
    }

    public void LookAtRuns()
    {
        Handler.TryEnforceGraceExpiryOnStartup();
        // Gives a request that the check has sent a second to be answered.
        Phone.Pass(1);
    }

    public void CloseFor(double seconds)
    {
        // Read before the kill, since the restart may change the clock. The shift then sets the
        // wall clock to closing time plus the absence: if it still shows closing time after the
        // kill, 70 seconds give a shift of 70. No frame runs in between.
        var closedAt = App.Clock.UtcNow;
        Handler.TryForfeitOnAppQuit();
        Phone.Kill();
        App.Clock.WallShift = closedAt.AddSeconds(seconds) - App.Clock.UtcNow;
    }

    public void ForgetResumeMarker()
    {
        if (IsCup) LocalCupResumeState.Clear();
        else GlobalCombatResumeState.Clear();
    }

    /// <summary>
    /// Goes straight to the handler and leaves the window's focus as it is; tests change that
    /// through App.Frame.
    /// </summary>
    public void Pause(bool paused) => Handler.HandleAppPauseChanged(paused);

    /// <summary>The first move of a run, known to the device alone.</summary>
    public void Move((int Id, string Token) run)
    {
        // The cup keeps the move in its session data, combat under a key with the run's number,
        // such as LM_SOLO_CP_V1_GC_12_LOCAL_MOVE for run 12.
        if (IsCup) LocalCupSessionData.RecordMoveMade(1);
        else App.Settings.SetInt($"LM_SOLO_CP_V1_GC_{run.Id}_LOCAL_MOVE", 1);
    }

    /// <summary>The backend confirms that move; the device may miss the news.</summary>
    public void Confirm((int Id, string Token) run, bool isHeard = true)
    {
        // The order matters, because the state versions form a chain: the roll leads from 10 to
        // 11, the move from 11 to 12, and the checkpoint carries 13.
        Report(run, TurnEventPayload.Of(new RollEvent(1, 1, ScoreOfMove, 10, 11)));
        Report(run, new()
        {
            turn_no = 1, action_type = "move", dice_value = ScoreOfMove, from_step = 1, to_step = 1 + ScoreOfMove,
            score_after = ScoreOfMove, state_version_before = 11, state_version_after = 12,
        });
        var reply = backend.Ask("POST", $"{Folder}/checkpoint.php", player.Token, JsonSerializer.Serialize(new
        {
            operation = "upsert",
            run_id = run.Id,
            run_token = run.Token,
            move_number = 1,
            state_version = 13,
            score_so_far = ScoreOfMove,
            snapshot = new { token_steps = (int[])[1 + ScoreOfMove, 1, 1, 1] },
        }));
        Assert.True((bool)reply["success"]!);
        // Without this the operator holds the checkpoint while the device does not know it was
        // confirmed.
        if (isHeard)
            LudoMivelSoloContestCheckpointState.SaveServerConfirmed(Mode, Event, run.Id, run.Id, 1, ScoreOfMove, 13);
    }

    /// <summary>What the quit control does up to its answer.</summary>
    public (bool Ok, string Message) Quit()
    {
        var answers = new List<(bool, string)>();
        new Node("Menu").Add<Menu>().Run(BeginQuit((ok, message) => answers.Add((ok, message))));
        Phone.Pass(30, step: 0.25);
        // Fails if the quit gave no answer within the thirty seconds, and also if it gave two.
        return Assert.Single(answers);
    }

    public IEnumerator BeginQuit(Action<bool, string> done)
    {
        // This method is no iterator itself, so the mark is set and the context built at the call,
        // before the routine takes its first step.
        Handler.MarkExplicitQuitRequested();
        return Handler.SubmitQuitRoutine(Handler.BuildContext(), done, 20);
    }

    /// <summary>The run in the operator's books: "Active 0", "Forfeited 4".</summary>
    public string Booked((int Id, string Token) run) =>
        backend.Host.Backend.Get<Operator.SoloRuns>().All().Where(row => row.Id == run.Id)
            .Select(row => $"{row.State} {row.Score}").Single();

    public static JsonObject BodyOf(HttpRequest request) => JsonNode.Parse(Phone.TextOf(request))!.AsObject();

    public void Dispose()
    {
        // The phone goes first, because its requests are answered through the backend.
        Phone.Dispose();
        backend.Dispose();
    }

    void Report((int Id, string Token) run, TurnEventPayload turn)
    {
        (turn.run_id, turn.run_token, turn.client_event_id) = (run.Id, run.Token, turn.action_type);
        // The turn travels as JSON in a numbered header and the body stays empty. The action type
        // doubles as the event's id, so ids differ only while a run reports each type once.
        var (status, _) = backend.Send("POST", $"{Folder}/report-turn-event.php",
        [
            new("Authorization", $"Bearer {player.Token}"), new("X-LudoMivel-Turn-Event-Parts", "1"),
            new("X-LudoMivel-Turn-Event-1", Json.Write(turn)),
        ], null, "");
        Assert.Equal(200, status);
    }

    HttpReply? Answer(HttpRequest request)
    {
        if (Line == Line.Silent) return null;
        if (Line == Line.Error) return new(500, "");
        var (status, body) = backend.Send(request.Method, Phone.PathOf(request), request.Headers, request.Body?.Content,
            request.Body?.ContentType ?? "");
        // Eight characters turn {"success":true} into {"succes, which no longer parses, while the
        // status stays as it was. The body must have at least eight.
        return new(status, Line == Line.HalfReply ? body[..8] : body);
    }

    public sealed class Menu : Component;
}
