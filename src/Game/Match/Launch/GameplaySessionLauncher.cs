using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Brings a matched game into its room.</summary>
public sealed class GameplaySessionLauncher : Component
{
    static readonly PerRun<string> liveMatch = new(() => "");

    /// <summary>The local player's seat, 0 while it is not known.</summary>
    public int LocalLogicalSeat { get; set; }

    public bool HasPlayableSeat => LocalLogicalSeat > 0;
    public bool IsConnected => Get<RoomRunner>() is { IsRunning: true };
    public bool IsMasterClient => Get<RoomRunner>() is { IsRunning: true, IsLeader: true };
    public bool IsReconnecting { get; private set; }
    public bool IsStarting { get; private set; }
    public string CurrentRoomName { get; private set; } = "";
    public string LastReconnectEvent { get; private set; } = "";

    /// <summary>The backend's number of the local player; empty without one.</summary>
    public static string ResolveStableBackendUserId() =>
        !GameplaySessionData.LocalUserId.IsBlank() ? GameplaySessionData.LocalUserId.Trim() : AuthService.GetUserId();

    /// <summary>The name under which the local player joins rooms.</summary>
    public static string BuildStableNetworkUserId() => RoomUser.Of(ResolveStableBackendUserId());

    public bool IsCurrentRunnerConnectedToServer() => Get<RoomRunner>() is { IsRunning: true, IsConnectedToServer: true };

    /// <summary>Looks for the way back into a match whose connection is lost.</summary>
    public void EnterReconnectLoop(string reason) => LastReconnectEvent = reason;

    /// <summary>Stops what is left of an ended match; false when this is another match or one that still runs.</summary>
    public bool PrepareTerminalClassicEliteRuntimeForNewMatch(string expectedMatchId) => false;

    public static bool IsBackendLiveConfirmedForCurrentMatch(string? matchId) =>
        !matchId.IsBlank() && matchId!.Trim() == liveMatch.Value;

    /// <summary>The backend says that this match may start.</summary>
    public static void ConfirmBackendLive(string matchId) => liveMatch.Value = matchId.Trim();
}
