namespace LudoMivel.Game;

/// <summary>Whom a scene wants told, once and in this order, when its refresh is on the panel.</summary>
public sealed record SceneRefreshCallbacks(Action?[] Completed, Action? CountdownStarted);
