namespace LudoMivel.Game;

/// <summary>Carries home the reason why a match was left, also over a restart, and shows it there once.</summary>
public static class LeftMatchHomeNotice
{
    public const string RemovedForSkips =
        "You were removed from the match after 3 skipped turns. You can join another game now.";

    const string Prefix = "LW_LEFT_MATCH_NOTICE_", Pending = Prefix + "PENDING";
    const string Path = "match/get-leave-notice.php";
    const float Patience = 6, TimeToRead = 2;

    static readonly string[] Keys = ["PENDING", "TITLE", "MESSAGE", "DETAIL", "STATUS", "BUTTON"];
    static readonly float[] PausesBeforeAsking = [0, 0.3f, 0.7f, 1.2f];
    static readonly StoredOwner Owner = new(Prefix + "USER_ID");
    static readonly PerRun<bool> explicitQuitInProgress = new(() => false);

    /// <summary>The stored notice is on the screen. It stays stored until it can have been read.</summary>
    static readonly PerRun<bool> isShown = new(() => false);

    public static bool HasPendingNotice => App.Settings.GetInt(Pending) == 1 && !Owner.IsAnother && !isShown.Value;

    /// <summary>The player has confirmed the quit, and has not yet put away its notice.</summary>
    public static bool IsExplicitQuitInProgress => explicitQuitInProgress.Value;

    /// <summary>A quit also removes the seat; its own notice wins over the one about skipped turns.</summary>
    public static void MarkPending(string? message)
    {
        if (IsExplicitQuitInProgress && message.Word().Contains("3 skipped turns")) return;
        Write(HomeNotice.Own("Match update", message));
    }

    public static void BeginExplicitQuit()
    {
        explicitQuitInProgress.Value = true;
        Delete();
    }

    public static void CancelExplicitQuit() => explicitQuitInProgress.Value = false;

    public static void MarkExplicitQuitPending(string? message)
    {
        explicitQuitInProgress.Value = true;
        Write(HomeNotice.Own(HomeNotice.Default.Title, message.Or(HomeNotice.Default.Message)));
    }

    /// <summary>Stores the backend's own wording, and tells once whether there was one.</summary>
    public static IEnumerator FetchBackendLeaveNotice(string? matchId, bool explicitQuit, Action<bool>? done)
    {
        var isSignedIn = AuthService.GetAuthToken() != "";
        if (!isSignedIn) Log.Warning("[LeftMatchNotice] Nobody is signed in to ask for the notice.");
        LeaveNoticeResponse? reply = null;
        foreach (var pause in isSignedIn && !matchId.IsBlank() ? PausesBeforeAsking : [])
        {
            if (pause > 0) yield return Wait.RealSeconds(pause);
            var call = DirectPost.Get($"{Path}?match_id={Uri.EscapeDataString(matchId!.Trim())}", Patience);
            yield return call;
            reply = call.Success ? Json.Read<LeaveNoticeResponse>(call.Text) : null;
            if (reply is null) Log.Warning($"[LeftMatchNotice] No answer. http={call.Status} error={call.Error}");
            else if (reply.Final is not null || reply.IsTemporaryDisconnect) break;
        }
        if (reply?.Final is { } notice)
        {
            Log.Info($"[LeftMatchNotice] The backend confirms the exit. match={matchId} reason={notice.reason}");
            explicitQuitInProgress.Value |= explicitQuit;
            Write(notice.ToHomeNotice());
        }
        done?.Invoke(reply?.Final is not null);
    }

    public static void Clear()
    {
        CancelExplicitQuit();
        Delete();
    }

    public static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.Home && mode == SceneMode.Single)
        {
            MarkRead();
            // A quit that lost its board on the way has come to nothing.
            CancelExplicitQuit();
        }
        TryShowForActiveScene();
    }

    /// <summary>For a toast: an app that ends before it can be read tells it at the next start.</summary>
    public static void KeepUntilRead(string message, Component? screen)
    {
        if (screen is not { IsActiveAndEnabled: true } || HasPendingNotice) return;
        MarkPending(message);
        isShown.Value = true;
        screen.Run(AwaitReading());
    }

    public static void MarkRead()
    {
        if (isShown.Value) Delete();
    }

    public static void TryShowForActiveScene()
    {
        if (App.Scenes.Active?.Name != SceneNames.Home || !HasPendingNotice
            || !Interruption.MatchUpdate.MayShow()) return;
        var usual = HomeNotice.Default;
        var notice = new HomeNotice(Read("TITLE", usual.Title), Read("MESSAGE", usual.Message),
            Read("DETAIL", usual.Detail), Read("STATUS", usual.Status), Read("BUTTON", usual.Button));
        isShown.Value = true;
        var card = LeftMatchCard.ShowPopup(notice);
        card.Run(AwaitReading());
        card.Run(MakeWay(card));
    }

    static IEnumerator AwaitReading()
    {
        yield return Wait.RealSeconds(TimeToRead);
        MarkRead();
    }

    /// <summary>It leaves free a search that was asked for before it came; unread, it comes again after that.</summary>
    static IEnumerator MakeWay(LeftMatchCard card)
    {
        while (Interruption.MatchUpdate.MayShow(card.Node)) yield return Wait.RealSeconds(Interruption.LookEvery);
        isShown.Value = false;
        card.Node.Destroy();
    }

    static string Read(string key, string fallback) => App.Settings.GetText(Prefix + key, fallback);

    static void Write(HomeNotice notice)
    {
        isShown.Value = false;
        App.Settings.SetInt(Pending, 1);
        App.Settings.SetText(Prefix + "TITLE", notice.Title);
        App.Settings.SetText(Prefix + "MESSAGE", notice.Message);
        App.Settings.SetText(Prefix + "DETAIL", notice.Detail);
        App.Settings.SetText(Prefix + "STATUS", notice.Status);
        App.Settings.SetText(Prefix + "BUTTON", notice.Button);
        Owner.Claim();
        App.Settings.Save();
    }

    static void Delete()
    {
        isShown.Value = false;
        foreach (var key in Keys) App.Settings.Delete(Prefix + key);
        Owner.Forget();
        App.Settings.Save();
    }
}
