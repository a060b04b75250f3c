/*
 * Checks how a result row gets its portrait: initials show first, a picture from the web replaces
 * them, and a picture already at hand takes precedence. The tests bind a small node tree to an
 * address, wait for the fake backend and look at the picture or the initials. The backend serves
 * Photo unless a test sets another Answer before binding. A separate theory covers the country
 * codes shown as flags.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class PortraitTests : IDisposable
{
    static readonly byte[] Photo = Texture.Paint(40, 20, (_, _) => Color.White).ToPng();

    readonly TestApp app = new();
    readonly Node frame;
    readonly Label initials;

    public PortraitTests()
    {
        frame = new Node("Avatar");
        initials = new Node("Initials", frame).Add<Label>();
        app.Backend.Answer = _ => new(200, Photo);
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A full https address is used as it is, and a relative one is joined to the backend's. An ftp
    /// or blank address leads to no request, and the initials stay.
    /// </summary>
    [Theory]
    [InlineData("https://photos.test/a.png", "https://photos.test/a.png")]
    [InlineData("avatars/7.png", "https://backend.test/api/avatars/7.png")]
    [InlineData("ftp://photos.test/a.png", null)]
    [InlineData(" ", null)]
    public void APortraitIsFetchedOnceFromTheWeb(string address, string? asked)
    {
        Bind(null, address);
        Assert.True(initials.Node.Active);
        Hand.Wait(0.2);
        Bind(null, address);
        Hand.Wait(0.2);
        // SingleOrDefault throws on a second request, so this also proves that binding the same
        // address again does not fetch again.
        Assert.Equal(asked, app.Backend.Requests.SingleOrDefault()?.Url);
        Assert.Equal(asked is null, initials.Node.Active);
        // The source is 40 by 20, so a width of 256 shows that the picture was resized.
        if (asked is not null) Assert.Equal(256, Shown!.Texture.Width);
    }

    [Fact]
    public void AHugeFileIsNoPortrait()
    {
        // A valid picture followed by 5 << 20, or 5,242,880, zero bytes: the start would decode,
        // so size is what must rule it out.
        app.Backend.Answer = _ => new(200, [.. Photo, .. new byte[5 << 20]]);
        Bind(null, "https://photos.test/a.png");
        Hand.Wait(0.2);
        Assert.True(initials.Node.Active);
    }

    [Fact]
    public void AKnownPictureReplacesAFetchedOne()
    {
        Bind(null, "https://photos.test/a.png");
        Hand.Wait(0.2);
        var fetched = Shown!;
        var known = new Sprite(Texture.Decode(Photo)!);
        Bind(known, "https://photos.test/a.png");
        Assert.Same(known, Shown);
        // The fetched sprite must be destroyed when it is replaced, or its texture would stay in
        // memory.
        Assert.True(fetched.IsDestroyed);
    }

    [Fact]
    public void ARowThatComesBackGoesOnFetching()
    {
        app.Backend.Answer = _ => null;
        Bind(null, "https://photos.test/a.png");
        // Hiding the row while it has no picture and showing it again must be enough to get one;
        // Bind is not called a second time.
        frame.Active = false;
        app.Backend.Answer = _ => new(200, Photo);
        frame.Active = true;
        Hand.Wait(0.2);
        Assert.NotNull(Shown);
    }

    /// <summary>
    /// Codes are trimmed and put in capitals, and "uk" becomes "GB". Three letters, a digit or null
    /// give an empty string.
    /// </summary>
    [Theory]
    [InlineData(" uk ", "GB")]
    [InlineData("ng", "NG")]
    [InlineData("USA", "")]
    [InlineData("G1", "")]
    [InlineData(null, "")]
    public void ACountryIsTwoLetters(string? code, string country) =>
        Assert.Equal(country, ResultCountryFlags.Normalize(code));

    /// <summary>
    /// Valid only after Bind: the constructor makes no node of this name, so reading it earlier
    /// would throw.
    /// </summary>
    Sprite? Shown => frame.FindBelow("ResultRankAvatarPhoto")!.Get<Picture>()!.Sprite;

    void Bind(Sprite? known, string address) =>
        LudoMivelAAAResultRankAvatarUrlLoader.Bind(frame, initials, known, address);
}
