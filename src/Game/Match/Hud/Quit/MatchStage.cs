namespace LudoMivel.Game;

/// <summary>Decides what a quit costs: only a running match can be forfeited.</summary>
enum MatchStage { Starting, Running, Ended }
