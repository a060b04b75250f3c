using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Brings a matched game into its room.</summary>
public sealed class GameplaySessionLauncher : Component
{
    static readonly PerRun<string> liveMatch = new(() => "");

    /// <summary>The local player's seat, 0 while it is not known.</summary>
    public int LocalLogicalSeat { get; set; }

    public bool HasPlayableSeat => LocalLogicalSeat > 0;

    public static bool IsBackendLiveConfirmedForCurrentMatch(string? matchId) =>
        !matchId.IsBlank() && matchId!.Trim() == liveMatch.Value;

    /// <summary>The backend says that this match may start.</summary>
    public static void ConfirmBackendLive(string matchId) => liveMatch.Value = matchId.Trim();
}
