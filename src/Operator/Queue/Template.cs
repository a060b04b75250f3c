using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>One kind of match that can be entered: what it costs, what it pays, how long it lasts.</summary>
public sealed record Template(int Id, int EntryFeeId, string Mode, decimal Fee, string Currency, bool IsElite = false)
{
    public const int PlatformFeePercent = 10;

    public bool IsArena => Mode == "arena";
    public bool IsFree => Fee == 0;
    public string Variant => IsElite ? "elite" : "classic";
    public string Title =>
        IsFree ? "Practice Duel" : $"{(IsElite ? "Elite" : "Classic")} {(IsArena ? "Arena" : "Duel")}";

    /// <summary>The word by which requests name its queue.</summary>
    public string Queue => IsElite ? "elite" : Mode;

    public int Seats => IsArena ? 4 : 2;
    public int Winners => IsArena ? 2 : 1;
    public int MatchSeconds => IsArena ? MatchClocks.Arena : MatchClocks.Duel;
    public int TurnSeconds => MatchClocks.Turn;
    public int FirstPercent => IsArena ? 65 : 100;
    public int SecondPercent => 100 - FirstPercent;
    public decimal Pool => Fee * Seats * (100 - PlatformFeePercent) / 100;

    /// <summary>Of a match with as many winners as it may have.</summary>
    public decimal FirstPrize => decimal.Round(Pool * FirstPercent / 100, 2);

    /// <summary>News of a match that did not come about, and what has become of the fee if there was one.</summary>
    public string WithRefund(string news) => IsFree ? news : $"{news} Your entry fee has been refunded.";

    /// <summary>The academy's Duel, which is the same in every currency.</summary>
    public static readonly Template Practice = new(801, 801, "practice_duel", 0, "");

    public static readonly Template[] OfEveryKind = [.. EntryFees.All.SelectMany(fees => fees.Templates()), Practice];

    public static Template WithId(int id) => OfEveryKind.First(t => t.Id == id);

    public static Template[] Offered(string currency, bool elite = false) =>
        Array.FindAll(OfEveryKind, t => t.Currency == currency && t.IsElite == elite);

    /// <summary>The template a player chose, by its fee id, its own id, or mode and amount.</summary>
    public static Template? Chosen(Ask ask)
    {
        if (ask.Text("mode") == Practice.Mode) return Practice;
        var offered = Offered(ask.Player.Currency);
        return offered.FirstOrDefault(t => t.EntryFeeId == ask.Int("entry_fee_id"))
            ?? offered.FirstOrDefault(t => t.Id == ask.Int("template_id"))
            ?? offered.FirstOrDefault(t => t.Mode == ask.Text("mode") && t.Fee == ask.Money("entry_fee"));
    }
}
