/*
 * Paints a large die with five pips and a smaller one with three, scaled to the width of the box.
 * Draw turns Seconds into a bob that shifts and tilts both dice, and each Die then paints itself
 * from back to front: shadow, edge, rim, face, pips. Nothing here reads a clock, so whoever shows
 * the dice has to advance Seconds.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Two blue dice with gold rims, on a drawing 380 wide. They bob once in five seconds.</summary>
public sealed class LoginPrototypeDiceGraphic : Graphic
{
    public float Seconds { get; set => Set(ref field, value); } = 2;

    public bool ReducedMotion { get; set => Set(ref field, value); }

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        // Goes from 0 to 1 and back: 0 at second 0, 1 at 2.5, 0 again at 5. Reduced motion holds
        // it at 0.
        var bob = ReducedMotion ? 0 : (1 - MathF.Cos(Seconds * MathF.Tau / 5)) / 2;
        canvas.Scale(Box.Width / 380);
        new Die(new(162, 88 - 5 * bob), Side: 75, Radius: 19, 4 * bob - 16, Margin: 13, Gap: 5, Pips: 5)
            .Draw(canvas, ink);
        // Drawn second, so it lies over the larger die and its shadow. At bob 1 it has risen from
        // 101 to 95 and turned from 19 to 23 degrees.
        new Die(new(235, 101 - 6 * bob), Side: 57, Radius: 15, 4 * bob + 19, Margin: 10, Gap: 4, Pips: 3)
            .Draw(canvas, ink);
    }

    sealed record Die(Vector2 Centre, float Side, float Radius, float Angle, float Margin, float Gap, int Pips)
    {
        public void Draw(SKCanvas canvas, Ink ink)
        {
            // Twelve faint squares, each a unit smaller than the last, overlap most near the die,
            // so the shadow fades outwards.
            for (var k = 12; k >= 1; k--) Square(new(0, 17), k, Color.Black.WithAlpha(0.012f));
            Square(new(6, 10), 0, Color.Hex("#B69145").WithAlpha(0.6f));
            Square(new(5, 8), 0, Color.Hex("#091D35"));
            Square(default, 0, Color.Hex("#F9D577"));
            // Shrinking by 2 leaves that much of the gold square showing as the rim.
            Square(default, -2, Color.Hex("#568FB8"), Color.Hex("#041027"));
            Square(default, -3.5f, Color.Hex("#3074AF"), Color.Hex("#071C34"));

            // What rim, margins and gaps leave, in thirds: (75 - 4 - 26 - 10) / 3 is about 11.7
            // for the large die.
            var cell = (Side - 4 - 2 * Margin - 2 * Gap) / 3;
            // Five pips are the centre and the four corners, where row and column are both zero or
            // both not; any other count draws the diagonal of three. The positions are rotated by
            // hand because Square has already restored the canvas.
            for (var row = -1; row <= 1; row++)
                for (var column = -1; column <= 1; column++)
                    if (Pips == 5 ? row == 0 == (column == 0) : row == column)
                        Pip(Centre + Vector2.Transform(new Vector2(column, row) * (cell + Gap),
                            Matrix3x2.CreateRotation(float.DegreesToRadians(Angle))), cell / 2);

            void Square(Vector2 offset, float grown, Color from, Color? to = null)
            {
                var half = Side / 2 + grown;
                using var paint = Blend(new(-half), new(0.44f * half), from, to ?? from);
                canvas.Save();
                canvas.Translate(Centre.X + offset.X, Centre.Y + offset.Y);
                canvas.RotateDegrees(Angle);
                canvas.DrawRoundRect(new SKRect(-half, -half, half, half), Radius + grown, Radius + grown, paint);
                canvas.Restore();
            }

            void Pip(Vector2 at, float radius)
            {
                new IconPen(canvas, ink).Disc(at.X, at.Y + 1, radius + 1, Color.Black.WithAlpha(0.24f));
                var down = new Vector2(0, radius);
                using var paint = Blend(at - down, at + down, Color.Hex("#FFF0B5"), Color.Hex("#D5A439"));
                canvas.DrawCircle(at.X, at.Y, radius, paint);
            }

            SKPaint Blend(Vector2 start, Vector2 end, Color from, Color to)
            {
                // The paint keeps its own reference to the shader, so the shader can be disposed
                // on return; the caller disposes the paint.
                using var shader = SKShader.CreateLinearGradient(new(start.X, start.Y), new(end.X, end.Y),
                    new SKColor[] { ink.Of(from), ink.Of(to) }, SKShaderTileMode.Clamp);
                return new() { IsAntialias = true, Shader = shader };
            }
        }
    }
}
