/*
 * Measures the heading in the space of the subtitle's parent and places the subtitle below it, on
 * enabling and in each late update, so it follows a heading that moves. It does nothing if either
 * label sits on a screen that places its own header.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Keeps a subtitle under its heading, as wide as that and two lines high at most.</summary>
[Order(65500)]
public sealed class HeaderSubtitlePresentation : Component
{
    public Label? Heading { get; set; }
    public Label? Subtitle { get; set; }
    public Color Tint { get; set; } = Color.Bytes(170, 197, 220);

    /// <summary>On a screen that is 1080 wide.</summary>
    public float Gap { get; set; } = 12;

    public void Apply()
    {
        if (Heading == null || Subtitle == null || Heading == Subtitle || Subtitle.Box.Parent is not { } parent) return;
        if (LudoMivelUnifiedHeaders.HasAuthoredHeader(Heading.Node)) return;
        if (LudoMivelUnifiedHeaders.HasAuthoredHeader(Subtitle.Node)) return;
        var (text, above, unit) = (Subtitle, Heading.Box.BoundsIn(parent), Math.Max(0.01f, UnitIn(parent)));
        (text.AutoSize, text.Size, text.MinSize, text.MaxSize) = (true, 28 * unit, 23 * unit, 28 * unit);
        (text.Wrap, text.Overflow) = (true, TextOverflow.Ellipsis);
        (text.Color, text.HasGradient, text.TakesHits) = (Tint, false, false);

        var width = Math.Max(1, above.Width);
        // With a unit of 1, text 60 high gets a box of 64, while text 90 high is held to 78 and
        // ends in an ellipsis.
        var height = Math.Clamp(text.HeightAt(width) + 4 * unit, 42 * unit, 78 * unit);
        // Y grows upwards: a lower edge at 500, a gap of 12 and a height of 64 put the centre at
        // 456.
        var centre = new Vector2(above.Center.X, above.Y - Gap * unit - height / 2);
        text.Box.At(Anchor.Middle, centre - parent.Rect.Center, new(width, height)).Scale = Vector2.One;
    }

    protected override void OnEnable() => Apply();

    protected override void OnLateUpdate() => Apply();

    /// <summary>
    /// Converts design units to the parent's: a canvas 2160 wide, measured at its own height in the
    /// parent, gives 2.
    /// </summary>
    float UnitIn(Box parent) => Node.GetAbove<Canvas>(inactive: true)?.Root.Box is { Height: > 0 } canvas
        ? canvas.BoundsIn(parent).Height / canvas.Height * canvas.Width / 1080
        : 1;
}
