namespace LudoMivel.Game;

/// <summary>One of the two lists of the history, besides its records.</summary>
/// <param name="kind">"Txn" or "Game", as in the keys of its rows.</param>
public sealed class HistoryList(string kind)
{
    public string RowPrefix { get; } = $"History{kind}Row_";

    /// <summary>What a view says while the list has no rows.</summary>
    public string Note { get; set; } = "";

    /// <summary>Why the last refresh did not bring it, in words for the player.</summary>
    public string? Problem { get; set; }

    public bool IsRowKey(string? key) => key?.StartsWith(RowPrefix, StringComparison.Ordinal) == true;
}
