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

    /// <summary>Paid for since a restart. Its review opens once nothing else wants the player.</summary>
    string? paidPack;

    static List<Pending> Stored => Json.Read<List<Pending>>(App.Settings.GetText(Key)) ?? [];

    public static void HandleSceneLoaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.Home) return;
        var node = new Node(nameof(PendingDeposits));
        node.MoveTo(scene);
        node.Add<PendingDeposits>();
    }

    internal static void Add(FollowedDeposit deposit) => Store([.. Without(deposit.StatusPath),
        new(LudoMivelSession.UserId, deposit.StatusPath, deposit.Confirmed, App.Clock.UtcNow.Ticks,
            LudoMivelSceneNavigator.Active?.PackToResume)]);

    internal static void Remove(string statusPath) => Store([.. Without(statusPath)]);

    /// <summary>The player is back at the pack that was to be paid for, or has given it up.</summary>
    internal static void ForgetPack()
    {
        if (Stored is { Count: > 0 } all)
            Store([.. all.Select(pending => IsOwn(pending) ? pending with { Pack = null } : pending)]);
    }

    protected override void OnUpdate()
    {
        if (paidPack is not null) GoOnWithPack(paidPack);
        if (App.Clock.RealTime < askAt || asking is { Done: false }) return;
        askAt = App.Clock.RealTime + Pause;
        if (App.Settings.Has(Key)) asking = Run(AskAboutAll());
    }

    IEnumerator AskAboutAll()
    {
        foreach (var pending in Stored)
        {
            if (App.Clock.UtcNow.Ticks - pending.SinceTicks > Longest.Ticks) Remove(pending.StatusPath);
            else if (IsOwn(pending) && !IsOnScreen(pending) && PayoutWords.SignedInLine is { } line)
            {
                LudoMivelBackendResult? result = null;
                line.Get(pending.StatusPath, reply => result = reply);
                yield return Wait.Until(() => result is not null);
                var outcome = FollowedDeposit.Judge(result!, pending.Confirmed);
                if (outcome.Terminal) Tell(pending, outcome);
            }
        }
    }

    static bool IsOwn(Pending pending) => pending.UserId == LudoMivelSession.UserId;

    static bool IsOnScreen(Pending pending) => Find.All<LudoMivelAAADepositPanelBackendBinder>()
        .Exists(screen => screen.Follows(pending.StatusPath));

    void Tell(Pending pending, DepositPollResult outcome)
    {
        // It may have been forgotten while the backend was asked.
        var pack = Stored.Find(other => other.StatusPath == pending.StatusPath)?.Pack;
        Remove(pending.StatusPath);
        HomeLobby.Tell(outcome.Message);
        if (!outcome.Paid) return;
        DigitalOrders.MoneyMoved();
        if (LudoMivelSceneNavigator.Active is not { PackToResume: not null } navigator) paidPack = pack ?? paidPack;
        else navigator.NotifyMivelShopTopUpDepositSucceeded();
    }

    void GoOnWithPack(string pack)
    {
        if (LudoMivelSceneNavigator.Active is not { } navigator) return;
        var isFree = GameplayResumeBootstrap.IsHomeFree;
        // Who has gone to the shop alone needs no second review.
        if (!isFree && !navigator.MivelShop.OwnsBack) return;
        paidPack = null;
        if (isFree) navigator.ReviewPack(pack);
    }

    static IEnumerable<Pending> Without(string statusPath) =>
        Stored.Where(pending => pending.StatusPath != statusPath);

    static void Store(Pending[] all)
    {
        if (all.Length > 0) App.Settings.SetText(Key, Json.Write(all));
        else App.Settings.Delete(Key);
        App.Settings.Save();
    }

    sealed record Pending(int UserId, string StatusPath, string Confirmed, long SinceTicks, string? Pack);
}
