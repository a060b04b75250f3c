/*
 * Places the leaderboard's header, footer, buttons, rows and note in units of the safe area's
 * width, and fills in its words. CupLobbyPresentation calls Apply in each late update, which sets
 * the frame and the note every time but runs Write only when the view has a new Shown record or
 * the unit has changed. Write places the rows that the view has already made active and stores the
 * list's height, on which the note and the scroll length then depend.
 */
using System.Globalization;
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Lays the cup's leaderboard out on the grid of 430, and words it for the live or the last cup.</summary>
public sealed class MivelCupLeaderboardLayout : Component, IScreenOwner
{
    public const string AvatarName = "ResultLeaderboardAvatar";

    const float RowHeight = 58, RowsTop = 323, NoteWidth = 348;

    static readonly Words OfLive = new("LIVE TOURNAMENT", "The race is on.",
        "Play your best. Follow the leaderboard as scores are submitted.", "Best valid score",
        "Live ranks can change until the tournament ends and scores are validated.");

    static readonly Words OfPrevious = new("PREVIOUS TOURNAMENT", "Final standings.",
        "Explore the confirmed results from the previous tournament.", "Previous tournament",
        "Previous results reflect the server-confirmed standings.");

    /// <summary>
    /// The record and the unit last written; together they tell whether the rows must be placed
    /// again.
    /// </summary>
    CupShown? written;
    float writtenUnit, listHeight;

    public PrototypePage Page { get; } = new();
    public Engine.Box safe = null!, header = null!, footer = null!, actions = null!, note = null!;
    public ScrollView scroll = null!;
    public Graphic background = null!;
    public Label eyebrow = null!, title = null!, description = null!, personalHint = null!, noteText = null!;
    public Button live = null!, previous = null!;

    sealed record Words(string Eyebrow, string Title, string Description, string Hint, string Note);

    public ScreenKind Screen => Enabled ? ScreenKind.CupLeaderboard : ScreenKind.None;

    /// <summary>The layout of the leaderboard that an object is on.</summary>
    public static MivelCupLeaderboardLayout? For(Node? node) =>
        ScreenOwners.Of(node, ScreenKind.CupLeaderboard) as MivelCupLeaderboardLayout;

    public Font? FontFor(Label text) => Page.FontFor(text);

    public void Apply(MivelCupReferenceView view)
    {
        if (!IsActiveAndEnabled) return;
        HomePrototypeLayout.CanvasBounds(Box);
        HomePrototypeLayout.PhysicalSafe(safe);
        var unit = safe.Width / PrototypeWidth;
        // The height is divided by the unit next, so a safe area without width ends the pass here.
        if (unit <= 0) return;
        Page.Apply(unit, smallest: 0.85f);
        var height = safe.Height / unit;
        At(header, 0, 0, PrototypeWidth, 84, unit);
        At(footer, 0, height - 32, PrototypeWidth, 32, unit);
        At(actions, 0, height - 95, PrototypeWidth, 63, unit);
        Viewport(scroll, 84, 95, unit);
        FullBleed(background);

        var isPrevious = view.ReferenceTab == CupTab.Results;
        var (words, cup) = (isPrevious ? OfPrevious : OfLive, view.ReferenceData is { available: true } d ? d : null);
        // Compared by reference, because the view makes a new record at each change. Write has to
        // come before the note, which is placed below the listHeight it sets.
        if (!ReferenceEquals(written, view.Shown) || writtenUnit != unit) Write(view, words, cup, unit);
        // Busy goes first, then the view's own status when no event is available, so an error or a
        // request to sign in shows here.
        noteText.Text = view.ReferenceBusy ? "Updating rankings…"
            : cup is null ? view.leaderStatus?.Text ?? ""
            : words.Note;
        // Measured in pixels at the scaled width and turned back into units; a short note still
        // gets 32.
        var noteHeight = Math.Max(32, noteText.HeightAt(NoteWidth * unit) / unit);
        // The list starts at 323, so 339 leaves 16 below it. Three rows make a list of 184 and put
        // the note at 523.
        At(note, 24, listHeight + 339, 382, noteHeight, unit);
        At(noteText.Box, 23, 0, NoteWidth, noteHeight, unit);
        // Ends 37 below the note: with three rows and a note of 32 that is 592 units, where the
        // note ends at 555.
        Content(scroll, (listHeight + RowsTop + noteHeight + 53) * unit);
        // The two tab buttons take their gold from the chosen tab, the others keep the one they
        // were registered with.
        foreach (var (button, face, label, gold) in Page.Controls)
        {
            face.Gold = button == live ? !isPrevious : button == previous ? isPrevious : gold;
            LabelInk.Ask(label, face.Gold ? Color.Black : White);
        }
    }

