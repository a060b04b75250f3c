namespace LudoMivel.Game;

/// <summary>The object of the scene that is the panel of an id.</summary>
public sealed record ScenePanelBinding(HomePanelId Id, Node Root);
