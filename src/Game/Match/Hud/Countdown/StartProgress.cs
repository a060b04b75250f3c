namespace LudoMivel.Game;

/// <summary>How far a match is on its way to the first turn.</summary>
/// <param name="Seconds">What is left of the countdown; none while players are awaited.</param>
readonly record struct StartProgress(int Ready, int Required, int? Seconds)
{
    /// <summary>Without a match nobody is ready, and the matched game says how many will come.</summary>
    public static StartProgress Of(LudoMatchState? match, bool isArena)
    {
        var seats = GameplaySessionData.MaxPlayers is > 0 and var stored ? stored : isArena ? 4 : 2;
        var required = Math.Clamp(match?.GetRequiredPlayersForPreStartSync() ?? seats, 2, 4);
        return new(Math.Clamp(match?.GetReadyPlayersForPreStartSync() ?? 0, 0, required), required,
            match is { IsCountdownRunning: true } ? match.GetCountdownSecondsRemaining() : null);
    }

    public string Count => $"{Ready}/{Required}";
}