    void Write(MivelCupReferenceView view, Words words, MivelCupResponse? cup, float unit)
    {
        (written, writtenUnit) = (view.Shown, unit);
        (eyebrow.Text, title.Text, description.Text, personalHint.Text, _) = words;
        // It is enough to set this here, since a change of the view's busy state also brings a new
        // Shown.
        live.Interactable = previous.Interactable = !view.ReferenceBusy;
        view.leaderMyRank?.Text = cup?.my_rank > 0 ? $"#{cup.my_rank}" : "—";
        // Rows and leaders are matched by position. A row without a leader gets null and shows a
        // dash for its initial.
        var (rows, leaders) = (view.leaderboardRows.All.FindAll(row => row.Card.Node.Active), cup?.Leaders() ?? []);
        foreach (var (at, row) in rows.Index()) PlaceRow(row, at, leaders.ElementAtOrDefault(at), unit);
        // Three rows give 3 * 58 + 10 = 184, with 5 above the first and 5 below the last.
        listHeight = RowHeight * rows.Count + 10;
        At(view.leaderboardRows.List.Box, 20, RowsTop, 390, listHeight, unit);
    }

    static void PlaceRow(CupPopupPage.Row row, int at, MivelCupLeader? leader, float unit)
    {
        var node = row.Card.Node;
        At(row.Card, 17, RowHeight * at + 5, 356, RowHeight, unit);
        Put(row.Rank, new(0, 18, 25, 25), Font.Bold, 12, Gold);
        Put(row.Name, new(81, 13, 190, 18), Font.Bold, 12, leader?.is_me == true ? Gold : White);
        Put(row.Country, new(81, 35, 190, 15), Font.Regular, 10, Muted);
        Put(row.Score, new(282, 18, 74, 25), Font.Bold, 16, White);
        node.Child(MivelCupCountryFlags.FlagName)?.Active = false;
        // The radius is stored in grid units, so it is scaled anew from that figure and not from
        // the last result.
        foreach (var face in node.AllBelow<ProfileCardSurface>(inactive: true))
            face.Radius = face.PrototypeCssRadius * unit;
        // Name, rank and score are placed by now; only the picture is left out for a row that has
        // no place for it.
        if (node.Child(AvatarName) is not { } avatar || avatar.GetBelow<Label>(inactive: true) is not { } initial)
            return;
        At(avatar.Box, 36, 14, 34, 34, unit);
        Put(initial, new(0, 0, 34, 34), Font.Bold, 12, White);
        // Takes a whole text element, so that an emoji or an accented letter is not cut in half.
        initial.Text = (leader?.name).IsBlank() ? "—" : StringInfo.GetNextTextElement(leader!.name!).ToUpperInvariant();
        var address = leader?.profile_photo_url.Or(leader.avatar_url ?? "");
        // The player's own row prefers the picture on this device; the others use a shipped one
        // for the address, if there is one.
        var own = leader?.is_me == true ? PlayerDataManager.Instance?.PlayerAvatar : null;
        LudoMivelAAAResultRankAvatarUrlLoader.Bind(avatar, initial, own ?? LudoMivelAvatarRuntime.Shipped(address),
            address);

        // The lower limit is passed as a share of the size and comes to 9 units for each font:
        // 0.75 of 12, 0.9 of 10.
        void Put(Label text, Vector4 place, Font font, float size, Color color)
        {
            At(text.Box, place.X, place.Y, place.Z, place.W, unit);
            Style(text, font, size, unit, smallest: 9 / size);
            text.Color = color;
        }
    }
}
