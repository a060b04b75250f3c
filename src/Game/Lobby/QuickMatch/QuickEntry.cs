using System.Globalization;

namespace LudoMivel.Game;

/// <summary>A paid entry that is searched for without the lobby.</summary>
/// <param name="Mode">"duel" or "arena".</param>
public sealed record QuickEntry(string Mode, decimal Fee)
{
    static readonly PerRun<QuickEntry> chosen = new(() => new("duel", 10));

    /// <summary>What the searching screen looks for when it opens.</summary>
    public static QuickEntry Chosen
    {
        get => chosen.Value;
        set => chosen.Value = value;
    }

    public bool IsArena => Mode == "arena";
    public int Seats => IsArena ? 4 : 2;
    public string Title => IsArena ? "Arena" : "Duel";

    /// <summary>Names the entry in an address.</summary>
    public string Query =>
        $"mode={Mode}&max_players={Seats}&entry_fee={Fee.ToString("0.##", CultureInfo.InvariantCulture)}";
}
