using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Faint gold rings in a corner of a card, cut at its rounded edge, for a card of this width.</summary>
sealed record CardRings(
    float CardWidth, float FromRight, float Down, float Radius, params (float Middle, float Width, float Alpha)[] Bands)
{
    const float CardRadius = 18;
    static readonly Color Gold = Color.Hex("#F5CF70");
    static readonly SKPaint Pen = new() { IsAntialias = true, IsStroke = true };
    static readonly SKRoundRect Card = new();
    static readonly (float, float, float)[] Wide = [(11.5f, 23, 0.024f), (34.5f, 23, 0.016f), (0, 1, 0.09f)];

    static readonly CardRings
        hero = new(390, 10, 20, 90, Wide),
        summary = new(390, 11.5f, -2.5f, 87.5f, Wide),
        player = new(390, 195, -15, 150, Wide),
        homeBalance = new(390, 25.5f, -7.5f, 92.5f, (11, 22, 0.008f), (33, 22, 0.004f), (0, 1, 0.06f)),
        homeMode = new(190, 27, 17, 47, (7, 14, 0.008f), (0, 1, 0.06f));

    public static CardRings? For(ProfilePrototypeGraphic.Shape shape) => shape switch
    {
        ProfilePrototypeGraphic.Shape.HeroRings => hero,
        ProfilePrototypeGraphic.Shape.SummaryRings => summary,
        ProfilePrototypeGraphic.Shape.PlayerRings => player,
        ProfilePrototypeGraphic.Shape.HomeBalanceRings => homeBalance,
        ProfilePrototypeGraphic.Shape.HomeModeRings => homeMode,
        _ => null,
    };

    public void Draw(SKCanvas canvas, Vector2 size, in Ink ink)
    {
        var unit = size.X / CardWidth;
        canvas.Save();
        canvas.Scale(unit);
        Card.SetRect(new SKRect(0, 0, CardWidth, size.Y / unit), CardRadius, CardRadius);
        canvas.ClipRoundRect(Card, antialias: true);
        foreach (var (middle, width, alpha) in Bands)
        {
            Pen.StrokeWidth = width;
            Pen.ColorF = ink.Of(Gold.WithAlpha(alpha));
            canvas.DrawCircle(CardWidth - FromRight, Down, Radius + middle, Pen);
        }
        canvas.Restore();
    }
}
