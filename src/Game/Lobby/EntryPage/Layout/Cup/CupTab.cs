namespace LudoMivel.Game;

/// <summary>The views of the cup's page, in the order of their tabs.</summary>
public enum CupTab { Live, Upcoming, Results }
