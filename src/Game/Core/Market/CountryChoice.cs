namespace LudoMivel.Game;

/// <summary>One entry of the list of countries.</summary>
public sealed record CountryChoice(string Code, string Name);
