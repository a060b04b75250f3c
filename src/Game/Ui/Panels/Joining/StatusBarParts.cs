namespace LudoMivel.Game;

/// <summary>A status bar, with its parts when it was built in code.</summary>
public sealed record StatusBarParts(
    Node Bar, Label? TimeText = null, Label? NetworkText = null, Label? BatteryText = null, Node? OnlineIcon = null);
