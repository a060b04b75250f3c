/*
 * Fills the bodies of the four overlay panels: Finding, Found, Sync and Starting are called by
 * Stage through the Panels table, after the title block and before the note. Each asks Part for
 * its nodes, which makes them when building and yields null for missing ones in a repair, so a
 * body skips what is not there. Sizes are given in design units and scaled by the shared helpers.
 * Steps that would add or wrap nodes first check for their own earlier result, so that a repeated
 * repair changes nothing more.
 */
using Icons = LudoMivel.Game.LudoMivelAAAMatchFlowIcons;

namespace LudoMivel.Game.Legacy;

// What each of the four panels holds between its title and its note.
sealed partial class DuelOverlayLook
{
    /// <summary>
    /// The titles are also node names: "Queue" gives DuelMatchStepQueue and "Green" gives
    /// Seat_Green. Changing a word here therefore makes a repair miss the tiles of existing
    /// overlays.
    /// </summary>
    static readonly (string Title, string State)[]
        Steps = [("Queue", "Searching"), ("Match", "Waiting"), ("Sync", "Pending")],
        Seats = [("Green", "You"), ("Yellow", "Empty"), ("Blue", "Empty"), ("Red", "Opponent")];

    static readonly (string Caption, string Name, string Value)[] Summary =
    [
        ("Entry Fee", "DuelMatchFlowEntryText", "D 25"), ("Prize Pool", "DuelMatchFlowPrizeText", "D 45"),
        ("Mode", "Value", $"Duel • {MatchClocks.DuelMinutes} mins"),
    ];

    static readonly (string Icon, string Title, string Detail, bool IsDone)[] SyncItems =
    [
        (Icons.Wallet, "Wallet entry locked", "Escrow confirmed", true),
        (Icons.Seats, "Seats assigned", "Bottom player fixed locally", true),
        (Icons.Dice, "Dice seed syncing", "Fair random setup", false),
        (Icons.Network, "Network ready", "Room session joining", false),
    ];

    void Finding(Node panel)
    {
        Centred(panel, "Radar", 206, GoldWash(0.1f))?.With(radar =>
        {
            Part(radar, "RadarRing")?.With(ring => Face(ring, GoldWash(0.35f), corner: 60).Box.FillParent(35 * Scale)
                .Node.GetOrAdd<LudoMivelAAASpinner>().Speed = 110);
            if (Part(radar, "RadarMivel") is not { } badge) return;
            Face(badge, GoldWash(0.2f), corner: 60).Box.At(Anchor.Middle, Vector2.Zero, new(92 * Scale));
            Icon(Part(badge, "Emoji")?.Box.Stretch().Node, Icons.RadarMivel, 48);
        });
        Part(panel, "MatchSteps")?.With(row =>
        {
            Tiles(Block(row, 54), 8);
            foreach (var step in Steps)
                Tile(Part(row, "DuelMatchStep" + step.Title), step == Steps[0] ? GoldWash(0.1f) : WhiteWash(0.06f),
                    ("Title", "Subtitle"), step);
        });
        Progress(panel, "DuelMatchProgressFill");
    }

    void Found(Node panel)
    {
        Part(panel, "VersusRow")?.With(row =>
        {
            // Tiles has just switched height expansion on. It goes off again here so that the row
            // does not stretch the 54-unit badge to its own 148.
            Tiles(Block(row, 148), 9).Get<RowGroup>()!.ExpandHeight = false;
            Player(Part(row, "LocalPlayer"), Icons.LocalAvatar, "Player", "Green Seat • Ready");
            Part(row, "VsBadge")?.With(badge => Say(
                Part(Face(Sized(badge, 54, 54), Gold), "Label")?.Box.Stretch().Node, "VS", 12, Color.Hex("#080808")));
            Player(Part(row, "OpponentPlayer"), Icons.OpponentAvatar, "Opponent", "Red Seat • Ready");
        });
        if (Part(panel, "MatchSummaryCard") is not { } card) return;
        Face(card, Color.Black.WithAlpha(0.25f)).EnsureColumn(0, padding: new(13)).Wide(flexible: 1).Fitted();
        foreach (var (caption, name, value) in Summary)
        {
            // Rows are made only when building. In a repair the row is null, so the caption is
            // skipped, and the value label is sought by name anywhere below the card.
            var row = builds ? Tiles(card.Item("Row").High(28 * Scale), 0) : null;
            Say(row?.Item("Label"), caption, 11, Muted, TextAlign.Left);
            Say(Part(row ?? card, name), value, 11, Text, TextAlign.Right);
        }
    }

