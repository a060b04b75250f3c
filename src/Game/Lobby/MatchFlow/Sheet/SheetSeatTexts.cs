/*
 * ApplySeatDataOnly compares the mode's roster with the one it last wrote and, when they differ,
 * first resets the rows to placeholders. Over then merges each resolved row with what the labels
 * show, so the labels themselves hold the memory of a search. Shown gives the name and avatar
 * rules alone, without that merge.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;
using static LudoMivel.Game.SeatNames;

namespace LudoMivel.Game;

/// <summary>Writes the roster into a sheet's rows. Within one search no stand-in replaces a player's name.</summary>
[Single]
sealed class SheetSeatTexts : Component
{
    const string Mascot = "🎲";

    RosterSnapshot? written;

    /// <summary>A row as it reads on screen.</summary>
    public static SeatRow Shown(SeatRow row, int index) => Named(row, ResolveSeatDisplayName(row, index), index);

    public void ApplySeatDataOnly(FlowMode mode, StageCopy copy)
    {
        // The sheet outlives a search; the players of the last one must not.
        var roster = LudoMivelAAAMatchFlowLiveRoster.Of(mode);
        // Has to come before Over, which would otherwise keep the names of the former roster.
        if (written != roster) SheetSeat.WritePlaceholders(Node, SheetSeat.Most);
        written = roster;
        var rows = LudoMivelAAAMatchFlowLiveRoster.ResolveSeats(mode, copy.Seats);
        foreach (var (index, seat) in SheetSeat.Of(Node, Math.Min(rows.Length, mode.Seats)))
            seat.Write(Over(seat, rows[index], index));
    }

    static SeatRow Over(SheetSeat seat, SeatRow row, int index)
    {
        var (old, name) = (seat.Name.Reads, ResolveSeatDisplayName(row, index));
        var keepsName = !IsGenericSeatIdentity(old) && IsGenericSeatIdentity(name);
        if (keepsName)
            Log.Warning($"[MatchFlowTrace] BLOCK_GENERIC_REPLACE row={index} oldReal=\"{old}\" attempted=\"{name}\"");
        else if (old != name)
            Log.Info($"[MatchFlowTrace] WRITE row={index} old=\"{old}\" new=\"{name}\" writer=ApplySeatDataOnly");

        // An empty text never clears the label, and a waiting text does not replace what stands
        // beside a kept name.
        string Newer(string text, Node? shown) =>
            text == "" || (keepsName && IsGenericWaitingText(text)) ? shown.Reads.Or(text) : text;
        return Named(row, keepsName ? old : name, index) with
        {
            Subtitle = Newer(row.Subtitle, seat.Subtitle),
            Badge = Newer(row.Badge, seat.BadgeText),
        };
    }

    /// <summary>
    /// Order matters: a waiting row keeps its own name even at index 0, which otherwise is the
    /// local player. Player 3 becomes Opponent, and an empty name becomes Player.
    /// </summary>
    static string ResolveSeatDisplayName(SeatRow row, int index) =>
        row.Waiting ? row.Name.Or("Searching")
        : index == 0 || Same(row.Name, "You") ? LudoMivelSession.PlayerName.Trim()
        : Same(row.Name, "Opponent") || row.Name.StartsWith("Player ", StringComparison.Ordinal) ? "Opponent"
        : row.Name.Or("Player");

    /// <summary>
    /// The initial comes from the name passed in, so it fits a kept name as well.
    /// </summary>
    static SeatRow Named(SeatRow row, string name, int index) => row with
    {
        Name = name,
        Avatar = index == 0 || row.Avatar.Word() is "you" or "" or "?" or Mascot ? Initial(name) : row.Avatar,
    };

    static bool IsGenericWaitingText(string text) =>
        text.Word() is "" or "found" || text.HoldsAny("waiting", "searching", "profile loading");
}
