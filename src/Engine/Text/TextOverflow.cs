namespace LudoMivel.Engine;

/// <summary>What happens to text that finds no room: drawn outside, cut with three dots, or cut.</summary>
public enum TextOverflow { Free, Ellipsis, Cut }
