namespace LudoMivel.Game;

/// <summary>All that is known of one row of the history, as it is shown.</summary>
/// <param name="MivelBotQuery">A ready question about it.</param>
public sealed record LudoMivelAAAHistoryDetailRecord(
    string Icon, string Title, string Subtitle, string Amount, string Status, string Note, bool IsTransaction,
    string CopyReference, string MivelBotQuery, IReadOnlyList<(string Label, string Value)> Meta)
{
    public static readonly LudoMivelAAAHistoryDetailRecord Empty = new("", "", "", "", "", "", false, "", "", []);

    /// <summary>The reference is one that the backend gave, and not just the row's number in its own list.</summary>
    public bool HasOwnReference { get; init; } = true;

    /// <summary>The <see cref="TextGraphic.Sense"/> of the subtitle, which may name them.</summary>
    public string Opponents =>
        LookupMeta("Opponents / players") is var names && PlayerNames.IsFormer(names) ? "" : names;

    /// <summary>The value under the first of these labels that it has; else empty.</summary>
    public string LookupMeta(params string[] labels) =>
        labels.SelectMany(label => Meta.Where(row => row.Label.SameAs(label))).FirstOrDefault().Value ?? "";
}
