namespace LudoMivel.Operator;

/// <summary>A request that is not carried out: nothing it did is kept, and the player reads why.</summary>
public sealed class Refusal(int status, string code, string message) : Exception(message)
{
    public int Status { get; } = status;
    public string Code { get; } = code;

    /// <summary>Fields the reply carries beside its code and message.</summary>
    public object? More { get; init; }

    public static Refusal Unknown(string what) =>
        new(404, what.ToUpperInvariant() + "_NOT_FOUND", $"This {what} does not exist.");
}
