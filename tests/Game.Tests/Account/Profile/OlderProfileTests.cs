using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.AccountArea;

/// <summary>The older forms of the profile in the gallery, on the real operator.</summary>
public sealed class OlderProfileTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_binder_lays_the_menu_out_again_when_it_shows_the_profile()
    {
        Show("Menu");
        var card = Find.Active("ProfileMenuCard")!;
        card.High(10);
        Find.First<LudoMivelAAAProfilePanelBackendBinder>()!.Refresh();
        Hand.Wait(0.3);
        Assert.Equal(916.37, card.Box.Height, 1);
        Assert.True(Hand.Sees("Amie"));
    }

    [Theory]
    [InlineData("ProfileEditButton", "ProfileV3DisplayNameInput")]
    [InlineData("ProfileWalletHistoryButton", "Welcome credit")]
    [InlineData("ProfileReferShareButton", "ReferEarnPanel")]
    [InlineData("ProfileSupportButton", "SupportPanel")]
    public void The_menu_leads_on(string button, string sight)
    {
        Show("Menu");
        Hand.Tap(button);
        Hand.WaitFor(sight);
    }

    [Theory]
    [InlineData("Anchored")]
    [InlineData("Polished")]
    public void All_rows_are_on_the_screen_and_a_name_is_saved(string form)
    {
        Show(form);
        var main = Find.Active("ProfileV3MainScreen")!.Box;
        Assert.True(Find.Active("ProfileV3DeviceRow")!.Box.BoundsIn(main).Y >= main.Rect.Y);
        HistoryHand.Tap("ProfileV3EditButton");
        Hand.Fill("ProfileV3DisplayNameInput", "Fatou");
        Hand.Tap("ProfileV3EditSaveButton");
        Hand.Wait(1.2);
        Assert.Equal("Fatou", app.Player.Name);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_polished_sheet_keeps_the_focused_field_above_the_keyboard()
    {
        Show("Polished");
        HistoryHand.Tap("ProfileV3EditButton", "ProfileV3BioInput");
        App.Screen.KeyboardHeight = 0.5f * App.Screen.Height;
        Hand.Wait(0.5);
        var field = Find.Active("ProfileV3BioInput")!.Box;
        Assert.True(field.ToScreen(field.Rect.Min).Y > App.Screen.KeyboardHeight);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Home_s_own_page_calls_the_email_verified_only_after_a_sign_in(bool isSignedIn)
    {
        if (isSignedIn) app.SignIn("Amie");
        app.OpenGallery("Legacy.Home.Profile");
        Hand.WaitFor("Verified Email");
        Hand.Wait(0.5);
        Assert.Equal((isSignedIn, isSignedIn, !isSignedIn),
            (Hand.Sees("VERIFIED"), Hand.Sees("AUTHORIZED"), Hand.Sees("Sign in required.")));
    }

    [Fact]
    public void Home_s_own_form_saves_without_a_phone_and_keeps_a_refused_name()
    {
        app.SignIn("Amie");
        app.Get<Players>().Named("Ba");
        app.OpenGallery("Legacy.Home.EditProfile");
        Hand.WaitFor("Amie");
        Hand.Wait(0.5);
        Hand.Fill("EditProfileNameInput", "Ba");
        Hand.Tap("EditProfileSaveButton");
        Hand.WaitFor("That name is taken. Choose another one.");
        Hand.Wait(0.5);
        Assert.True(Hand.Sees("Ba"));
        Hand.Fill("EditProfileNameInput", "Bea");
        Hand.Tap("EditProfileSaveButton");
        Hand.WaitUntil(() => !Hand.Sees("EditProfileSaveButton"));
        Assert.Equal("Bea", app.Player.Name);
    }

    [Fact]
    public void Home_s_own_page_tells_the_contest_figures_the_badges_and_the_code_and_leads_on()
    {
        app.SignIn("Amie");
        app.Transport.Answer = request => request.Url.Contains("get-game-history")
            ? new(200, """
                {"success":true,"summary":{"competitive_matches":80,"competitive_wins":52,"duel_wins":40,
                "arena_top2":12,"local_cup_best_score":1240,"global_combat_best_score":980}}
                """)
            : app.Http.Answer(request);
        app.OpenGallery("Legacy.Home.Profile");
        Hand.WaitFor(app.Player.Email);
        Hand.Tap("EDIT");
        Hand.WaitFor("Editable profile details");
        Hand.Back();

        Hand.Tap("COPY");
        Assert.Equal(app.Get<Referrals>().CodeOf(app.Player), App.Device.Clipboard.Text);
        Assert.Equal(["40", "12", "1,240", "980"], Array.ConvertAll(
            ["DuelWins", "ArenaTop2", "LocalBest", "GlobalBest"], name => Text($"ProfileV3{name}Stat", "Value")));
        Assert.Equal(["Unlocked", "Unlocked", "Locked"],
            Array.ConvertAll(["50Wins", "Cup", "PlayFree"], name => Text("ProfileV3Badge" + name, "Status")));

        Hand.Tap("ProfileV3WalletHistoryButton");
        Hand.WaitFor("Welcome credit");
        Hand.Back();
        Hand.Back();
        Hand.WaitUntil(() => !Hand.Sees("ProfileV3Root"));
        Assert.Empty(app.Errors);

        static string Text(string owner, string name) => Find.Any(owner)!.FindBelow(name)!.Get<Label>()!.Text;
    }

    void Show(string form)
    {
        App.Scenes.Register(ProfileGallery.Entries);
        app.Begin(scene: "Legacy.Profile." + form);
    }
}
