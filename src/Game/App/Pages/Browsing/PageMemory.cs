namespace LudoMivel.Game;

/// <summary>How the player left a page: how far down, and what stood in its fields.</summary>
public sealed record PageMemory(float Scrolled, ILookup<string, string> Entered);
