namespace LudoMivel.Operator;

/// <summary>
/// A request that is not carried out, and why. Thrown, nothing that the request did is kept. Returned as the answer,
/// all of it is: so a wrong code still counts as a try.
/// </summary>
public sealed class Refusal(int status, string code, string message) : Exception(message)
{
    public int Status { get; } = status;
    public string Code { get; } = code;

    /// <summary>Fields the reply carries beside its code and message.</summary>
    public object? More { get; init; }

    public static Refusal Invalid(string message) => new(400, "INVALID_PAYLOAD", message);

    public static Refusal Unreadable() => Invalid("The request could not be read.");

    public static Refusal Unknown(string what) =>
        new(404, what.ToUpperInvariant().Replace(' ', '_') + "_NOT_FOUND", $"This {what} does not exist.");
}
