namespace LudoMivel.Game;

/// <summary>
/// Deposits whose outcome is not known yet. They outlast a match, a restart and the other players of this device; home
/// asks about those that no deposit screen follows any more.
/// </summary>
public sealed class PendingDeposits : Component
{
    const string Key = "LudoMivel.PendingDeposits";
    const float Pause = 5, TimeToRead = 2;

    /// <summary>Long before that the history tells what has become of it.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromDays(7);

    /// <summary>Nobody expects to be led back to a purchase of days ago.</summary>
    static readonly TimeSpan PackLife = TimeSpan.FromDays(1);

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
        new(LudoMivelSession.UserId, deposit.StatusPath, deposit.Confirmed, App.Clock.UtcNow.Ticks,
            LudoMivelSceneNavigator.Active?.PackToResume ?? "")]);

    internal static void Remove(string statusPath) => Store([.. Without(statusPath)]);

    /// <summary>The player is back at the pack that was to be paid for, has bought one, or has given it up.</summary>
    internal static void ForgetPack()
    {
        if (Stored is { Count: > 0 } all)
            Store([.. all.Where(pending => !IsOwn(pending) || !pending.IsPaid)
                .Select(pending => IsOwn(pending) ? pending with { Pack = "" } : pending)]);
    }

    /// <summary>Home may first lead on to a page of its own, such as that of the next match.</summary>
    protected override void OnStart() => askAt = App.Clock.RealTime + TimeToRead;

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime < askAt) return;
        askAt = App.Clock.RealTime + Pause;
        if (!App.Settings.Has(Key)) return;
        GoOnWithPack();
        if (asking is not { Done: false }) asking = Run(AskAboutAll());
    }

    IEnumerator AskAboutAll()
    {
        foreach (var pending in Stored)
        {
            if (pending.IsOlderThan(Longest)) Remove(pending.StatusPath);
            else if (IsOwn(pending) && !pending.IsPaid && !IsOnScreen(pending)
                && PayoutWords.SignedInLine is { } line)
            {
                LudoMivelBackendResult? result = null;
                line.Get(pending.StatusPath, reply => result = reply);
                yield return Wait.Until(() => result is not null);
                // The next player is not told of it; its own hears when back.
                if (!IsOwn(pending)) yield break;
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
        // Its pack may have been forgotten while the backend was asked, and a screen may have told of it.
        if (Stored.Find(other => other.StatusPath == pending.StatusPath) is not { } current) return;
        Remove(pending.StatusPath);
        HomeLobby.Tell(outcome.Message);
        if (!outcome.Paid) return;
        PlayerMoney.Moved();
        if (LudoMivelSceneNavigator.Active is { PackToResume: not null } navigator)
            navigator.NotifyMivelShopTopUpDepositSucceeded();
        else if (!current.Pack.IsBlank())
        {
            Store([.. Stored, current with { IsPaid = true }]);
            askAt = App.Clock.RealTime + TimeToRead;
        }
    }

    /// <summary>A pack paid for since a restart is reviewed once nothing else wants the player.</summary>
    static void GoOnWithPack()
    {
        if (Stored.Find(pending => IsOwn(pending) && pending.IsPaid) is not { } paid
            || LudoMivelSceneNavigator.Active is not { } navigator) return;
        // Who has gone to the shop alone needs no second review.
        if (navigator.MivelShop.OwnsBack || paid.IsOlderThan(PackLife)) ForgetPack();
        else if (Interruption.PackReview.MayShow()) navigator.ReviewPack(paid.Pack);
    }

    static IEnumerable<Pending> Without(string statusPath) =>
        Stored.Where(pending => pending.StatusPath != statusPath);

    static void Store(Pending[] all)
    {
        if (all.Length > 0) App.Settings.SetText(Key, Json.Write(all));
        else App.Settings.Delete(Key);
        App.Settings.Save();
    }

    /// <param name="Pack">Empty for money that is for no pack.</param>
    /// <param name="IsPaid">The player has been told so, and only the pack's review is still to come.</param>
    sealed record Pending(
        int UserId, string StatusPath, string Confirmed, long SinceTicks, string Pack, bool IsPaid = false)
    {
        public bool IsOlderThan(TimeSpan age) => App.Clock.UtcNow.Ticks - SinceTicks > age.Ticks;
    }
}