    void Sync(Node panel)
    {
        foreach (var (index, (icon, title, detail, isDone)) in SyncItems.Index())
        {
            if (Part(panel, $"DuelMatchSyncItem{index + 1}") is not { } item) continue;
            Face(Block(item, 54), WhiteWash(0.06f)).EnsureRow(10 * Scale, Alignment.Left, new(29, 29, 24, 24));
            // Copy marks an item that is already filled. This runs in a repair too, so an item
            // without Copy gets its inner parts then, and it must come before the icons, which
            // look for the Dot and Status it makes.
            if (item.MaybeChild("Copy") is null) FillSyncItem(item, title, detail, isDone);
            Icon(item.MaybeChild("Dot")?.MaybeChild("Emoji"), icon, 16);
            Icon(item.MaybeChild("Status"), Icons.Check, 14, Green);
        }
        Progress(panel, "DuelMatchSyncProgressFill");
    }

    void Starting(Node panel)
    {
        Centred(panel, "Countdown", 188, GoldWash(0.08f))?.With(clock =>
            Say(Part(clock, "DuelMatchCountdownText")?.Box.Stretch().Node, "3", 76, Gold));
        if (Part(panel, "SeatRow") is not { } row) return;
        Tiles(Block(row, 54), 7);
        foreach (var seat in Seats) Tile(Part(row, "Seat_" + seat.Title), WhiteWash(0.06f), ("Seat", "Occupant"), seat);
    }

    /// <summary>A square between two spacers, wrapped where it stands.</summary>
    Node? Centred(Node panel, string name, float side, Color color)
    {
        if (Part(panel, name) is not { } block) return null;
        var aspect = Face(Sized(block, side, side), color, corner: 60).GetOrAdd<KeepAspect>();
        (aspect.Mode, aspect.Ratio) = (AspectMode.HeightControlsWidth, 1);
        // A block that already sits in its wrapper is returned as it is; otherwise each repair
        // would wrap it once more.
        if (block.Parent!.Name is "CenterRow" or "CenterSlot") return block;

        var row = Block(block.Parent.Item("CenterRow"), side).EnsureRow(0);
        // The new row is appended last, so it takes over the block's place in the panel. This has
        // to happen before the block moves into CenterSlot, where its index would count within the
        // slot instead.
        row.SiblingIndex = block.SiblingIndex;
        row.Item("LeftSpacer").Wide(flexible: 1);
        block.SetParent(row.Item("CenterSlot").EnsureRow(0).Wide(flexible: 0));
        row.Item("RightSpacer").Wide(flexible: 1);
        return block;
    }

    void Tile(Node? tile, Color color, (string Title, string State) names, (string Title, string State) texts)
    {
        if (tile is null) return;
        Face(tile, color).EnsureColumn(3 * Scale, Alignment.Center).Share(width: 1);
        Say(Part(tile, names.Title), texts.Title, 11, Text);
        Say(Part(tile, names.State), texts.State, 9, Muted);
    }

    void Progress(Node panel, string fillName)
    {
        // A build puts the fill into a new ProgressTrack. A repair finds the fill by name wherever
        // it is below the panel and treats its parent as the track, whatever that is called.
        if (Part(builds ? panel.Item("ProgressTrack") : panel, fillName) is not { } fill) return;
        Face(Block(fill.Parent!, 9), WhiteWash(0.08f), corner: 10);
        Face(fill.Spanning(0, 0, 0.55f, 1), Gold, corner: 10).GetOrAdd<LudoMivelAAAMatchFlowProgressAnimator>();
    }

    void Player(Node? card, string icon, string name, string seat)
    {
        if (card is null) return;
        Face(card, WhiteWash(0.085f)).EnsureColumn(6 * Scale, padding: new(24, 24, 34, 34)).Share(width: 1);
        // This read and the next rely on EnsureColumn and Share having put the components on the
        // card, so they must stay after the line above.
        card.Get<ColumnGroup>()!.ExpandWidth = false;
        card.Get<LayoutHint>()!.MinHeight = 148 * Scale;
        Icon(Face(Sized(First(card, "Avatar"), 66, 66), GoldWash(0.12f)).EnsureFilled("Emoji"), icon, 34);
        Say(Part(card, "Name"), name, 14, Text);
        Say(Part(card, "Subtitle"), seat, 10, Muted);
    }

    /// <summary>
    /// Works in a repair as well as a build. A direct Title child would repeat the title now
    /// written inside Copy, so it is removed, and the texts are forced because the labels are new
    /// and Say would otherwise leave them empty in a repair.
    /// </summary>
    void FillSyncItem(Node item, string title, string detail, bool isDone)
    {
        item.MaybeChild("Title")?.Hidden().Destroy();
        Face(Sized(First(item, "Dot"), 34, 34), GoldWash(0.12f)).EnsureFilled("Emoji");
        var copy = item.Item("Copy").Column(2 * Scale).Share(width: 1);
        Say(copy.Item("Title"), title, 13, Text, TextAlign.Left, always: true);
        Say(copy.Item("Subtitle"), detail, 10, Muted, TextAlign.Left, always: true);
        // Done items get a Status at the end, which Sync then gives its check mark; the others get
        // a spinning dot in its place.
        if (isDone) item.EnsureChild("Status").MoveLast();
        else Face(item.Item("LoadingDot").Wide(18 * Scale), Color.Clear).Add<LudoMivelAAASpinner>().Speed = 280;
    }
}
