/*
 * Taps buttons, flips toggles and opens panels on a small page, and checks which clips the sound
 * components start for them. The constructor shows a scene that carries the AudioManager and
 * builds a page with a canvas, a hit tester and an input router, so that taps take the way of real
 * input. Tests then Place a control, attach a binder or a sound component, and read the result
 * through Tap or the Ear. Sounds that follow closely can be swallowed, so the pauses between steps
 * are part of each test.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.UiArea;

public sealed class ControlSoundTests : IDisposable
{
    readonly TestApp app = new();
    readonly Ear ear = new();
    readonly Node page;

    public ControlSoundTests()
    {
        App.Scenes.Show("Controls", _ => SceneSound.Carry());
        page = new Node("Page");
        page.Add<Canvas>();
        page.Add<HitTester>();
        page.Add<InputRouter>();
    }

    public void Dispose() => app.Dispose();

    static Node Place(Node parent, string name) => parent.Hung(name, new(0.5f), Vector2.Zero, new(300, 100));

    /// <summary>
    /// The wait keeps the sound of an earlier step from swallowing this one. The answer holds
    /// whatever began since Heard was last asked, not just during the tap.
    /// </summary>
    string[] Tap(string name)
    {
        Hand.Wait(0.5);
        Hand.Tap(name);
        return ear.Heard();
    }

    [Theory]
    [InlineData("Menu", "Play", 1)]
    [InlineData("Menu", "SkipTurn", 0)]
    [InlineData("gameplay_panel", "Play", 0)]
    [InlineData("ScrollView", "Play", 0)]
    [InlineData("Board", "Play", 0)]
    [InlineData("BoardFrame", "Play", 1)]
    public void NamesDecideWhichButtonsClick(string parent, string name, int clicks)
    {
        Place(page.Filled(parent), name).MakeButton("Go");
        // The names handed in are left out by whole name: Board is skipped and BoardFrame is not.
        // The second binding reports the same count, yet the tap must still give a single click.
        Assert.Equal(clicks, LudoMivelButtonSoundBinder.Bind(page, true, ["Board"]));
        Assert.Equal(clicks, LudoMivelButtonSoundBinder.BindSceneVisibleOnly(page.Scene, ["Board"]));
        Assert.Equal(Enumerable.Repeat("click", clicks), Tap(name));
    }

    [Fact]
    public void EveryTapIsHeardOnce()
    {
        TapSound.Install();
        // The handlers disable or destroy their own button during the click, so the sound may not
        // depend on the button still being usable afterwards.
        Place(page, "Send").MakeButton("Go").Clicked.Add(() => Find.Active("Send")!.Get<Button>()!.Interactable = false);
        Assert.Equal(["click"], Tap("Send"));
        Assert.Empty(Tap("Send"));
        Place(page, "PageBackButton").MakeButton("Back").Clicked.Add(() => Find.Active("PageBackButton")!.DestroyNow());
        Assert.Equal(["back"], Tap("PageBackButton"));
        // The handler plays a cue itself, and the general click must then stay away.
        Place(page, "Refused").MakeButton("Go").Clicked.Add(() => AudioManager.Instance!.PlayError());
        Assert.Equal(["error"], Tap("Refused"));
        Find.Active("Refused")!.Active = false;
        Place(page, "Loud").MakeButton("Go").Node.Add<UIButtonClickSound>();
        Assert.Equal(["click"], Tap("Loud"));
    }

    [Fact]
    public void ALockedButtonComplains()
    {
        Place(page, "Pay").MakeButton("Go").Interactable = false;
        // The binder is what makes a locked button complain. With TapSound alone, as in
        // EveryTapIsHeardOnce, a disabled button is silent.
        page.Add<LudoMivelButtonSoundBinder>();
        Assert.Equal(["error"], Tap("Pay"));
    }

    [Fact]
    public void AButtonWithTwoSoundsClicksOnce()
    {
        Place(page, "Wallet").MakeButton("Go").Node.Add<UIButtonClickSound>();
        page.Add<LudoMivelButtonSoundBinder>();
        Assert.Equal(["click"], Tap("Wallet"));
    }

    [Fact]
    public void AToggleBoundTwiceSoundsOnceAndNotInAFlutter()
    {
        var toggle = Place(page, "Music").MakeToggle("Music");
        page.Add<LudoMivelButtonSoundBinder>().BindNow();
        Assert.Equal(1, toggle.Changed.AddedCount);
        // The flips come at 0, 0.05 and 0.10 seconds and give two sounds, so one that follows a
        // sounded flip by only 0.05 is swallowed.
        foreach (var pause in (double[])[0, 0.05, 0.05])
        {
            App.Clock.Advance(pause);
            toggle.IsOn = !toggle.IsOn;
        }
        Assert.Equal(["toggle", "toggle"], ear.Heard());
    }

    [Fact]
    public void APanelWhooshesButNotAtItsBirthNorTwiceInARow()
    {
        var panel = page.Filled("Panel");
        panel.Add<LudoMivelPanelSound>();
        Assert.Empty(ear.Heard());
        // Opening and closing both count. A pause of 0.35 seconds is enough for a new whoosh and
        // 0.05 is not.
        Assert.Equal([1, 1, 1, 0], new[] { 0.5, 0.5, 0.35, 0.05 }.Select(FlipAfter));
        // The panel obeys the setting at its next flip, without a new scene. The full second
        // before it rules out the short pause as the reason for silence.
        App.Settings.SetInt("Sound", 0);
        Assert.Equal(0, FlipAfter(1));

        int FlipAfter(double seconds)
        {
            App.Clock.Advance(seconds);
            panel.Active = !panel.Active;
            return ear.Heard().Length;
        }
    }

    [Fact]
    public void APageIsHeardTogetherWithTheDrawerThatLedToIt()
    {
        var (drawer, other) = (page.Filled("Drawer").Whooshing(), page.Filled("Page").Hidden().Whooshing());
        App.Clock.Advance(1);
        ear.Heard();
        drawer.Active = false;
        // Two different panels share the pause: 0.2 seconds after the drawer closed, the page adds
        // no whoosh of its own.
        App.Clock.Advance(0.2);
        other.Active = true;
        Assert.Equal(["whoosh"], ear.Heard());
    }

    [Fact]
    public void AButtonPlaysTheCueItChose()
    {
        var button = Place(page, "Next").MakeButton("Go");
        button.Node.Add<UIButtonClickSound>(sound => sound.SoundType = UISoundType.ContinueWithTransition);
        Assert.Equal(["continue", "whoosh"], Tap("Next"));
    }

    [Fact]
    public void AHomeButtonClicksOnceEvenInAScrollView()
    {
        var button = Place(page.Filled("ScrollView"), "Play").MakeButton("Go").Node;
        button.Add<LudoMivelHomeSceneButtonSfxHook>();
        // Switching the button off and on runs the hook's enabling again, which must not add a
        // second click.
        button.Active = false;
        button.Active = true;
        Assert.Equal(["click"], Tap("Play"));
        App.Settings.SetInt("Sound", 0);
        Assert.Empty(Tap("Play"));
    }
}
