namespace LudoMivel.Game;

/// <summary>Where a contest event stands. None is for a missing event, or one without an id.</summary>
public enum LudoMivelTournamentLifecycleStage { None, Live, Upcoming, Ended, Settled }
