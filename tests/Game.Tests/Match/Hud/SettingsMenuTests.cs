/*
 * Checks the settings menu that stands in a scene when the shell is absent. The constructor
 * removes the shell from a running match and builds a small menu by hand, whose button names the
 * tests then tap. No answer for the quit path is set, so a first quit fails until a test supplies
 * one.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The menu of a scene without the shell.</summary>
public sealed class SettingsMenuTests : IDisposable
{
    readonly HudOnScreen screen = new HudOnScreen().Start();
    /// <summary>
    /// Counts the buttons made so far, over all panels, to give each its own place.
    /// </summary>
    int rows;

    public SettingsMenuTests()
    {
        Find.Any("GameplayCleanUIShell")!.DestroyNow();
        var menu = Find.Any("GameplayCleanCanvas")!.Filled("Menu");
        var (panel, confirm) = (menu.Filled("Panel"), menu.Filled("Confirm"));
        SettingsMenuPanel.Row Switch(string name, MatchSwitch setting) =>
            new(setting, Button(panel, name), panel.Filled(name + "Value").Write("", 30, Font.Bold, Color.White));
        menu.Add<LudoWyvornGameplaySettingsMenu>(engine => engine.Panel = new(
            Button(menu, "Gear"), panel, Button(panel, "Shut"),
            [Switch("Music", MatchSwitch.Music), Switch("Sound", MatchSwitch.Sound)], Button(panel, "Leave"),
            confirm, confirm.Filled("Body").Write("", 30, Font.Bold, Color.White),
            Button(confirm, "Yes"), Button(confirm, "No")));
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Its_switches_say_how_they_stand()
    {
        Assert.False(Hand.Sees("Music"));
        Hand.Tap("Gear");
        Hand.Tap("Music");
        Assert.Equal(("OFF", "ON"), (HudOnScreen.Text("MusicValue"), HudOnScreen.Text("SoundValue")));
        // The default of 1 would mean on, so the 0 proves that the switch was really stored.
        Assert.Equal((false, 0),
            (AudioManager.Instance!.IsMusicEnabled(), App.Settings.GetInt("settings_music_on", 1)));
        Hand.Tap("Leave");
        // Closing the panel must also take the open confirmation with it.
        Hand.Tap("Shut");
        Assert.False(Hand.Sees("Music") || Hand.Sees("Yes"));
    }

    [Fact]
    public void It_quits_by_the_same_road_in_its_own_words()
    {
        Hand.Tap("Gear");
        Hand.Tap("Leave");
        Assert.True(Hand.Sees("Quit this match? This will count as 3 skipped turns and return Home."));
        Hand.Tap("Yes");
        // A second request while the first is under way, from another node, must be ignored: only
        // one reaches the backend.
        LudoWyvornGameplaySettingsMenu.RequestQuit(new Node("Anybody"));
        Hand.WaitFor("Could not finalize your exit yet. Check connection and tap QUIT again.");
        Assert.Single(screen.Quits);

        screen.Phone.Answer(HudOnScreen.QuitPath, 200, "{}");
        Hand.Tap("Yes");
        Hand.WaitUntil(() => screen.IsHome);
    }

    /// <summary>
    /// Buttons are 90 wide and 100 apart so that no tap hits two: Gear lies at 0, Shut at 100,
    /// Music at 200, and so on to No at 600.
    /// </summary>
    Button Button(Node parent, string name)
    {
        var node = parent.Hung(name, Vector2.Zero, new Vector2(0, 100 * rows++), new Vector2(90));
        node.Add<Picture>();
        return node.Add<Button>();
    }
}
