namespace LudoMivel.Game.Tests;

/// <summary>A fault that the monkey has met. It ends the walk.</summary>
sealed class Finding(string message) : Exception(message);
