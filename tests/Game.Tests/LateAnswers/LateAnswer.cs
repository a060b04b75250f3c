namespace LudoMivel.Game.Tests;

/// <summary>
/// A tap whose answer comes late, and what the player does meanwhile. Taps are written one after another with " > "
/// between them: an object's name or a text, "Back", "field=text" to fill a field, a link into the app, or "3 s" to wait.
/// </summary>
/// <param name="Name">What is told of it when it fails.</param>
public sealed record LateAnswer(string Name)
{
    /// <summary>From home to the tap that asks.</summary>
    public required string Taps { get; init; }

    /// <summary>A part of the address that is held back from that last tap on.</summary>
    public required string Held { get; init; }

    public string Meanwhile { get; init; } = "";

    /// <summary>What is left of D 1,000 once the answer is in.</summary>
    public decimal Cash { get; init; } = 1000;

    /// <summary>Stands on the screen then, with nothing over it.</summary>
    public required string Sees { get; init; }

    /// <summary>Stands there neither before the answer nor after it.</summary>
    public string Lacks { get; init; } = "";

    /// <summary>Goes on from there, and must do what it always does.</summary>
    public string Next { get; init; } = "";

    public string NextSees { get; init; } = "";

    public decimal? NextCash { get; init; }

    /// <summary>What the operator or the app needs first.</summary>
    public Action<WholeApp>? Before { get; init; }

    public override string ToString() => Name;
}
