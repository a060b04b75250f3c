namespace LudoMivel.Game.Tests.CoreArea;

public sealed class SessionTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static void SignIn(string userId = "42") =>
        AuthService.SaveAuthCredentials(" t0ken ", $" {userId} ", "uid", needsProfileSetup: true, "google");

    [Fact]
    public void Credentials_last_without_a_plain_copy()
    {
        SignIn();
        LudoMivelSession.SyncFromCanonicalLogin();
        app.Restart();
        Assert.True(AuthService.IsLoggedIn && LudoMivelSession.EnsureAuthReady());
        Assert.Equal(("t0ken", 42), (LudoMivelSession.AuthToken, LudoMivelSession.UserId));
        Assert.DoesNotContain(App.Settings.Keys, key => App.Settings.GetText(key) is "t0ken" or "42" or "uid");
        Assert.Equal((1, 0),
            (App.Settings.GetInt("NEEDS_PROFILE_SETUP"), App.Settings.GetInt("PROFILE_SETUP_COMPLETE")));
    }

    [Fact]
    public void With_the_encrypted_store_closed_a_sign_in_lasts_until_the_app_ends()
    {
        app.Restart(secretsBlocked: true);
        SignIn();
        LudoMivelSession.SyncFromCanonicalLogin();
        Assert.True(AuthService.IsLoggedIn);
        Assert.DoesNotContain(App.Settings.Keys, key => App.Settings.GetText(key) is "t0ken" or "42" or "uid");
        app.Restart();
        Assert.False(AuthService.IsLoggedIn);
    }

    [Fact]
    public void Credentials_of_an_older_release_move_once_they_can()
    {
        App.Settings.SetInt("IS_LOGGED_IN", 1);
        App.Settings.SetText("auth_token", "old");
        App.Settings.SetText("USER_ID", "7");
        App.Settings.SetText("PLAYER_EMAIL", "");
        App.Settings.Save();
        foreach (var blocked in (bool[])[true, false, false])
        {
            app.Restart(blocked);
            SecurePrefs.MigrateAllOnStartup();
            LudoMivelSession.SyncFromCanonicalLogin();
            Assert.Equal(("old", 7), (LudoMivelSession.AuthToken, LudoMivelSession.UserId));
            Assert.Equal(blocked, App.Settings.Has("auth_token"));
            Assert.Equal(blocked, App.Settings.Has("USER_ID"));
            Assert.False(App.Settings.Has("PLAYER_EMAIL"));
        }
        App.Settings.SetText("only_plain", "x");
        Assert.Equal("none", SecurePrefs.GetString("only_plain", "none"));
    }

    [Fact]
    public void Who_reads_the_settings_finds_no_address_of_a_player_or_a_checkout()
    {
        SignIn();
        App.Settings.SetText("APP_DEVICE_BOUND_EMAIL", "older@play.example");
        new SignInError("device_linked", "", "awa@play.example", "ba@play.example").PersistAuthError();
        new PendingDigitalPayment("R1", "airtime", "https://pay.example/7", "").Save(42);
        Assert.Equal("older@play.example", DeviceBinding.Email);

        app.Restart();
        LudoMivelSession.SyncFromCanonicalLogin();
        Assert.Equal(("older@play.example", "awa@play.example", "ba@play.example", "https://pay.example/7"),
            (DeviceBinding.Email, SignInError.Last.LinkedEmail, SignInError.Last.RequestedEmail,
                PendingDigitalPayment.Stored!.CheckoutUrl));
        Assert.DoesNotContain(App.Settings.Keys, key => App.Settings.GetText(key).Contains(".example"));
    }

    [Fact]
    public void The_first_key_with_a_value_decides_whatever_it_is_worth()
    {
        App.Settings.SetInt("LUDOMIVEL_USER_ID", 42);
        Assert.Equal(0, LudoMivelSession.UserId);
        App.Settings.SetInt("IS_LOGGED_IN", 1);
        Assert.Equal(42, LudoMivelSession.UserId);
        App.Settings.SetText("LUDOMIVEL_USER_ID", "x");
        App.Settings.SetText("user_id", "9");
        Assert.Equal(0, LudoMivelSession.UserId);
        App.Settings.Delete("LUDOMIVEL_USER_ID");
        SecurePrefs.SetString("USER_ID", "abc");
        Assert.Equal(9, LudoMivelSession.UserId);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData(" the gambia ", "GM")]
    [InlineData("ghana", "GH")]
    [InlineData("intl", "INTL")]
    [InlineData("Kenya", "KENYA")]
    public void A_stored_country_reads_as_a_code_under_every_key(string stored, string code)
    {
        App.Settings.SetText("country_code", stored);
        LudoMivelSession.SyncFromCanonicalLogin();
        Assert.All(["LUDOMIVEL_COUNTRY_CODE", "COUNTRY_CODE", "SELECTED_COUNTRY_CODE"],
            key => Assert.Equal(code, App.Settings.GetText(key)));
        Assert.Equal("Player", App.Settings.GetText("PLAYER_NAME"));
        Assert.False(App.Settings.Has("COUNTRY_SELECTED"));
        LudoMivelSession.Clear();
        Assert.Equal(code == "" ? "GM" : code, LudoMivelSession.CountryCode);
    }

    [Fact]
    public void Signing_out_forgets_the_player_but_no_money()
    {
        SignIn();
        App.Settings.SetText("session_token", "older");
        GameplayResumeState.MarkPending("GameplayClean", "5", 1, 60);
        PendingMatchResultState.SetPending("5");
        PendingSettlementState.SetPending("5", "{}", "https://backend.test/settle", "s3cret");
        AuthService.HostedAuth = new Broken();
        app.Restart();
        App.Scenes.Register(new SceneEntry("LoginScene", _ => { }));

        AuthService.Logout(" ");
        app.Step();
        Assert.Equal("LoginScene", App.Scenes.Active?.Name);
        Assert.False(AuthService.HasStoredSession);
        Assert.Equal(("", 0), (LudoMivelSession.AuthToken, LudoMivelSession.UserId));
        Assert.False(PendingMatchResultState.HasPendingResultOrSettlement || GameplayResumeState.HasPendingResume);
        Assert.Equal([new("5", "42", "{}", "https://backend.test/settle", "s3cret")],
            PendingSettlementState.AllSetAside);
        AuthService.HostedAuth = null;

        SignIn("43");
        Assert.False(UnseenResults.TryTakeUp());
        PendingMatchResultState.SetPending("5");
        PendingMatchResultState.Clear("5");
        SignIn();
        Assert.True(UnseenResults.TryTakeUp());
        Assert.Equal("5", PendingMatchResultState.PendingMatchId);
    }

    sealed class Broken : IHostedAuth
    {
        public void SignOut() => throw new InvalidOperationException();
    }
}
