namespace LudoMivel.Game.Legacy;

/// <summary>
/// Puts a drawn magnifier in the place and the colour of a search field's glyph. The prototype's icons replaced it;
/// shown in "Legacy.History.Pieces".
/// </summary>
[Single]
public sealed class LudoMivelAAAHistorySearchVectorIcon : Component
{
    public const string RingName = "HistorySearchVectorRing", HandleName = "HistorySearchVectorHandle";

    public void Rebuild()
    {
        var source = Get<Label>();
        var line = source?.Color ?? Color.White.WithAlpha(0);
        if (line.A < 0.35f) line = line.WithAlpha(0.9f);
        if (line.ChannelSum() < 0.65f) line = new(0.93f, 0.93f, 0.93f, line.A);
        if (source is not null) (source.Text, source.TakesHits, source.Enabled) = ("", false, false);

        Piece(RingName, new(-2, 2), new(16), Color.White.WithAlpha(0)).Sprite =
            LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        Node.EnsureChild(RingName).Edged(line, 1.5f).Get<Outline>()!.FollowsAlpha = false;
        Piece(HandleName, new(6, -6), new(3, 9), line).Box.Turn = -45;
    }

    protected override void OnEnable() => Rebuild();

    Picture Piece(string name, Vector2 place, Vector2 size, Color color)
    {
        var picture = Node.EnsureChild(name).Box.At(Anchor.Middle, place, size).Node.GetOrAdd<Picture>();
        (picture.Color, picture.TakesHits) = (color, false);
        picture.Node.MoveLast();
        return picture;
    }
}
