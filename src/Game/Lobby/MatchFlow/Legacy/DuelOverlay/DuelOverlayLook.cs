/*
 * Applies one description of the overlay either to an empty node, making every part, or to an
 * existing one, restyling what it finds. Apply paints the backdrop and glow, then Stage walks the
 * Panels table and gives each panel its top line, titles, body and note. The choice between
 * building and repairing rests mainly in two helpers: Part makes or skips a missing node, and Say
 * writes or keeps the words. The driver component is added last, as the mark of a finished
 * overlay.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The Duel overlay's whole tree, told once for its builder and its repair, in design units.</summary>
/// <param name="builds">Makes every part. Otherwise most missing parts are skipped, and texts keep their words.</param>
sealed partial class DuelOverlayLook(bool builds)
{
    /// <summary>
    /// Turns design units into canvas units: a height of 36 becomes about 87.8. Corner radii and
    /// the paddings of the panels and the summary card are passed unscaled.
    /// </summary>
    const float Scale = 2.4378109f;

    static readonly Color
        Text = Color.Hex("#FFF8DF"), Muted = Color.Hex("#BDB6A5"), Gold = Color.Hex("#FFD100"),
        Green = Color.Hex("#37F283"), Note = Color.Hex("#D8CFAD");

    (string Name, string Pill, string Close, string Title, string Subtitle, Action<Node> Body, string Note)[] Panels =>
    [
        ("Finding", "Duel Queue", "", "Finding Match", "Searching for a real opponent in your country cash pool.",
            Finding, "Entry locked. Waiting for another Duel player."),
        ("Found", "Match Found", "Found", "Opponent Found",
            "Both players are ready. The match session is being created.", Found, "Match found. Preparing sync..."),
        ("Sync", "Syncing", "Sync", "Sync Players", "Preparing board, seats, wallets, dice seed, and live connection.",
            Sync, ""),
        ("Starting", "Starting", "Starting", "Match Starting", "Get ready. The board opens after countdown.",
            Starting, "Loading GameplayClean..."),
    ];

    public void Apply(Node overlay)
    {
        Face(overlay, Color.Black.WithAlpha(0.72f), corner: 0).Get<Picture>()!.TakesHits = true;
        var glow = First(overlay, "MatchFlowTopGlow").Box.At(Anchor.Top, new(0, 40 * Scale), new(900 * Scale)).Node;
        Face(glow, GoldWash(0.24f)).Get<Picture>()!.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        Part(overlay, "MatchStage")?.With(Stage);
        // The matches are copied to an array first, so that destroying nodes does not disturb the
        // walk over the tree.
        foreach (var spacer in overlay.SelfAndBelow().Where(node => node.Name == "FlexSpacer").Reverse().ToArray())
            spacer.Destroy();
        overlay.GetOrAdd<LudoMivelAAADuelMatchFlowLayoutDriver>();
    }

    static Color GoldWash(float alpha) => new(1, 0.82f, 0, alpha);

    static Color WhiteWash(float alpha) => new(1, 1, 1, alpha);

    /// <summary>
    /// The corner counts only when the node has no picture yet. An existing picture is just
    /// recoloured and keeps its shape.
    /// </summary>
    static Node Face(Node node, Color color, float corner = 28)
    {
        (node.Get<Picture>() ?? node.Tint(color, corner)).Color = color;
        return node;
    }

    /// <summary>
    /// Looks at direct children only and makes a missing one even in a repair, unlike Part. Moving
    /// it first puts it before its siblings, which for the glow and StageInner means behind them.
    /// </summary>
    static Node First(Node parent, string name)
    {
        var child = parent.MaybeChild(name) ?? parent.Item(name);
        child.MoveFirst();
        return child;
    }

    // The panels leave heights to their children, so a block's rectangle needs its height too.
    static Node Block(Node node, float height)
    {
        node.Box.AskForRow(height * Scale);
        node.Box.SetHeight(height * Scale);
        return node;
    }

    static Node Sized(Node node, float width, float height) => node.FixedSize(width * Scale, height * Scale);

    static Node Tiles(Node row, float spacing)
    {
        row.EnsureRow(spacing * Scale).Get<RowGroup>()!.ExpandWidth = row.Get<RowGroup>()!.ExpandHeight = true;
        return row;
    }

    static void Icon(Node? node, string glyph, float size, Color? color = null) =>
        LudoMivelAAAMatchFlowIcons.Apply(node?.GetOrAdd<Label>(), glyph, size * Scale, color ?? Text, FontStyle.Bold);

    /// <summary>
    /// Searches the whole subtree, not just the children, so a name must be unique below the parent
    /// or a deeper node is restyled instead. Null comes back only in a repair, and callers must
    /// allow for it.
    /// </summary>
    Node? Part(Node parent, string name) => parent.MaybeBelow(name) ?? (builds ? parent.Item(name) : null);

    /// <summary>What is said in <see cref="Muted"/> or <see cref="Note"/> is regular, all else bold.</summary>
    Label? Say(Node? node, string text, float size, Color color, TextAlign align = TextAlign.Center,
        bool always = false)
    {
        if (node?.GetOrAdd<Label>() is not { } label) return null;
        if (builds || always) label.Text = text;
        (label.Size, label.Color, label.Align, label.Wrap, label.TakesHits) = (size * Scale, color, align, true, false);
        label.Font = color == Muted || color == Note ? Font.Regular : Font.Bold;
        // The minimum height follows the scaled size: text of 11 is about 26.8 high and asks for
        // 34.8.
        node.GetOrAdd<LayoutHint>().MinHeight = label.Size + 8;
        return label;
    }

    void Stage(Node stage)
    {
        stage.Box.Stretch(12 * Scale, 86 * Scale, 12 * Scale, 34 * Scale);
        Face(stage, new(0.094f, 0.094f, 0.094f, 0.88f)).Edged(GoldWash(0.28f));
        Face(First(stage, "StageInner").Box.Stretch(1, 1, 1, 1).Node, new(0.063f, 0.063f, 0.063f, 0.93f));
        foreach (var (name, pill, close, title, subtitle, body, note) in Panels)
        {
            if (Part(stage, $"Match{name}Panel") is not { } panel) continue;
            // Only a build decides which panel shows. A repair leaves that alone, so it can run
            // while a later stage is on screen.
            if (builds) panel.Box.Stretch().Node.Active = name == "Finding";
            panel.EnsureColumn((name == "Finding" ? 8 : 10) * Scale, padding: new(44));
            var column = panel.Get<ColumnGroup>()!;
            (column.ControlWidth, column.ControlHeight, column.ExpandWidth) = (true, false, false);
            Part(panel, "TopLine")?.With(line => TopLine(line, pill, close));
            Part(panel, "TitleBlock")?.With(block => Titles(block, title, subtitle));
            body(panel);
            if (note != "") Say(Part(panel, "FadeNote")?.Wide(flexible: 1), note, 11, Note);
        }
    }

    void TopLine(Node line, string pillText, string closeEnding)
    {
        const string close = "DuelMatchFlowCloseButton";
        Block(line, 36).EnsureRow(10 * Scale, Alignment.Left);
        Part(line, "Pill")?.With(pill =>
            Say(Part(Face(Sized(pill, 132, 32), GoldWash(0.11f)), "Label")?.Box.Stretch().Node,
                pillText.ToUpperInvariant(), 10, Gold)?.CharacterSpacing = 0.8f);
        // Made before the button, so that in a new line it stands between pill and button and
        // pushes the button to the right edge.
        line.EnsureChild("TopLineSpacer").Wide(flexible: 1);
        if (builds) Say(Face(line.Item(close + closeEnding), default).Tappable().Node.Filled("Label"), "×", 18, Text);
        // Goes by the start of the name, because the ending differs by panel: nothing for Finding,
        // "Found" or "Sync" for others. This also gives a new button its colour, which was left at
        // default above.
        foreach (var button in line.Children)
            if (button.Name.StartsWith(close, StringComparison.Ordinal)) Face(Sized(button, 36, 36), WhiteWash(0.08f));
    }

    void Titles(Node block, string title, string subtitle)
    {
        Block(block, 88).EnsureColumn(4 * Scale);
        // Title and subtitle are written in a repair too, so words changed in an existing overlay
        // are replaced by those of the Panels table.
        Say(Part(block, "Title"), title, 28, Text, always: true)?.CharacterSpacing = -0.6f;
        Say(Part(block, "Subtitle")?.Wide(300 * Scale), subtitle, 12, Muted, always: true)?.LineSpacing = 2;
    }
}
