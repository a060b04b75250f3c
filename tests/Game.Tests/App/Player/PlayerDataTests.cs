/*
 * Covers the store of the player's name, sign-in and picture, and above all what survives a
 * restart or a logout. The constructor signs in player 7 and calls Start, which restarts the app,
 * ensures the store exists and records its picture changes in told. A test calls Start again to
 * play the next launch, so anything it finds afterwards came from settings or from the cached
 * picture file.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class PlayerDataTests : IDisposable
{
    static readonly Color Red = Color.Bytes(255, 0, 0);

    readonly TestApp app = new();
    readonly List<Sprite?> told = [];

    public PlayerDataTests()
    {
        SignedIn.As(7, "token", hostedUid: "uid");
        Start();
    }

    static PlayerDataManager Player => PlayerDataManager.Instance!;

    string CacheFile => Path.Combine(app.Folder, "player_avatar.png");

    public void Dispose() => app.Dispose();

    /// <summary>Red in its middle square, white to both sides.</summary>
    static Texture Photo() => Texture.Paint(1000, 600, (x, _) => x is >= 198 and < 802 ? Red : Color.White);

    /// <summary>
    /// The listener has to be added after each restart. The told list itself belongs to the test
    /// and keeps its entries from earlier launches.
    /// </summary>
    void Start()
    {
        app.Restart();
        PlayerDataManager.EnsureRuntimeInstance();
        PlayerDataManager.AvatarChanged += told.Add;
    }

    [Fact]
    public void APhotoIsCutToItsMiddleAndIsThereAtTheNextStart()
    {
        var photo = Photo();
        Player.SetAvatarFromTexture(photo);
        Assert.Equal([Player.PlayerAvatar], told);
        // The store works on its own copy, and the photo passed in still belongs to the caller.
        Assert.False(photo.IsDestroyed);
        Player.SetPresetAvatar(Art.Sprite("Avatars/avatar_3"), 3);
        Assert.Equal(("preset", "3"), (Player.AvatarType, Player.AvatarValue));

        Start();
        var shown = Player.PlayerAvatar!.Texture;
        // The preset set just before does not outlast the restart: the upload comes back from its
        // file, with -1 for no preset.
        Assert.Equal((512, 512, "upload", -1),
            (shown.Width, shown.Height, Player.AvatarType, Player.PresetAvatarIndex));
        // The middle square covers x from 200 to 799 and red runs from 198 to 801, so blending at
        // the edges meets only red. Any white would mean a wrong cut.
        Assert.Equal([Red], shown.ReadPixels().Distinct());
        Assert.Equal((true, "7", "uid", "token"),
            (Player.IsLoggedIn, Player.UserID, Player.HostedAuthUID, Player.AuthToken));
    }

    [Fact]
    public void OnlyItsOwnPicturesAreReleasedAndNeverTheOneThatStays()
    {
        Player.SetAvatarFromTexture(Photo());
        var own = Player.PlayerAvatar!;
        // Setting the picture that is already shown must not release it as the old one.
        Player.SetAvatar(own);
        Assert.True(own.IsUsable);

        var lent = new Sprite(Photo());
        Player.SetAvatar(lent);
        Player.ClearAvatarCache();
        // The store destroys the texture it made itself, but only lets go of the sprite it was
        // lent.
        Assert.Equal((true, true, null), (own.Texture.IsDestroyed, lent.IsUsable, told[^1]));
        Start();
        Assert.False(Player.HasChosenAvatar);
    }

    /// <summary>
    /// The cases are a missing file, an empty one and one that is no image. None may log a warning
    /// or worse.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("no picture")]
    public void ALostOrSpoiltCacheIsPassedOverInSilence(string? content)
    {
        Player.SetAvatarFromTexture(Photo());
        if (content is null) File.Delete(CacheFile);
        else File.WriteAllText(CacheFile, content);
        Start();
        Assert.Null(Player.PlayerAvatar);
        Assert.DoesNotContain(app.Log.Lines, line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void APhotoThatCannotBeKeptStillShows()
    {
        // A folder in the file's place makes the save fail. The photo still shows for this run,
        // but no setting may claim that there is a saved one.
        Directory.CreateDirectory(CacheFile);
        Player.SetAvatarFromTexture(Photo());
        Assert.Equal((true, false), (Player.HasChosenAvatar, App.Settings.Has("AVATAR_SOURCE")));
    }

    /// <summary>
    /// 3 wins in 8 games are 37.5 percent, and a null email becomes empty text. The reply names an
    /// upload, yet no picture change is told.
    /// </summary>
    [Fact]
    public void AProfileReplyChangesTheFieldsButNotThePicture()
    {
        Player.ApplyServerProfile(Json.Read<PlayerDataManager.ProfileServerData>(
            """{"name":"Awa","email":null,"avatar_type":"upload","games_played":8,"games_won":3}"""));
        Assert.Equal(("Awa", "", "upload", 37.5f),
            (Player.PlayerName, Player.PlayerEmail, Player.AvatarType, Player.GetWinRate()));
        Assert.Empty(told);
    }

    [Fact]
    public void TheNextPlayerFindsNothingOfTheLast()
    {
        Player.ApplyServerProfile(
            new() { name = "Awa", phone_number = "+2207000000", games_played = 8, games_won = 3 });
        Player.SetAvatarFromTexture(Photo());
        App.Settings.SetInt("LUDOMIVEL_DUEL_WINS", 3);

        AuthService.Logout();
        // Without games the win rate is 0, not a division by zero.
        Assert.Equal(("", "", "", 0, null, null),
            (Player.PlayerName, Player.PhoneNumber, Player.AuthToken, Player.GetWinRate(),
                Player.PlayerAvatar, told[^1]));
        Start();
        Assert.Null(Player.PlayerAvatar);
        // Only this key remains after logout, so the duel wins written above are gone too.
        Assert.Equal(["IS_LOGGED_IN"], App.Settings.Keys);
    }

    /// <summary>
    /// Logout sets the bio aside for player 7: the same player gets it back, while player 8 finds
    /// none.
    /// </summary>
    [Theory, InlineData("7", "Queen of sixes"), InlineData("8", "")]
    public void TheBioWaitsForItsPlayerAlone(string next, string bio)
    {
        AuthService.SaveAuthCredentials("a", "7", "", false, "");
        App.Settings.SetText("LUDOMIVEL_PROFILE_BIO", "Queen of sixes");
        AuthService.Logout();
        AuthService.SaveAuthCredentials("b", next, "", false, "");
        Assert.Equal(bio, App.Settings.GetText("LUDOMIVEL_PROFILE_BIO"));
    }

    /// <summary>
    /// The newcomer is destroyed as soon as it is added, and Instance keeps pointing to the first.
    /// </summary>
    [Fact]
    public void ASecondStoreRemovesItself()
    {
        var first = Player;
        var second = new Node("Second").Add<PlayerDataManager>();
        Assert.Equal((first, true), (Player, second.IsDestroyed));
    }
}
