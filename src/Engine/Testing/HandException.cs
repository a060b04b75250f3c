namespace LudoMivel.Engine;

/// <summary>A player could not have done this. The message names a picture of the screen at that moment.</summary>
public sealed class HandException(string message) : Exception(message);
