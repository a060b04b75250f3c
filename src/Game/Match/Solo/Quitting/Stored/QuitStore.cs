namespace LudoMivel.Game;

/// <summary>What one contest remembers of its runs that end early, also over a restart.</summary>
sealed class QuitStore(string mode, QuitRules rules)
{
    public RunMark ExplicitQuit { get; } = new(rules.ExplicitQuitKeys + "IN_FLIGHT",
        rules.ExplicitQuitKeys + "REQUESTED_AT_UTC", rules.ExplicitQuitKeys + "RUN");

    public RunMark Paused { get; } = new(rules.PauseKey + "_SET", rules.PauseKey, rules.PauseKey + "_RUN");
    public RunMark GraceExpired { get; } = new(rules.GraceKey, rules.GraceKey + "_AT_UTC", rules.GraceKey + "_RUN");
    public PendingQuits Pending { get; } = new(mode, rules);
    public RejoinMark Rejoin { get; } = new(rules.RejoinKey);
}
