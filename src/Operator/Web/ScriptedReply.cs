using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>What the next answers of one address say instead of the truth: the way to try rare cases.</summary>
/// <param name="Path">The address without its host, such as "match/submit-settlement.php".</param>
public sealed record ScriptedReply(string Path)
{
    /// <summary>How many answers it changes.</summary>
    public int Times { get; init; } = 1;

    /// <summary>The request is not carried out at all; otherwise only its answer changes.</summary>
    public bool Undone { get; init; }

    /// <summary>Another HTTP status; 0 keeps the true one.</summary>
    public int Status { get; init; }

    /// <summary>Fields laid over the true answer.</summary>
    public JsonObject? Fields { get; init; }

    /// <summary>Keeps only this many bytes of the answer.</summary>
    public int? CutAt { get; init; }

    /// <summary>The connection ends without an answer.</summary>
    public bool Lost { get; init; }

    public double DelaySeconds { get; init; }
}
