/*
 * Gives the coin packs of a page the look of dark cards in two columns. ApplyGridOnly does the
 * whole work: it sets up the grid, derives the cell size from the grid's width, restyles each pack
 * card and rebuilds the layout. It runs on enable, at start and five more times from Settle,
 * because the width it measures can still change. Whatever is added to it must therefore bear
 * being repeated on the same cards.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Restyles a page's coin packs as two columns of dark cards, and again while its layout settles; shown in
/// "Legacy.Shop.Grid".
/// </summary>
[Single]
public sealed class LudoMivelMivelShopMivelPayGridOnlyV1 : Component
{
    const string PackPrefix = "MivelShopPack_";
    const float Gap = 12;

    static readonly Color Card = Color.Hex("#151517"), Text = Color.Hex("#FFFDF8"), Muted = Color.Hex("#B9B4BC");
    static readonly Color Gold = Color.Hex("#FFD400"), GoldLine = new(1, 0.831f, 0, 0.34f);

    /// <summary>
    /// Bottom and Top are shares of the card's height. The colours must stay declared above this
    /// table, as static fields are set in the order they are written.
    /// </summary>
    static readonly (string Name, float Bottom, float Top, Color Ink, TextAlign Align)[] Lines =
    [
        ("PackTitle", 0.405f, 0.545f, Text, TextAlign.BottomLeft),
        ("PackSub", 0.225f, 0.385f, Gold, TextAlign.TopLeft),
        ("PackPrice", 0.055f, 0.195f, Muted, TextAlign.BottomLeft),
    ];

    Routine? settleRoutine;

    /// <summary>
    /// The prefix must be followed by a whole number: "MivelShopPack_12" is a card,
    /// "MivelShopPack_Title" is not.
    /// </summary>
    public static bool IsPackCard(string name) =>
        name.StartsWith(PackPrefix, StringComparison.Ordinal) && int.TryParse(name.AsSpan(PackPrefix.Length), out _);

    public void ApplyGridOnly()
    {
        if (Node.MaybeBelow("MivelShopShopGrid")?.Get<GridGroup>() is not { } grid) return;
        (grid.Limit, grid.Count, grid.ChildAlignment, grid.Spacing) =
            (GridLimit.Columns, 2, Alignment.TopLeft, new(Gap));
        // A grid 400 wide with 10 of padding on each side leaves 400 - 20 - 12 = 368, so a cell is
        // 184 wide and about 186.2 high.
        var usable = grid.Box.Width - grid.Padding.Left - grid.Padding.Right - Gap;
        // Before the layout has run the width can be near 0, or negative once padding is taken
        // off. The old cell size then stays until a later pass.
        if (usable > 40) grid.CellSize = new Vector2(1, 1.012f) * usable / 2;
        foreach (var card in grid.Node.Children)
            if (IsPackCard(card.Name)) ApplyCard(card);
        Layout.Rebuild(grid.Box);
    }

    protected override void OnEnable()
    {
        ApplyGridOnly();
        // Leaves just one settling routine at work when the page is shown again before the last
        // one ended.
        settleRoutine?.Stop();
        settleRoutine = Run(Settle());
    }

    protected override void OnStart() => ApplyGridOnly();

    static void ApplyCard(Node card)
    {
        card.Get<Picture>()?.Color = Card;
        card.Edged(GoldLine).Get<Outline>()!.FollowsAlpha = true;
        var shadow = card.GetExact<Shadow>() ?? card.Add<Shadow>();
        (shadow.Color, shadow.Distance, shadow.FollowsAlpha) = (Color.Black.WithAlpha(0.72f), new(0, -4), true);
        Place(card.MaybeBelow("PackIcon"), 0.075f, 0.655f, 0.345f, 0.925f);
        EnsureChevron(card, card.MaybeBelow("PackTitle")?.Get<Label>());
        // A card may lack any of these lines; Place passes the null through and the line is
        // skipped. Bold is added to the style the text has, so an italic stays italic.
        foreach (var (name, bottom, top, ink, align) in Lines)
            if (Place(card.MaybeBelow(name), 0.075f, bottom, 0.925f, top)?.Get<Label>() is { } text)
                (text.Color, text.Align, text.Wrap, text.FontStyle) =
                    (ink, align, false, text.FontStyle | FontStyle.Bold);
    }

    static void EnsureChevron(Node card, Label? title)
    {
        var chevron = Place(card.EnsureChild("MivelPayChevronVisual"), 0.765f, 0.755f, 0.925f, 0.915f)!;
        var face = chevron.GetOrAdd<Picture>();
        (face.Color, face.TakesHits) = (GoldLine.WithAlpha(0.1f), false);
        // The chevron borrows the card's own sprite. One with a border is sliced, so that its
        // corners keep their shape at this smaller size.
        if (card.Get<Picture>()?.Sprite is { } sprite)
            (face.Sprite, face.Mode) = (sprite, sprite.Border == default ? PictureMode.Simple : PictureMode.Sliced);
        var arrow = chevron.EnsureFilled("Arrow").GetOrAdd<Label>();
        (arrow.Text, arrow.Color, arrow.Align) = ("›", Gold, TextAlign.Center);
        (arrow.FontStyle, arrow.TakesHits) = (FontStyle.Bold, false);
        // The arrow follows the title's size within limits: 30 gives 25.5, while 50 would give
        // 42.5 and is held at 34.
        if (title is not null) (arrow.Font, arrow.Size) = (title.Font, Math.Clamp(0.85f * title.Size, 18, 34));
    }

    /// <summary>
    /// The four numbers are shares of the parent, from its lower left corner. A null node comes
    /// back as null, so callers can pass a child that may be missing.
    /// </summary>
    static Node? Place(Node? node, float left, float bottom, float right, float top)
    {
        if (node is null) return null;
        (node.Box.Pivot, node.Box.Scale) = (Anchor.Middle, Vector2.One);
        return node.Spanning(left, bottom, right, top);
    }

    IEnumerator Settle()
    {
        yield return null;
        ApplyGridOnly();
        yield return Wait.EndOfFrame;
        ApplyGridOnly();
        // Each wait begins after the pass before it, so these passes fall about 0.2, 0.8 and 2
        // seconds in.
        foreach (var seconds in (float[])[0.2f, 0.6f, 1.2f])
        {
            yield return Wait.RealSeconds(seconds);
            ApplyGridOnly();
        }
    }
}
