namespace LudoMivel.Game.Legacy;

/// <summary>
/// Puts a drawn magnifier in the place and the colour of a search field's glyph. The prototype's icons replaced it;
/// shown in "Legacy.History.Pieces".
/// </summary>
[Single]
public sealed class LudoMivelAAAHistorySearchVectorIcon : Component
{
    public const string RingName = "HistorySearchVectorRing", HandleName = "HistorySearchVectorHandle";

    static readonly Lazy<Sprite> Ring = new(() => new Sprite(Texture.Paint(64, 64, RingDot, "SearchRing")));

    public void Rebuild()
    {
        var source = Get<Label>();
        var line = source?.Color ?? Color.White.WithAlpha(0);
        if (line.A < 0.35f) line = line.WithAlpha(0.9f);
        if (line.ChannelSum() < 0.65f) line = new(0.93f, 0.93f, 0.93f, line.A);
        if (source is not null) (source.Text, source.TakesHits, source.Enabled) = ("", false, false);

        Piece(RingName, new(-2, 2), new(16), line).Sprite = Ring.Value;
        Piece(HandleName, new(6, -6), new(3, 9), line).Box.Turn = 45;
    }

    protected override void OnEnable() => Rebuild();

    /// <summary>A line of an eighth of the size, soft by one pixel.</summary>
    static Color RingDot(int x, int y)
    {
        var fromLine = MathF.Abs(MathF.Sqrt((x - 31.5f) * (x - 31.5f) + (y - 31.5f) * (y - 31.5f)) - 27);
        return Color.White.WithAlpha(Math.Clamp(4.5f - fromLine, 0, 1));
    }

    Picture Piece(string name, Vector2 place, Vector2 size, Color color)
    {
        var picture = Node.EnsureChild(name).Box.At(Anchor.Middle, place, size).Node.GetOrAdd<Picture>();
        (picture.Color, picture.TakesHits) = (color, false);
        picture.Node.MoveLast();
        return picture;
    }
}
