/*
 * Finds the rows of a sheet by index and gives access to their labels and avatar. The properties
 * search below Row again on each read, so nothing is cached and a missing part reads as null.
 * WritePlaceholders and SheetSeatTexts both put their texts on screen through Write.
 */
using static LudoMivel.Game.LudoMivelAAAMatchFlowPrototypeCopy;

namespace LudoMivel.Game;

/// <summary>One seat row of a match-flow sheet, and its parts.</summary>
readonly record struct SheetSeat(Node Row)
{
    public const int Most = 4;
    public const string PhotoName = "MatchFlowProfilePhoto";

    public Node? Name => Row.MaybeBelow("SeatNameText");
    public Node? Subtitle => Row.MaybeBelow("SeatSubText");
    public Node? Badge => Row.MaybeChild("SeatBadge");
    public Node? BadgeText => Badge?.MaybeChild("Label");
    public Node? Avatar => Row.MaybeChild("Avatar");
    public Node? Initials => Avatar?.MaybeChild("Label");
    public Picture? Photo => Avatar?.MaybeBelow(PhotoName)?.Get<Picture>();

    public bool IsVisible => Row.IsActive && Row.IsSolid;

    public static SheetSeat? At(Node? panel, int index) =>
        panel?.MaybeBelow("MatchFlowSeatList")?.MaybeChild($"MatchFlowSeatRow_{index}") is { } row ? new(row) : null;

    /// <summary>Those of the first rows that the sheet has.</summary>
    public static IEnumerable<(int Index, SheetSeat Seat)> Of(Node panel, int count = Most)
    {
        // A missing row is skipped but the others keep their numbers: of four, without row 1, this
        // yields 0, 2 and 3.
        for (var index = 0; index < count; index++)
            if (At(panel, index) is { } seat) yield return (index, seat);
    }

    /// <summary>The table as a search begins: the local player, and nobody else.</summary>
    public static void WritePlaceholders(Node panel, int count)
    {
        // The session's name comes first, then the saved setting, then You.
        var own = LudoMivelSession.PlayerName.Or(App.Settings.GetText("PLAYER_NAME")).Or("You");
        foreach (var (index, seat) in Of(panel, count))
        {
            seat.Row.Active = true;
            seat.Write(index == 0
                ? new(SeatNames.Initial(own), own, "Ready to play", "Queued")
                : new("O", "Opponent", "Waiting for player", "Searching"));
        }
    }

    public void Write(SeatRow texts)
    {
        Initials.Put(texts.Avatar);
        Name.Put(texts.Name);
        // Set on every write, since the same label shows a generic name at one time and a player's
        // at another.
        Name?.Get<Label>()?.Verbatim = !SeatNames.IsGenericSeatIdentity(texts.Name);
        Subtitle.Put(texts.Subtitle);
        BadgeText.Put(texts.Badge);
    }
}
