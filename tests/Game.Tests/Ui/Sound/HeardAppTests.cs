/*
 * Plays through the whole app as a signed-in player and compares the clips that begin with the
 * cues each step should have. A test opens a scene, then creates its Ear, because the Ear
 * subscribes to the mixer of the app that runs at that moment. After wraps one action: it lets
 * things settle, throws away what was heard so far, acts, waits and returns only the clips that
 * the action caused.
 */
namespace LudoMivel.Game.Tests.UiArea;

/// <summary>What a player hears on the way through the app.</summary>
public sealed class HeardAppTests : IDisposable
{
    readonly WholeApp app = new();
    Ear ear = null!;

    public HeardAppTests() => app.SignIn("Amie");

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The ear must have been created by now. A longer wait is for actions whose sound comes late,
    /// or to prove a long silence.
    /// </summary>
    string[] After(Action act, double seconds = 1)
    {
        Hand.Wait(0.5);
        ear.Heard();
        act();
        Hand.Wait(seconds);
        return ear.Heard();
    }

    void OpenHome()
    {
        app.Open(SceneNames.Home);
        ear = new();
        Hand.Wait(1);
    }

    [Fact]
    public void The_start_ends_with_a_cue_and_homes_own_music_begins()
    {
        app.Open();
        ear = new();
        app.WaitForScene(SceneNames.Home, 30);
        // The comparison is exact, so the cue comes once, before the music, and no other clip
        // starts on the way. What began inside Open is not in the list, since the ear came later.
        Assert.Equal(["loadingComplete", "musicHome"], ear.Heard());
    }

    [Fact]
    public void Nothing_sounds_unasked()
    {
        OpenHome();
        Assert.Empty(After(() => { }, seconds: 30));
    }

    [Theory]
    [InlineData("ReferenceMenu ReferenceProfile ReferenceSettings ReferenceHowTo ReferenceNotification")]
    [InlineData("ReferenceDuel ReferenceMivelCup ReferenceDeposit ReferenceNavHistory ReferenceSupport AcademyButton")]
    public void Whatever_opens_over_home_is_heard_coming_and_going(string buttons)
    {
        OpenHome();
        foreach (var button in buttons.Split(' '))
            foreach (var twice in (string[])["", " again"])
            {
                Assert.Contains(string.Join(' ', After(() => Hand.Tap(button))), (string[])["whoosh", "click whoosh"]);
                // The button's name sits on both sides only so that a failure tells which button
                // and which round it was.
                Assert.Equal((button + twice, "whoosh"), (button + twice, string.Join(' ', After(Hand.Back))));
            }
    }

    [Theory]
    [InlineData("ReferenceMenu", "HomeDrawerRewardsButton")]
    [InlineData("ReferenceMenu", "HomeDrawerMivelPayButton")]
    public void What_opens_from_there_is_heard_too(string first, string second)
    {
        OpenHome();
        After(() => Hand.Tap(first));
        Assert.Equal(["click", "whoosh"], After(() => Hand.Tap(second)));
        Assert.Equal(["whoosh"], After(Hand.Back));
    }

    [Fact]
    public void A_newcomers_choices_have_their_cues()
    {
        app.Wipe();
        app.Open(SceneNames.Country);
        ear = new();
        Assert.Equal(["countrySelect"], After(() => Hand.Tap("GambiaCard")));
        Assert.Equal(["continue", "whoosh"], After(() => Hand.Tap("ContinueButton")));
        // Continue has led to the language choice, whose cards share the cue of the country cards.
        Assert.Equal(["countrySelect"], After(() => Hand.Tap("FrenchCardBorder")));
        Assert.Equal(["back"], After(() => Hand.Tap("BackButton")));
    }

    [Fact]
    public void A_switch_sounds_like_one_when_it_turns_on()
    {
        OpenHome();
        Hand.Tap("ReferenceSettings");
        Hand.WaitFor("SettingsVibrationSwitch");
        // The switch starts on, so the first tap turns it off with a plain click and the second
        // turns it on with the toggle cue.
        foreach (var sound in (string[])["click", "toggle"])
            Assert.Equal([sound], After(() => Hand.Tap("SettingsVibrationSwitch")));
    }

    [Fact]
    public void Coins_that_come_are_heard()
    {
        OpenHome();
        Hand.Tap("MoreGamesButton");
        Assert.Equal(["continue", "coinReward"], After(() => Hand.Tap("CLAIM")));
        Hand.Tap("LobbyBackButton");
        Shopper.Enter();
        Shopper.Review("Starter Pack");
        // Buying takes longer than a claim and may make other sounds, hence three seconds and a
        // check that the cue is among them.
        Assert.Contains("coinReward", After(() => Hand.Tap(Shopper.Confirm), seconds: 3));
    }

    [Fact]
    public void Elites_tabs_and_tiers_click_at_the_press()
    {
        OpenHome();
        Hand.Tap("MoreGamesButton");
        Hand.Tap("EliteCardButton");
        Hand.Wait(2);
        foreach (var button in Find.First<LudoMivelAAAElitePanelController>()!.Node.AllBelow<Button>())
        {
            var point = button.Box.ScreenPosition;
            // A button that is covered or out of view at its own position is passed over, because
            // a press there would reach something else.
            if (HitTest.At(point)?.Node is not { } hit || !hit.IsBelow(button.Node)) continue;
            Assert.Single(After(() => App.Input.Hear(RawInput.Press(point))));
            // The finger slides away before it lifts, so the press does not become a click that
            // changes the panel while its buttons are being gone through.
            App.Input.Hear(RawInput.Move(Vector2.One));
            App.Input.Hear(RawInput.Release(Vector2.One));
        }
    }
}
