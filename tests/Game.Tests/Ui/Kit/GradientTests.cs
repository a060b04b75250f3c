/*
 * Draws gradients on a screen of 100 by 100 pixels and reads the colours back. Draw shows a scene
 * with one graphic that fills the canvas and then calls Look, which steps a frame, takes a
 * snapshot and returns a function that samples it. Such a function keeps the pixels of its own
 * snapshot, so a later change needs a new Look.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class GradientTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    readonly TestApp app = new();

    /// <summary>
    /// The points count from the lower left: 0 degrees runs upwards, 90 to the right, 180 downwards
    /// and 45 from corner to corner.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, 0, 0.5f, 1)]
    [InlineData(90, 0, 0.5f, 1, 0.5f)]
    [InlineData(180, 0.5f, 1, 0.5f, 0)]
    [InlineData(45, 0, 0, 1, 1)]
    public void AngledGradientRunsFromTheFirstToTheLastColour(
        float angle, float fromX, float fromY, float toX, float toY)
    {
        var at = Draw<LudoMivelAAAHomeMultiStopAngularGradient>(gradient =>
        {
            (gradient.Color0, gradient.Color1, gradient.Color2) = (Red, Green, Blue);
            (gradient.AngleDegrees, gradient.Stop1) = (angle, 0.5f);
        });
        // The limit of 0.9 leaves room for pixels that lie a little inside the ends of the run.
        Assert.True(at(fromX, fromY).R > 0.9f);
        Assert.True(at(0.5f, 0.5f).G > 0.9f);
        Assert.True(at(toX, toY).B > 0.9f);
    }

    [Fact]
    public void ColourSetLaterShowsAtOnceAndTheGraphicsOwnColourDoesNot()
    {
        LudoMivelAAAHomeVerticalGradient? shown = null;
        // The first drawing is done before the colours change, so a gradient that kept its old
        // mesh would fail.
        Draw<LudoMivelAAAHomeVerticalGradient>(gradient => shown = gradient);
        (shown!.TopColor, shown.BottomColor, shown.Color) = (Red, Blue, Color.Black);
        var at = Look();
        Assert.True(at(0.5f, 1).R > 0.9f && at(0.5f, 0).B > 0.9f);
    }

    public void Dispose() => app.Dispose();

    Func<float, float, Color> Draw<T>(Action<T> setUp) where T : Graphic, new()
    {
        App.Screen.Size = new Vector2(100, 100);
        App.Scenes.Show("Test", _ =>
        {
            var canvas = new Node("Canvas");
            canvas.Add<Canvas>();
            canvas.Filled("Gradient").Add(setUp);
        });
        return Look();
    }

    /// <summary>The colours on the screen, by shares of its size from the lower left corner.</summary>
    Func<float, float, Color> Look()
    {
        app.Step();
        var picture = Snapshot.Take(100);
        var pixels = picture.ReadPixels();
        // Pixels lie row by row from the bottom. Multiplying by 99 keeps a share of 1 on the last
        // pixel: (0.5, 1) gives 99 * 100 + 49, or 9949.
        return (x, y) => pixels[(int)(y * 99) * 100 + (int)(x * 99)];
    }
}
