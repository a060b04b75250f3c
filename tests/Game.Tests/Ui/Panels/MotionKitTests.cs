/*
 * Checks the animated parts of the panels: entrances, drop-up, faders, scene overlay, mode icon,
 * pulse and spinner. The tests start a motion, look at it part of the way, often interrupt it, and
 * then require the exact resting place, scale and alpha. The waits are therefore tied to the
 * durations of the animations, and changing a duration can move a halfway check out of its range.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class MotionKitTests : PanelKitTest
{
    [Theory]
    [InlineData("scene")]
    [InlineData("sections")]
    [InlineData("children")]
    public void An_entrance_that_is_cut_short_again_and_again_still_ends_in_place(string kind)
    {
        var screen = Canvas().Filled("Screen").Hidden();
        List<Box?> parts =
            [.. Enumerable.Range(0, 3).Select(i => screen.Centred($"Part{i}", 100, 100, up: i * 200).Box)];
        // The empty entry stands for a section that the scene has left unassigned; the animator
        // has to pass over it.
        if (kind == "scene") screen.Add<LudoMivelSceneEntranceAnimator>().Sections = [null, .. parts];
        else if (kind == "sections") screen.Add<LudoMivelHomeCinematicController>().Sections = parts;
        else screen.Add<LudoMivelCinematicHomeAnimator>();

        for (var replay = 0; replay < 4; replay++)
        {
            screen.Active = false;
            screen.Active = true;
            Hand.Wait(0.15);
            // The third part rests at 400 and must be 1 to 40 below it at this moment, in each
            // replay. If a replay took the interrupted position for the resting one, the part
            // would sink further each time and leave the range.
            Assert.InRange(parts[2]!.Position.Y, 360, 399);
        }
        Hand.Wait(0.7);
        Assert.Equal([0, 200, 400], parts.Select(part => part!.Position.Y));
        Assert.All(parts, part => Assert.True(
            part!.Scale == Vector2.One
                && part.Node.Get<FadeGroup>() is { Alpha: 1, TakesHits: true, Interactable: true }));
    }

    /// <summary>
    /// First grows from 100 to 300 during the entrance, which pushes Second down. The end positions
    /// are noted before the rebuild, so an animator that returned to the old places would differ
    /// from what the column then computes.
    /// </summary>
    [Fact]
    public void A_section_that_its_column_moves_during_the_entrance_ends_at_the_new_place()
    {
        var column = Canvas().Filled("Column").Column();
        var (first, second) = (column.Item("First").High(100), column.Item("Second").High(100));
        column.Add<LudoMivelCinematicHomeAnimator>();
        Hand.Wait(0.2);
        first.High(300);
        Hand.Wait(0.6);
        var ended = (first.Box.Position, second.Box.Position);
        Layout.Rebuild(column.Box);
        Assert.Equal((first.Box.Position, second.Box.Position), ended);
    }

    /// <summary>
    /// The animator is added to an inactive node, so Open has to activate the node itself and still
    /// learn the panel's resting height of 50.
    /// </summary>
    [Fact]
    public void A_drop_up_opens_also_when_the_scene_left_it_inactive()
    {
        var root = Canvas().Filled("DropUp").Hidden();
        var close = root.Centred("Close", 300, 100, up: 50).Tappable();
        root.Add<LudoMivelDropupAnimator>(dropUp => (dropUp.Panel, dropUp.CloseButton) = (close.Box, close)).Open();
        Hand.Wait(0.3);
        Assert.Equal((50f, 1f), (close.Box.Position.Y, root.Get<FadeGroup>()!.Alpha));
        Hand.Tap("Close");
        Hand.Wait(0.3);
        Assert.False(root.Active);
    }

    /// <summary>
    /// Claim in a name selects the confirm sound and Wallet the transition sound, never both. A
    /// button that already has a click sound gets no effect, as it would sound twice. The status
    /// bar is kept out of the entrance targets.
    /// </summary>
    [Fact]
    public void The_installer_adds_nothing_twice_and_picks_sounds_by_name()
    {
        var home = Canvas();
        var (claim, wallet) = (home.Item("ClaimRewardButton").Tappable(), home.Item("WalletButton").Tappable());
        var sounding = home.Item("Other").Tappable().Node.Carrying<UIButtonClickSound>();
        home.Add<LudoMivelCinematicHomeAutoInstaller>().Install();

        Assert.Single(Find.Named("LudoMivelStatusBar"));
        Assert.DoesNotContain(Named("LudoMivelStatusBar").Box, home.Get<LudoMivelCinematicHomeAnimator>()!.Targets);
        Assert.True(claim.Get<LudoMivelCinematicButtonFX>()
            is { PlayConfirmInsteadOfClick: true, PlayTransitionSoundOnClick: false });
        Assert.True(wallet.Get<LudoMivelCinematicButtonFX>()
            is { PlayConfirmInsteadOfClick: false, PlayTransitionSoundOnClick: true });
        Assert.Null(sounding.Get<LudoMivelCinematicButtonFX>());
    }

    /// <summary>
    /// An unknown scene must fade back as well, or the screen would stay covered and deaf to
    /// touches with no new scene to uncover it.
    /// </summary>
    [Theory]
    [InlineData("Next")]
    [InlineData("Unknown")]
    public void A_faded_load_blocks_touches_only_while_it_covers(string scene)
    {
        Canvas();
        App.Scenes.Register(new SceneEntry("Next", _ => { }));
        var manager = Fader(new Node("Fader"));
        manager.LoadSceneCinematic(scene);
        Hand.Wait(0.1);
        Assert.True(manager.FadeGroup is { Alpha: > 0, TakesHits: true });
        Hand.Wait(0.7);
        Assert.True(manager.FadeGroup is { Alpha: 0, TakesHits: false });
        Assert.Equal(scene == "Next", App.Scenes.Active!.Name == "Next");
    }

    /// <summary>
    /// Among faders that stand alone the first stays the instance. One with a SafeAreaRoot below it
    /// takes over, and a later one of the same sort does not. Home also remains in its own scene,
    /// while the others are destroyed.
    /// </summary>
    [Fact]
    public void A_fader_that_holds_home_replaces_one_that_stands_alone_and_no_other_does()
    {
        Canvas();
        var (first, second) = (Fader(new Node("First")), Fader(new Node("Second")));
        Assert.Same(first, LudoMivelCinematicUIManager.Instance);
        var home = Fader(new Node("Home").With(node => node.Item("SafeAreaRoot")));
        Fader(new Node("Late").With(node => node.Item("SafeAreaRoot")));
        app.Step();

        Assert.Same(home, Assert.Single(Find.All<LudoMivelCinematicUIManager>()));
        Assert.True(second.IsDestroyed && home.Node.Scene != App.Scenes.Kept);
    }

    /// <summary>
    /// The tap comes while the overlay is already at work and must still reach the button. The new
    /// scene becomes active only at alpha 1, so the change is not seen.
    /// </summary>
    [Fact]
    public void The_transition_overlay_loads_in_the_dark_and_lets_touches_through()
    {
        var taps = 0;
        Canvas().Centred("Under", 300, 100).Tappable().Calling(() => taps++);
        App.Scenes.Register(new SceneEntry("Next", _ => { }));
        LudoMivelSceneTransitionOverlay.LoadScene("Next");
        Hand.Tap("Under");
        var group = LudoMivelSceneTransitionOverlay.Instance.Get<FadeGroup>()!;
        Hand.WaitUntil(() => App.Scenes.Active!.Name == "Next");
        Assert.Equal((1, 1f), (taps, group.Alpha));
        Hand.Wait(0.4);
        Assert.Equal(0, group.Alpha);
    }

    [Fact]
    public void A_mode_s_icon_leaps_on_a_click_and_is_put_back_when_hidden()
    {
        OpenGallery("Panels.Mode");
        var icon = Named("CupMainButtonIcon").Box;
        Assert.InRange(icon.Turn, -15, 15);
        Hand.Tap("CupMainButton");
        Hand.Wait(0.1);
        // At rest the icon sways within 15 degrees either way. A tenth of a second after the click
        // it is well into a full turn, and 375 is 360 plus that sway.
        Assert.InRange(icon.Turn, 90, 375);
        Named("SamplePanel").Active = false;
        Assert.Equal((new Vector2(90, 0), 0f, Vector2.One), (icon.Position, icon.Turn, icon.Scale));
    }

    [Fact]
    public void The_pulse_and_the_spinner_keep_their_pace_while_the_game_stands_still()
    {
        var canvas = Canvas();
        // Stops game time, so what moves below must run on unscaled time.
        App.Clock.Scale = 0;
        var dot = canvas.Item("Marker").Tint(Color.White).Node.Add<LivePulse>();
        var spinner = canvas.Item("Spinner").Add<UiSpinnerRotate>();
        app.Step(9, seconds: 0.05);
        Assert.Equal(1, dot.Box.Scale.X, 0.001);
        Assert.Equal(0.725, dot.TargetGraphic!.Color.A, 0.001);

        var turn = spinner.Box.Turn;
        app.Step(seconds: 0.1);
        // 18 degrees in 0.1 seconds is 180 a second, turning towards smaller angles.
        Assert.Equal(turn - 18, spinner.Box.Turn, 0.01);
        // Hiding is not immediate: the node is still active right after the call and gone 0.4
        // seconds later.
        spinner.StopAndHide();
        Assert.True(spinner.Node.Active);
        app.Step(4, seconds: 0.1);
        Assert.False(spinner.Node.Active);
    }

    static LudoMivelCinematicUIManager Fader(Node node) =>
        node.Add<LudoMivelCinematicUIManager>(manager => manager.FadeGroup = node.Add<FadeGroup>());
}
