/*
 * Checks the layout helpers that turn prototype measurements into boxes, using a canvas of 1000 by
 * 2000. Prototype numbers count from the upper left corner and are multiplied by a unit, while the
 * resulting rectangles count from the lower left, so expected values are mirrored vertically. The
 * remaining tests cover the safe area, the scroll threshold and which page owns a node.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class PrototypeLayoutTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node canvas;

    public PrototypeLayoutTests()
    {
        App.Screen.Size = new Vector2(1000, 2000);
        Node? made = null;
        App.Scenes.Show("Test", _ => (made = new Node("Canvas")).Add<Canvas>());
        canvas = made!;
    }

    [Fact]
    public void BoxesAreMeasuredFromTheUpperLeftCorner()
    {
        var placed = canvas.Filled("Placed").Box;
        var inset = canvas.Filled("Inset").Box;
        ActivityPrototypeLayout.Place(
            [new(placed, new(20, 12, 390, 178.6f)), new(inset, new(16, 8, 4, 24), Inset: true)], unit: 2);

        // With unit 2 the top offset 12 becomes 24 and the height 178.6 becomes 357.2, so the
        // lower edge is at 2000 - 24 - 357.2 = 1618.8. The inset's numbers run left, right, top,
        // bottom: 16 and 8 take 48 off the width, 4 and 24 take 56 off the height.
        Assert.Equal(new Rect(40, 2000 - 24 - 357.2f, 780, 357.2f), Rounded(placed.BoundsIn(canvas.Box), canvas));
        Assert.Equal(new Rect(32, 48, 1000 - 48, 2000 - 56), Rounded(inset.BoundsIn(canvas.Box), canvas));
    }

    /// <summary>Whatever the parent's size and scale are, and again on every pass.</summary>
    [Fact]
    public void SafeRectangleFollowsTheScreen()
    {
        var parent = canvas.Hung("Parent", new Vector2(0.5f), new Vector2(30, -70), new Vector2(300, 200));
        parent.Box.Scale = new Vector2(2);
        var safe = parent.Filled("Safe").Box;
        App.Screen.SafeArea = new Rect(0, 100, 1000, 1800);
        HomePrototypeLayout.PhysicalSafe(safe);
        Assert.Equal(App.Screen.SafeArea, Rounded(safe.BoundsIn(canvas.Box), canvas));

        // An empty safe area stands for the whole screen, not for a box without size.
        App.Screen.SafeArea = default;
        HomePrototypeLayout.PhysicalSafe(safe);
        Assert.Equal(new Rect(0, 0, 1000, 2000), Rounded(safe.BoundsIn(canvas.Box), canvas));
    }

    /// <summary>
    /// The view is 2000 high and half a unit of overflow is tolerated. Content that fits is also
    /// moved back from 50 to 0, while content that scrolls keeps its place.
    /// </summary>
    [Theory]
    [InlineData(2000.5f, false)]
    [InlineData(2000.6f, true)]
    public void ContentScrollsOnlyWhenItDoesNotFit(float needed, bool scrolls)
    {
        var view = canvas.Filled("View").Add<ScrollView>();
        view.Viewport = view.Box;
        view.Content = view.Node.Filled("Content").Box;
        view.Content.Position = new Vector2(0, 50);
        ActivityPrototypeLayout.Content(view, needed);
        Assert.Equal((scrolls, scrolls ? 50 : 0), (view.Vertical, view.Content.Position.Y));
    }

    /// <summary>
    /// The nearest page above the row wins, but only while its layout is enabled; after that the
    /// search goes on outwards until no owner is left.
    /// </summary>
    [Fact]
    public void PageOwnsWhatIsBelowItWhileItsLayoutIsOn()
    {
        var outer = canvas.Add<Page>();
        var inner = canvas.Filled("Inner").Add<Page>();
        var row = inner.Node.Filled("Row");
        Assert.Same(inner.Prototype, ActivityPrototypeLayout.For(row));

        inner.Prototype!.Enabled = false;
        Assert.Same(outer.Prototype, ActivityPrototypeLayout.For(row));

        outer.Prototype!.Enabled = false;
        Assert.False(ActivityPrototypeLayout.Owns(row));
    }

    public void Dispose() => app.Dispose();

    static Rect Rounded(Rect rect, Node canvas) =>
        new(Round(rect.Min - canvas.Box.Rect.Min), Round(rect.Size));

    static Vector2 Round(Vector2 v) => new(MathF.Round(v.X, 1), MathF.Round(v.Y, 1));

    sealed class Page : Component, IActivityPage
    {
        public ActivityPrototypeLayout? Prototype { get; } = new();
    }
}
