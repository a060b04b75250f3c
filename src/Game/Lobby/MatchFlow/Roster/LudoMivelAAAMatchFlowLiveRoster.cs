/*
 * Keeps one RosterSnapshot for each mode and is the static door to them. Queue replies, the
 * running match and the ready counts come in through the capture and set methods; seat rows,
 * profiles, countries and the permitted stage are read out. Of creates a snapshot on first use, so
 * readers never meet a missing one. Clear has to precede a new search, because a snapshot's
 * matched mark and highest stage do not fall back by themselves.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>The players that the match-flow sheet lists, mode by mode. A solo run has none.</summary>
public static class LudoMivelAAAMatchFlowLiveRoster
{
    static readonly PerRun<Dictionary<FlowMode, RosterSnapshot>> Snapshots = new(() => []);
    static readonly PerRun<Dictionary<string, string>> Logged = new(() => []);

    /// <summary>Every search begins with this.</summary>
    public static void Clear(FlowMode mode)
    {
        Snapshots.Value.Remove(mode);
        // Empties the topics of all modes, so the first line of a new search is logged even if it
        // equals the last one.
        Logged.Value.Clear();
    }

    public static void Capture(FlowMode mode, MatchmakingResponse? reply)
    {
        if (mode.IsSolo || reply is null) return;
        Of(mode).Capture(reply);
        Log.Info($"[MatchFlowTrace] CAPTURE source=BackendQueue mode={mode} profiles={GetBackendProfileCount(mode)} "
            + $"occupied={GetSearchOccupancy(mode)} matched={Of(mode).MatchedAuthoritative}");
    }

    public static void CaptureGameplayState(FlowMode mode, LudoMatchState? match)
    {
        // A match that is missing or not yet valid is ignored, and the roster keeps what the
        // search taught it.
        if (mode.IsSolo || match.OrNull() is not { IsValid: true } running) return;
        Of(mode).CaptureGameplayState(running);
        // Counted in the match itself, so the log can tell a name that the match lacks from one
        // that the roster already has.
        var names = Enumerable.Range(1, mode.Seats).Count(seat => !running.GetSeatDisplayName(seat).IsBlank());
        LogChange($"[MatchFlowRoster] mode={mode}", $"names={names}/{mode.Seats} roster={Of(mode).Signature}");
    }

    public static void SetGameplaySyncState(FlowMode mode, int ready, int required)
    {
        if (mode.IsSolo) return;
        Of(mode).SetGameplaySyncState(ready, required);
        LogChange($"[MatchFlowTrace] CAPTURE source=GameplaySync mode={mode}",
            $"ready={ready}/{required} profiles={GetBackendProfileCount(mode)} rosterPlayers={Of(mode).Players.Count}");
    }

    /// <summary>Only the four-seat modes count their seats while they search.</summary>
    public static void SetSearchOccupancy(FlowMode mode, int occupiedPlayers)
    {
        // At least 1, for the player who searches: a report of 0 is stored as 1, and 7 at four
        // seats as 4.
        if (mode.IsArena) Of(mode).SearchOccupiedPlayers = Math.Clamp(occupiedPlayers, 1, mode.Seats);
    }

    public static int GetSearchOccupancy(FlowMode mode) => mode.IsArena ? Of(mode).Occupied : 0;

    public static int GetBackendProfileCount(FlowMode mode) => Of(mode).ProfileCount;

    /// <summary>
    /// A full roster is proof enough, even if no reply has said that the match is made.
    /// </summary>
    public static bool HasMatchedAuthority(FlowMode mode) => Of(mode).MatchedAuthoritative || Of(mode).IsFull;

    /// <summary>Offered: every seat has its player.</summary>
    public static bool HasRequiredPlayers(FlowMode mode) => Of(mode).IsFull;

    /// <summary>
    /// The players' own flags count only at a full table, because TrueForAll is also true for an
    /// empty list.
    /// </summary>
    public static bool AllRequiredPlayersReady(FlowMode mode) =>
        Of(mode).AllPlayersReady || (Of(mode).IsFull && Of(mode).Players.TrueForAll(player => player.IsReady));

    /// <summary>The sheet shows no stage that it has no evidence for, and never steps back.</summary>
    public static StageId SanitizeStage(FlowMode mode, StageId requested)
    {
        // Refund returns before the bookkeeping below, so it does not raise the highest visible
        // stage.
        if (mode.IsSolo || requested == StageId.Refund) return requested;
        // Start without everyone ready is lowered to Sync, and Found without a confirmed match to
        // Search.
        var stage = requested switch
        {
            StageId.Start when !AllRequiredPlayersReady(mode) => StageId.Sync,
            StageId.Found when !HasMatchedAuthority(mode) => StageId.Search,
            _ => requested,
        };
        var roster = Of(mode);
        // Rests on the order of the StageId values. Once Found was shown, a request for Search
        // still returns Found.
        if (stage > roster.HighestVisibleStage) roster.HighestVisibleStage = stage;
        return roster.HighestVisibleStage;
    }

    /// <summary>The local player first. A solo run keeps the rows that it was given.</summary>
    public static SeatRow[] ResolveSeats(FlowMode mode, SeatRow[]? prototype) =>
        mode.IsSolo ? prototype ?? [] : [.. Enumerable.Range(0, mode.Seats).Select(Of(mode).Row)];

    public static bool TryGetSeatProfile(FlowMode mode, int displayIndex, out string displayName, out string avatarId,
        out string avatarUrl)
    {
        // An index without a player reads from an empty snapshot, so the three texts are "" and
        // the result is false.
        var player = Of(mode).Shown(displayIndex) ?? new();
        (displayName, avatarId, avatarUrl) = (player.Name, player.AvatarId, player.AvatarUrl);
        return displayName != "" || avatarId != "" || avatarUrl != "";
    }

    public static string GetDisplayCountry(FlowMode mode, int displayIndex) =>
        Of(mode).Shown(displayIndex)?.Country ?? "";

    /// <summary>A new one for every search, which tells a sheet that its rows are stale.</summary>
    internal static RosterSnapshot Of(FlowMode mode) =>
        Snapshots.Value.GetValueOrDefault(mode) ?? (Snapshots.Value[mode] = new(mode.Seats));

    static void LogChange(string topic, string signature)
    {
        // The new signature is stored inside the interpolated text, so writing the line and
        // remembering it are one step.
        if (Logged.Value.GetValueOrDefault(topic) != signature) Log.Info($"{topic} {Logged.Value[topic] = signature}");
    }
}
