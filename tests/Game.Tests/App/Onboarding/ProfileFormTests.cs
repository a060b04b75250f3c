using System.Buffers.Binary;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AppArea;

public sealed class ProfileFormTests : IDisposable
{
    readonly WholeApp app = new();

    static ProfileSetupPrototypeView Form => Find.First<ProfileSetupPrototypeView>()!;

    static PhotoPickerStandIn Picker => (PhotoPickerStandIn)App.Device.Photos;

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_fields_are_checked_as_they_are_typed()
    {
        Newcomer.ReachProfileForm(app, "NG");
        (string Name, string Phone, string Sent, string Ready)[] cases =
        [
            ("A ", "", "", "Enter a display name to continue"),
            (new('a', 21), "", "", "Enter a display name to continue"),
            (new('a', 20), "", "", "Ready to enter LudoMivel"),
            ("Ada", "123456", "+234123456", "Check your phone number to continue"),
            ("Ada", "1234 5678-9012", "+234123456789012", "Ready to enter LudoMivel"),
            ("Ada", "0803 123 4567", "+2348031234567", "Ready to enter LudoMivel"),
            ("Ada", "1234567890123", "+2341234567890123", "Check your phone number to continue"),
        ];
        foreach (var (name, phone, sent, ready) in cases)
        {
            (Form.displayName.Text, Form.phone.Text) = (name, phone);
            Hand.Frame();
            Assert.Equal((sent, ready), (Form.GetPhoneForSubmit(), Form.ready.Text));
            Assert.Equal(ready.StartsWith("Ready"), Form.dock.Button.Interactable);
        }
        Form.phone.Text = " +234 803 1234567";
        Assert.Equal("8031234567", Form.phone.Text);
        Hand.Fill("SetupPhoneNumberInput", "+234 803 765 4321");
        Assert.Equal("+2348037654321", Form.GetPhoneForSubmit());

        Form.SelectDial("CI", "+225");
        Form.phone.Text = "07 01 02 03 04";
        Assert.Equal("+2250701020304", Form.GetPhoneForSubmit());
    }

    [Fact]
    public void The_calling_code_is_chosen_from_a_sheet_that_Back_closes_first()
    {
        Newcomer.ReachProfileForm(app, "SN", "fr");
        Hand.Tap("DialButton");
        Hand.WaitFor("Dial_SN");
        Assert.Empty(French.Missing());
        Hand.Back();
        Hand.Tap("DialButton");
        Hand.Tap("Dial_RS");
        Hand.Fill("SetupPhoneNumberInput", "7012345");
        Assert.Equal("+3817012345", Form.GetPhoneForSubmit());

        Form.SelectDial("RE", "+262");
        Hand.Tap("DialButton");
        Hand.WaitFor("RE  +262");
        Hand.Back();
        Hand.Back();
        app.WaitForScene(SceneNames.Login);
        Assert.False(AuthService.HasStoredSession);
    }

    [Fact]
    public void The_keyboard_hides_neither_the_field_nor_the_button()
    {
        Newcomer.ReachProfileForm(app);
        Hand.Tap("SetupReferralInput");
        App.Screen.KeyboardHeight = 0.4f * App.Screen.Height;
        Hand.Wait(0.1);
        var (field, view) = (Form.referral.Box.BoundsIn(Form.scroll.Viewport!), Form.scroll.Viewport!.Rect);
        Assert.InRange(field.Min.Y, view.Min.Y + 11.9f, view.Max.Y - field.Height);
        Assert.True(Form.dock.Button.Box.ScreenPosition.Y > App.Screen.KeyboardHeight);
    }

    [Fact]
    public void A_photo_goes_from_the_file_dialog_to_home_and_leaves_with_its_player()
    {
        Newcomer.ReachProfileForm(app);
        Pick(Png(1000, 750));
        Assert.Equal((512, 384), (Form.photo.Sprite!.Texture.Width, Form.photo.Sprite.Texture.Height));
        Hand.Tap("ContinueButton");
        Hand.WaitUntil(() => PlayerDataManager.Instance!.HasChosenAvatar);
        var shown = PlayerDataManager.Instance!.PlayerAvatar!.Texture.ReadPixels()[0];
        Assert.True(shown is { R: > 0.9f, G: < 0.1f }, $"{shown}");

        var cache = App.Settings.GetText("PLAYER_AVATAR_PATH");
        Assert.True(File.Exists(cache));
        app.Get<Sessions>().EndAll(app.Player);
        Find.First<ProfileDataFetcher>()!.FetchProfile();
        app.WaitForScene(SceneNames.Login);
        Assert.False(File.Exists(cache) || PlayerDataManager.Instance.HasChosenAvatar);
    }

