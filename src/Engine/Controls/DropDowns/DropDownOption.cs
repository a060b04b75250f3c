namespace LudoMivel.Engine;

/// <summary>One choice of a drop-down.</summary>
public sealed record DropDownOption(string Text, Sprite? Picture = null);
