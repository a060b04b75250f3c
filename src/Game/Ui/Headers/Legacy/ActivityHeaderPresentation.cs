/*
 * Restyles the header parts it has been given, on enabling and again in each late update, so that
 * changes made in between do not last. Apply leaves everything alone when ActivityPrototypeLayout
 * owns the node. Through Header it also offers the wrap, not the title label, as the heading that
 * the unified headers move.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The header of the history and of the notifications, unless the screen lays it out itself.</summary>
[Order(65000)]
public sealed class ActivityHeaderPresentation : Component, IHeaderSource
{
    public const string SurfaceName = "HeaderPolishSurface", IconName = "HeaderPolishIcon";

    [MayBeEmpty] public Node? Logo { get; set; }
    public Box? TitleWrap { get; set; }
    public Label? Title { get; set; }
    [MayBeEmpty] public Label? Subtitle { get; set; }
    public Button? Back { get; set; }
    [MayBeEmpty] public Button? Action { get; set; }
    [MayBeEmpty] public Button? Filter { get; set; }

    /// <summary>
    /// Without a wrap this is null, and the header search then has only names to go by.
    /// </summary>
    public Header? Header => TitleWrap is null ? null : new(TitleWrap, Subtitle?.Box, Back?.Box, Action?.Box);

    public void Apply()
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        Logo.OrNull()?.Active = false;
        Band(TitleWrap, side: 0.18f, height: 80);
        Title?.Box.Stretch().Scale = Vector2.One;
        Write(Title, 40, 54, Color.White)?.HasGradient = false;
        Band(Subtitle?.Box, side: 0.08f, height: 42);
        Write(Subtitle, 24, 29, AppVisualPalette.Muted);
        // The two buttons mirror each other: 96 wide and centred 80 from the side, they leave 32
        // to the edge.
        Back?.Box.At(new(0, 0.95f), new(80, 0), new(96), Anchor.Middle).Scale = Vector2.One;
        Action?.Box.At(new(1, 0.95f), new(-80, 0), new(96), Anchor.Middle).Scale = Vector2.One;
        Polish(Back);
        Polish(Action);
        Polish(Filter);
    }

    protected override void OnEnable() => Apply();

    protected override void OnLateUpdate() => Apply();

    static void Band(Box? box, float side, float height)
    {
        // The anchors carry the width, so SizeDelta adds none: a side of 0.18 in a parent 1000
        // wide gives a band of 640.
        if (box is null) return;
        (box.AnchorMin, box.AnchorMax) = (new(side, 0.5f), new(1 - side, 0.5f));
        (box.Position, box.SizeDelta, box.Scale) = (Vector2.Zero, new(0, height), Vector2.One);
    }

    static Label? Write(Label? text, float least, float most, Color color)
    {
        if (text == null) return null;
        (text.AutoSize, text.Size, text.MinSize, text.MaxSize) = (true, most, least, most);
        (text.Color, text.Align) = (color, TextAlign.Center);
        // Handed back so that the caller can go on with ?. when there is no label.
        return text;
    }

    /// <summary>Only the drawn face and the line icon show; the button's own picture stays, clear, for taps.</summary>
    static void Polish(Button? button)
    {
        if (button == null) return;
        // The named parts are tested first, as the last case would switch them off. They take no
        // hits, which leaves taps to the button's own picture.
        foreach (var graphic in button.Node.EachBelow<Graphic>(inactive: true))
            if (graphic.Node.Name is SurfaceName or IconName)
                (graphic.Node.Active, graphic.Enabled, graphic.TakesHits) = (true, true, false);
            else if (graphic is Picture && graphic.Node == button.Node) graphic.Color = Color.Clear;
            else graphic.Enabled = false;
        var icon = button.Node.MaybeChild(IconName);
        // Last among its siblings, so the icon is drawn over the surface.
        icon?.MoveLast();
        icon?.Get<HomeReferenceIcon>()?.Color = AppVisualPalette.GoldRim;
    }
}
