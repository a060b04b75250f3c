namespace LudoMivel.Game;

/// <summary>The colours of a button's parts in one state. Who lacks a part ignores its colour.</summary>
public readonly record struct CupColors(Color Face, Color Edge, Color Title, Color Subtitle, Color Arrow)
{
    const float Unseen = 1 / 512f;

    public static CupColors Of(string face, string text, string edge = "#00000000") =>
        Of(face, edge, text, text, text);

    public static CupColors Of(string face, string edge, string title, string subtitle, string arrow) =>
        new(Color.Hex(face), Color.Hex(edge), Color.Hex(title), Color.Hex(subtitle), Color.Hex(arrow));

    /// <summary>Arrives at last, so that a resting button is not drawn again.</summary>
    public CupColors Toward(CupColors to, float share) => new(Step(Face, to.Face, share), Step(Edge, to.Edge, share),
        Step(Title, to.Title, share), Step(Subtitle, to.Subtitle, share), Step(Arrow, to.Arrow, share));

    static Color Step(Color from, Color to, float share) =>
        new Vector4(to.R - from.R, to.G - from.G, to.B - from.B, to.A - from.A).Length() < Unseen
            ? to
            : from.Blend(to, share);
}
