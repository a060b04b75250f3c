/*
 * Checks how raised faces, cards and outlines answer the pointer. The constructor shows a scene
 * with one button in the middle of a canvas that has hit testing and input routing; each test then
 * attaches the look it needs. Hear sends one input and steps a single frame, so a look must have
 * changed by the very next frame.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class PointerLookTests : IDisposable
{
    /// <summary>
    /// Middle is the centre of a 1080 by 1920 canvas, where the button hangs; Outside lies well
    /// beyond its 300 by 100 box.
    /// </summary>
    static readonly Vector2 Middle = new(540, 960), Outside = new(10, 10);

    readonly TestApp app = new();
    readonly Node button;

    public PointerLookTests()
    {
        Node? made = null;
        App.Scenes.Show("Test", _ =>
        {
            var canvas = new Node("Canvas");
            canvas.Add<Canvas>();
            canvas.Add<HitTester>();
            canvas.Add<InputRouter>();
            made = canvas.Hung("Button", new Vector2(0.5f), Vector2.Zero, new Vector2(300, 100));
            made.Add<Picture>();
            made.Add<Button>();
        });
        button = made!;
    }

    /// <summary>
    /// The pointer leaves while still pressed, and that alone must restore both the idle rim and
    /// the full depth of 1.
    /// </summary>
    [Fact]
    public void RaisedFaceLightsUpAndGoesDown()
    {
        var face = ActivityRaisedFace.Attach(button, follow: false).Face!;
        var idle = face.Rim;

        Hear(RawInput.Move(Middle));
        Assert.Equal(AppVisualPalette.GoldRim, face.Rim);

        Hear(RawInput.Press(Middle));
        Assert.Equal(0.45f, face.Depth);

        Hear(RawInput.Move(Outside));
        Assert.Equal((idle, 1f), (face.Rim, face.Depth));
    }

    [Fact]
    public void LockedButtonShowsNeitherHoverNorPress()
    {
        var face = ActivityRaisedFace.Attach(button, follow: false).Face!;
        var card = button.Filled("Card").Add<ProfileCardSurface>();
        // Otherwise the card, which fills the button, could take the press in its place.
        card.TakesHits = false;
        button.Add<CardPressFeedback>().Face = card;
        button.Get<Button>()!.Interactable = false;
        var idle = face.Rim;

        Hear(RawInput.Press(Middle));
        Assert.Equal((idle, 1f, false), (face.Rim, face.Depth, card.Pressed));
    }

    /// <summary>
    /// The face derives its shade from the button's picture: a bluish 0.2, 0.3, 0.6 gives a top
    /// with more blue than red, and 0.9, 0.8, 0.5 the reverse.
    /// </summary>
    [Fact]
    public void FaceTurnsGoldWithItsButton()
    {
        var face = ActivityRaisedFace.Attach(button, follow: true).Face!;
        button.Get<Picture>()!.Color = new Color(0.2f, 0.3f, 0.6f);
        app.Step();
        var navy = face.Top;

        button.Get<Picture>()!.Color = new Color(0.9f, 0.8f, 0.5f);
        app.Step();
        Assert.True(navy.B > navy.R && face.Top.R > face.Top.B);
    }

    [Fact]
    public void NavigationItemLightsItsAccentsAndHasNoRim()
    {
        // Removed at once, so that the picture is gone before the surface takes its place on the
        // same node.
        button.Get<Picture>()!.DestroyNow();
        var surface = button.Add<HomeReferenceSurface>();
        var accent = button.Filled("Accent").Add<Picture>();
        accent.TakesHits = false;
        button.Add<HomeReferenceHoverOutline>(outline => (outline.Navigation, outline.Accents) = (true, [accent]));

        Hear(RawInput.Move(Middle));
        Assert.Equal((0f, AppVisualPalette.GoldRim), (surface.Rim.A, accent.Color));

        Hear(RawInput.Move(Outside));
        Assert.Equal(AppVisualPalette.BlueRim, accent.Color);
    }

    public void Dispose() => app.Dispose();

    void Hear(RawInput input)
    {
        App.Input.Hear(input);
        app.Step();
    }
}
