namespace LudoMivel.Game;

/// <summary>Marks the page of the history. The prototype layout does all else.</summary>
[Single]
public sealed partial class HistoryReferenceTheme : Component;
