namespace LudoMivel.Operator;

/// <summary>One address and its endpoint.</summary>
/// <param name="Answer">Gives the fields of a success, a <see cref="Reply"/> or a <see cref="Refusal"/>.</param>
public sealed record Route(string Method, string Path, Access Access, Func<Ask, object> Answer)
{
    public int LongestBody { get; init; } = Bounds.Body;

    /// <summary>The field of an upload's picture, and how large that may stay.</summary>
    public (string Field, int LongestSide)? Picture { get; init; }
}