    [Fact]
    public void A_failed_upload_does_not_hold_the_player_back()
    {
        Newcomer.ReachProfileForm(app);
        Pick(Png(30, 20));
        app.Http.FaultOf = path => path.EndsWith("upload_avatar.php") ? HttpFault.ServerError : HttpFault.None;
        Hand.Tap("ContinueButton");
        app.WaitForScene(SceneNames.Home);
        Assert.Single(app.Http.Sent, sent => sent.Contains("upload_avatar"));
    }

    [Fact]
    public void What_is_no_usable_photo_is_refused_in_words()
    {
        Newcomer.ReachProfileForm(app, language: "fr");
        const string unreadable = "Could not load the selected photo.";
        const string huge = "This picture is too large. Choose a smaller one.";
        (byte[] File, string Said)[] files =
            [("a letter"u8.ToArray(), unreadable), (new byte[31 << 20], huge), ([], unreadable), (Bomb(), huge)];
        foreach (var (file, said) in files)
        {
            Pick(file);
            Says(said);
        }
        (PhotoChoice? Choice, string Said)[] answers =
        [
            (new("/nowhere/me.png"), "The selected photo could not be read."),
            (new(Error: ""), "Photo picker unavailable on this device."),
            (null, "Photo picker unavailable on this device."),
            (null, "Photo picker is already open."),
        ];
        foreach (var (choice, said) in answers)
        {
            Picker.Next = choice;
            Form.ChangePhoto();
            Says(said);
        }
        Assert.False(Form.HasCustomAvatarPhoto);

        static void Says(string said)
        {
            Hand.WaitFor(said);
            Assert.Empty(French.Missing());
        }
    }

    [Theory]
    [InlineData("NG", "GH", "SN", "INTL"), InlineData("FR", "FR", "SN", "INTL"), InlineData("INTL", "", "SN", "INTL")]
    [InlineData("international", "gh", "GH", "INTL"), InlineData("GM", "", "GM", "GM")]
    public void Only_a_fitting_pair_from_the_profile_moves_the_player(
        string market, string real, string storedReal, string storedMarket)
    {
        app.Choose("SN");
        ProfileDataFetcher.SyncBrandingFromProfile(market, real);
        Assert.Equal((storedReal, storedMarket),
            (LudoMivelRealCountryPrefs.GetRealCountryCode(), LudoMivelOnboardingPrefs.GetCountryCode()));
    }

    [Theory, InlineData("auth_session_expired", false), InlineData("BUSY", true)]
    public void A_refused_fetch_ends_the_session_only_when_it_says_so(string code, bool stays)
    {
        app.SignIn("Amie");
        app.Open("LanguageScene");
        app.Transport.Answer = _ => new(200, $$"""{"success":false,"code":"{{code}}"}""");
        var (fetcher, before) = (new Node("Fetcher").Add<ProfileDataFetcher>(), app.Transport.Requests.Count);
        fetcher.fetchOnStart = false;
        fetcher.FetchProfile();
        fetcher.FetchProfile();
        Assert.Equal(before + 1, app.Transport.Requests.Count);
        Hand.Wait(0.2);
        Assert.Equal(stays, AuthService.HasStoredSession);
    }

    static byte[] Png(int width, int height) => Texture.Paint(width, height, (_, _) => new(1, 0, 0)).ToPng();

    /// <summary>A few bytes whose head claims 400 million pixels.</summary>
    static byte[] Bomb()
    {
        var file = new byte[64];
        "BM"u8.CopyTo(file);
        foreach (var (at, value) in
            ((int, int)[])[(2, 64), (10, 54), (14, 40), (18, 20000), (22, 20000), (26, 0x180001)])
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
        return file;
    }

    static void Pick(byte[] file)
    {
        var path = Path.Combine(App.DataFolder, "me.png");
        File.WriteAllBytes(path, file);
        Picker.Next = new(path);
        Form.scroll.VerticalPosition = 1;
        Hand.Tap("ChangePhotoButton");
    }
}
