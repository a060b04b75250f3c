namespace LudoMivel.Game;

/// <summary>
/// Deposits whose outcome is not known yet. They outlast a match, a restart and the other players of this device; home
/// asks about those that no deposit screen follows any more.
/// </summary>
public sealed class PendingDeposits : Component
{
    const string Key = "LudoMivel.PendingDeposits";
    const float Pause = 5;

    /// <summary>Long before that the history tells what has become of it.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromDays(7);

    double askAt;
    Routine? asking;

    static List<Pending> Stored => Json.Read<List<Pending>>(App.Settings.GetText(Key)) ?? [];

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.Home) return;
        var node = new Node(nameof(PendingDeposits));
        node.MoveTo(scene);
        node.Add<PendingDeposits>();
    }

    internal static void Add(FollowedDeposit deposit) => Store([.. Without(deposit.StatusPath),
        new(LudoMivelSession.UserId, deposit.StatusPath, deposit.Confirmed, App.Clock.UtcNow.Ticks)]);

    internal static void Remove(string statusPath) => Store([.. Without(statusPath)]);

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime < askAt || asking is { Done: false }) return;
        askAt = App.Clock.RealTime + Pause;
        if (App.Settings.Has(Key)) asking = Run(AskAboutAll());
    }

    static IEnumerator AskAboutAll()
    {
        foreach (var pending in Stored)
        {
            if (App.Clock.UtcNow.Ticks - pending.SinceTicks > Longest.Ticks) Remove(pending.StatusPath);
            else if (pending.UserId == LudoMivelSession.UserId && !IsOnScreen(pending)
                && PayoutWords.SignedInLine is { } line)
            {
                LudoMivelBackendResult? result = null;
                line.Get(pending.StatusPath, reply => result = reply);
                yield return Wait.Until(() => result is not null);
                var outcome = FollowedDeposit.Judge(result!, pending.Confirmed);
                if (outcome.Terminal) Tell(pending, outcome);
            }
        }
    }

    static bool IsOnScreen(Pending pending) => Find.All<LudoMivelAAADepositPanelBackendBinder>()
        .Exists(screen => screen.Follows(pending.StatusPath));

    static void Tell(Pending pending, DepositPollResult outcome)
    {
        Remove(pending.StatusPath);
        HomeLobby.Tell(outcome.Message);
        if (!outcome.Paid) return;
        DigitalOrders.MoneyMoved();
        LudoMivelSceneNavigator.Active?.NotifyMivelShopTopUpDepositSucceeded();
    }

    static IEnumerable<Pending> Without(string statusPath) =>
        Stored.Where(pending => pending.StatusPath != statusPath);

    static void Store(Pending[] all)
    {
        if (all.Length > 0) App.Settings.SetText(Key, Json.Write(all));
        else App.Settings.Delete(Key);
        App.Settings.Save();
    }

    sealed record Pending(int UserId, string StatusPath, string Confirmed, long SinceTicks);
}
