namespace LudoMivel.Game;

/// <summary>A button's colours under the pointer. Without disabled ones it keeps the others.</summary>
public sealed record PointerColors(CupColors Normal, CupColors Hover, CupColors Pressed, CupColors? Disabled = null);
