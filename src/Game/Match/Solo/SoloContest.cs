namespace LudoMivel.Game;

/// <summary>All in which a run of one contest differs from a run of the other: its record, and what is sent.</summary>
abstract class SoloContest
{
    public static readonly SoloContest LocalCup = new LocalCupContest(), GlobalCombat = new GlobalCombatContest();

    public static SoloContest Of(string mode) => mode.Word() == SoloRun.LocalCup ? LocalCup : GlobalCombat;

    public abstract string Mode { get; }

    /// <summary>What the player knows the stored run as.</summary>
    public abstract string Name { get; }

    /// <summary>The same for a run of any event.</summary>
    public virtual string NameOf(int eventId) => Name;

    public bool IsLocalCup => this == LocalCup;

    /// <summary>Where its addresses are at the backend.</summary>
    public string Folder => Mode.Replace('_', '-');

    /// <summary>The record holds a run, whatever has become of it.</summary>
    public abstract bool HasRun { get; }

    public abstract string Status { get; }
    public bool IsSubmitted => Status.Equals("submitted", StringComparison.OrdinalIgnoreCase);
    public abstract int MovesAllowed { get; }
    public abstract SoloResumeMarker Marker { get; }

    /// <summary>The record as it stands now.</summary>
    public abstract SoloRunRecord Read();

    public abstract void ApplyConfirmedProgress(int move, int score);

    /// <summary>The last turn is played: there is nothing left to resume or to forfeit.</summary>
    public abstract void MarkFinished();

    public abstract void MarkSoloSubmitted(long score);
    public abstract void StoreBestScore(long score);
    public abstract void Clear();

    /// <summary>Tells the lobby what to open when the player comes home from the result.</summary>
    public abstract void PrepareLanding(bool onLeaderboard, long score);

    public abstract float SubmitPatience { get; }
    public abstract string SubmitJson(FinishedRun run);
    public abstract IEnumerable<(string Name, object Value)> SubmitForm(FinishedRun run);
    public abstract string BuildSubmitFailedMessage(SubmitAttemptResult attempt);
}
