namespace LudoMivel.Game.Legacy;

/// <summary>One figure of a cup run.</summary>
public sealed record ResultStageCell(Label Name, Label Value);
