namespace LudoMivel.Game;

/// <summary>A page that is wanted, with the filled form that asks for it, if any.</summary>
public sealed record PageRequest(Uri Address, HttpBody? Form = null);
