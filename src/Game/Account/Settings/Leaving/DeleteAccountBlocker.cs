namespace LudoMivel.Game;

/// <summary>A reason that the backend gives for not deleting an account yet.</summary>
public sealed record DeleteAccountBlocker(string Code, string Message);
