/*
 * Checks the round or rounded photo inside an avatar frame, and the ways a picture is named,
 * fetched and limited. Layout tests work on a 100 by 100 frame below a canvas and let
 * EnsurePhotoLayer place the photo in a viewport. The others call the address, download and
 * portrait functions directly, with the TestApp's backend giving the reply where one is needed.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class AvatarTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node frame;

    public AvatarTests()
    {
        var canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        frame = canvas.Hung("Frame", new(0.5f), Vector2.Zero, new(100));
    }

    public void Dispose() => app.Dispose();

    static Texture White(int width, int height) => Texture.Paint(width, height, (_, _) => Color.White);

    /// <summary>
    /// In a frame of 100 the inset is held between 6.5 and 20: 3 gives 100 - 13 = 87 and 30 gives
    /// 100 - 40 = 60. With no face the radius is half the side; a surface's radius of 20 loses the
    /// inset of 10. The 10 by 20 photo fills the width and stands out above and below.
    /// </summary>
    [Theory]
    [InlineData("", 3, 87, 43.5f)]
    [InlineData("", 30, 60, 30)]
    [InlineData("sprite", 3, 87, 21.5f)]
    [InlineData("surface", 10, 80, 10)]
    public void ATallPhotoCoversItsRoundedFrame(string face, float inset, float side, float radius)
    {
        if (face == "sprite") frame.Add<Picture>().Sprite = new Sprite(White(4, 4)) { Name = "SoftRounded" };
        if (face == "surface") frame.Filled("Face").Surface(new(Color.White, Color.White, Color.White, 20));
        var photo = LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, "Photo", inset);
        LudoMivelAvatarRuntime.Apply(photo, null, new Sprite(White(10, 20)));

        var viewport = photo.Node.GetAbove<AvatarPhotoViewport>()!;
        Assert.Equal((new Vector2(side), new Vector2(side, 2 * side)), (viewport.Box.Size, photo.Box.Size));
        Assert.Equal(radius, viewport.Radius, 0.001f);
    }

    [Fact]
    public void AnAuthoredPhotoGetsOneViewportBetweenFaceAndInitials()
    {
        var authored = frame.Filled("Photo").Show("Avatars/default");
        var surface = frame.Filled("Face").Surface(new(Color.White, Color.White, Color.White, 20));
        frame.Filled("Initials");
        for (var i = 0; i < 3; i++) Assert.Same(authored, LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, "Photo", 10));
        Assert.Equal(["Face", "AvatarPhotoViewport_Photo", "Initials"], frame.Children.Select(child => child.Name));

        // The viewport follows its face: 35 less the inset of 10 is 25.
        surface.Radius = 35;
        app.Step(2);
        Assert.Equal(25, frame.GetBelow<AvatarPhotoViewport>()!.Radius);
        App.Frame.BeginDrawing();
        app.Step(2);
        // Once settled, the viewport must not ask for a new drawing at every step.
        Assert.False(App.Frame.NeedsDrawing);
    }

    /// <summary>
    /// Blanks and the backslash of an escaped slash are removed, and joining never doubles the
    /// slash. A full address ignores the base.
    /// </summary>
    [Theory]
    [InlineData(" avatars\\/7.png ", null, "https://backend.test/api/avatars/7.png")]
    [InlineData("/a.png", "https://other.test/", "https://other.test/a.png")]
    [InlineData("HTTPS://Pictures.test/a.png", "https://other.test", "https://pictures.test/a.png")]
    [InlineData(" ", null, "")]
    public void AnAddressIsMadeWhole(string raw, string? baseUrl, string whole) =>
        Assert.Equal(whole, LudoMivelAvatarRuntime.ResolveAvatarUrl(raw, baseUrl));

    /// <summary>
    /// The last address begins with "http", so comparing only the start of the scheme would let it
    /// through.
    /// </summary>
    [Theory]
    [InlineData("file:///etc/passwd")]
    [InlineData("ftp://pictures.test/a.png")]
    [InlineData("httpx://pictures.test/a.png")]
    public void OnlyTheWebIsAsked(string address) => Assert.Null(AvatarDownload.Start(address));

    /// <summary>
    /// A width of 4096 is the last one taken, and it is scaled down to 256. The third picture is
    /// small, but 4 &lt;&lt; 20 padding bytes put it over the size limit.
    /// </summary>
    [Theory]
    [InlineData(4096, 0, true)]
    [InlineData(4097, 0, false)]
    [InlineData(64, 4 << 20, false)]
    public void ADownloadIsCappedInPixelsAndBytes(int width, int padding, bool isTaken)
    {
        app.Backend.Answer = _ => new(200, [.. White(width, 2).ToPng(), .. new byte[padding]], []);
        var call = AvatarDownload.Start("https://pictures.test/a.png")!;
        app.Step();
        Assert.Equal(isTaken ? 256 : null, AvatarDownload.Read(call)?.Width);
    }

    /// <summary>
    /// Ids that name other art, or climb out of the folder, find nothing.
    /// </summary>
    [Theory]
    [InlineData(" avatar_3 ", true)]
    [InlineData("Brand/wordmark", false)]
    [InlineData("../Brand/wordmark", false)]
    [InlineData("LudoMivelFullPhoneBackground", false)]
    [InlineData(null, false)]
    public void AnIdNamesAPortraitAndNothingElse(string? id, bool isFound) =>
        Assert.Equal(isFound, LudoMivelAvatarRuntime.Shipped(id) is not null);
}
