namespace LudoMivel.Game;

/// <summary>The entry that history opens on its next visit.</summary>
public sealed record HistoryDetail(int MatchId = 0, string Reference = "")
{
    static readonly PerRun<HistoryDetail?> wanted = new(() => null);

    public static void Want(HistoryDetail? detail) => wanted.Value = detail;

    public static HistoryDetail? Take()
    {
        var detail = wanted.Value;
        wanted.Value = null;
        return detail;
    }
}
