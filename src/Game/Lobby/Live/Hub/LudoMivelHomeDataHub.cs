/*
 * Keeps one current snapshot of the lobby's figures and raises an event when its content changes.
 * The narrower Apply methods copy the current snapshot with their own group of values replaced,
 * and all end in ApplySnapshot, which normalizes, compares, stores and announces. The first hub to
 * wake registers itself and survives scene loads, while a later one destroys its node. A listener
 * that joins late should read Current, since the event is not repeated for it.
 */
namespace LudoMivel.Game;

/// <summary>Holds the lobby's figures for the whole run, and tells when they change.</summary>
public sealed class LudoMivelHomeDataHub : Component
{
    static LudoMivelHomeDataHub? registered;
    int acceptedVersion;
    int? playerId;

    public static LudoMivelHomeDataHub? Instance => registered.OrNull();

    public bool LogUpdates { get; set; } = true;
    public LudoMivelHomeSnapshot Current { get; private set; } = LudoMivelHomeSnapshot.Loading;

    public event Action<LudoMivelHomeSnapshot>? SnapshotChanged;

    /// <summary>
    /// Looks for an inactive hub before making one, because a hub that has not woken is not yet
    /// registered.
    /// </summary>
    public static LudoMivelHomeDataHub FindOrCreate() => Instance
        ?? Find.First<LudoMivelHomeDataHub>(inactive: true)
        ?? new Node(nameof(LudoMivelHomeDataHub)).Add<LudoMivelHomeDataHub>();

    protected override void OnWake()
    {
        // Leaves before registering, so the hub that listeners already hold stays the one in use.
        if (Instance is not null)
        {
            Log.Warning("[LudoMivelHomeDataHub] Duplicate hub found. Keeping the first one.");
            Node.Destroy();
            return;
        }
        registered = this;
        Node.KeepAcrossLoads();
    }

    /// <summary>
    /// Gives listeners that joined before the start the figures held so far, even if nothing has
    /// changed.
    /// </summary>
    protected override void OnStart() => SnapshotChanged?.Invoke(Current);

    /// <summary>Whose figures it holds from now on: the next player of a device sees none of the last one's.</summary>
    public void BelongTo(int userId)
    {
        // The first player named keeps what has already come in, and so does the same player named
        // again. Only a change from one id to another resets the figures to their loading state.
        if (playerId is { } before && before != userId) ApplySnapshot(LudoMivelHomeSnapshot.Loading);
        playerId = userId;
    }

    /// <summary>
    /// Normalizing must come first: the comparison needs fee lists that are not null, and Current
    /// is already in that form. A blank balance thus equals a held "Loading" and raises no event.
    /// </summary>
    public void ApplySnapshot(LudoMivelHomeSnapshot snapshot)
    {
        snapshot = snapshot.Normalize();
        if (snapshot.SaysTheSameAs(Current))
        {
            Note($"snapshotIgnored reason=equivalent_payload version={acceptedVersion}");
            return;
        }
        // Stored before the event, so a listener that reads Current sees the new figures.
        Current = snapshot;
        // The version is counted up while the text is built, so it advances even when logging is
        // off.
        Note($"snapshotAccepted version={++acceptedVersion}");
        SnapshotChanged?.Invoke(Current);
    }

    /// <summary>
    /// A blank initial is made from the name: "ada" gives "A".
    /// </summary>
    public void ApplyIdentity(string playerName, string avatarInitial) => ApplySnapshot(Current with
    {
        PlayerName = playerName,
        AvatarInitial = string.IsNullOrWhiteSpace(avatarInitial)
            ? LudoMivelHomeSnapshot.MakeInitial(playerName)
            : avatarInitial,
    });

    /// <summary>
    /// A blank value does not keep the old one; Normalize turns a blank balance into "Loading".
    /// </summary>
    public void ApplyWallet(string currencyCode, string walletBalance, string wyvornCoins) => ApplySnapshot(
        Current with { CurrencyCode = currencyCode, WalletBalance = walletBalance, WyvornCoins = wyvornCoins });

    public void ApplyNotifications(string unreadCount) =>
        ApplySnapshot(Current with { NotificationCount = unreadCount });

    public void ApplyGlobalCombat(string title, string subtitle, string prizePool, string entryLabel,
        string joinedLabel, string leftLabel, string timerLabel, bool enabled) => ApplySnapshot(Current with
        {
            CombatTitle = title,
            CombatSubtitle = subtitle,
            CombatPrizePool = prizePool,
            CombatEntryLabel = entryLabel,
            CombatJoinedLabel = joinedLabel,
            CombatLeftLabel = leftLabel,
            CombatTimerLabel = timerLabel,
            CombatEnabled = enabled,
        });

    public void ApplyLaunchConfig(bool duelEnabled, bool arenaEnabled, bool practiceEnabled, bool combatEnabled,
        bool rideroVarEnabled) => ApplySnapshot(Current with
        {
            DuelEnabled = duelEnabled,
            ArenaEnabled = arenaEnabled,
            PracticeEnabled = practiceEnabled,
            CombatEnabled = combatEnabled,
            RideroVarEnabled = rideroVarEnabled,
        });

    public void ApplyDailyBonus(bool available, string title, string subtitle) => ApplySnapshot(
        Current with { DailyBonusAvailable = available, DailyBonusTitle = title, DailyBonusSubtitle = subtitle });

    public void ApplyStats(string onlineNow, string liveMatches, string paidToday) =>
        ApplySnapshot(Current with { OnlineNow = onlineNow, LiveMatches = liveMatches, PaidToday = paidToday });

    /// <summary>
    /// If neither arena percentage is above zero, Normalize puts in 65 and 35.
    /// </summary>
    public void ApplyEntryFees(int[]? duelFees, int[]? arenaFees, float platformFeePercent, float arenaFirstPercent,
        float arenaSecondPercent) => ApplySnapshot(Current with
        {
            DuelEntryFees = duelFees ?? [],
            ArenaEntryFees = arenaFees ?? [],
            PlatformFeePercent = platformFeePercent,
            ArenaFirstPercent = arenaFirstPercent,
            ArenaSecondPercent = arenaSecondPercent,
        });

    void Note(string line)
    {
        if (LogUpdates) Log.Info($"[HomeDataHub] {line}");
    }
}
