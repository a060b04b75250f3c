/*
 * Covers what surrounds a reconnect: the banner's wording and lifetime, the pause after leaving on
 * purpose, the saving of diagnostics and the loading overlay's fade. The banner tests open the
 * plain board, so that Home's own resume logic does not write to the banner as well. Time is moved
 * by phone.Pass for animations and by App.Clock.WallShift for rules that count wall time.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class BannerTests : AtHome
{
    /// <summary>
    /// Matching ignores case and outer spaces, and the order of the phrases matters: "Could not
    /// reconnect" also contains "reconnect" but must read as an interruption. A message that fits
    /// no phrase becomes the body itself, under "Connecting".
    /// </summary>
    [Theory]
    [InlineData(" ", "Reconnecting", "Restoring your game securely...")]
    [InlineData("Reconnecting to Local Cup... (3)", "Reconnecting", "Restoring your game securely...")]
    [InlineData(" Validating your checkpoint... ", "Reconnecting", "Validating your checkpoint...")]
    [InlineData("RECONNECTED", "Reconnected", "Your game is ready.")]
    [InlineData("Could not reconnect. Saving...", "Connection interrupted",
        "Protecting your game state before returning to the lobby...")]
    [InlineData("Connection failed", "Connection interrupted", "Returning safely to the lobby...")]
    [InlineData("Internet connection lost. Restoring...", "Restoring game",
        "Restoring your last confirmed game state...")]
    [InlineData("Match starting in 3", "Connecting", "Match starting in 3")]
    public void TheFirstPhraseFoundPicksTheWords(string message, string title, string body)
    {
        Open(Phone.Board);
        Banner.Show(message);
        Assert.Equal((title, body), (TextAt("ReconnectTitle"), TextAt("ReconnectMessage")));
    }

    [Theory, InlineData("Match ended. Loading result...", true), InlineData("Reconnecting", false)]
    public void OnlyTheEndOfAMatchStaysUpBehindItsResult(string message, bool stays)
    {
        Open(Phone.Board);
        PendingMatchResultState.SetPending("77");
        Banner.Show(message);
        phone.Pass(0.7);
        // New words on a visible banner must not restart its fade, hence the alpha of 1. They do
        // not change its fate either: the first message decides whether it outlives MarkShowing.
        Banner.Show("Checking match");
        Assert.Equal(1, Find.Active("ReconnectRoot")!.Get<FadeGroup>()!.Alpha);

        PendingMatchResultState.MarkShowing();
        phone.Pass(0.1);
        Assert.Equal(stays, Banner.IsShown);
        phone.GoTo(Phone.Home);
        Assert.False(Banner.IsShown);
    }

    /// <summary>
    /// The asked time is clamped to 3 to 30 seconds, so 0 becomes 3 and 100 becomes 30. The window
    /// includes its last moment and is over 0.1 seconds later.
    /// </summary>
    [Theory, InlineData(0, 3), InlineData(10, 10), InlineData(100, 30)]
    public void LeavingOnPurposeKeepsHomeFromResumingForAWhile(float asked, double window)
    {
        GameplayHomeExitGuard.MarkIntentionalExit(asked);
        App.Clock.WallShift = TimeSpan.FromSeconds(window);
        Assert.True(GameplayHomeExitGuard.ShouldSkipHomeResume());
        App.Clock.WallShift = TimeSpan.FromSeconds(window + 0.1);
        Assert.False(GameplayHomeExitGuard.ShouldSkipHomeResume());
    }

    [Fact]
    public void DiagnosticsReachTheDiskWhenTheFocusGoes()
    {
        Open();
        GameplayReconnectDiagnostics.SetLastDisconnect("cable_pulled");
        // Nothing is written before the focus goes, so the later match proves that losing focus
        // triggers the save.
        Assert.DoesNotContain("cable_pulled", phone.PlainFile);
        App.Frame.TellFocus(false);
        Assert.Contains("cable_pulled", phone.PlainFile);
    }

    [Fact]
    public void TheLoadingOverlayTurnsRoundInMidFade()
    {
        Open();
        var node = new Node("Cover");
        var group = node.Add<FadeGroup>();
        var overlay = node.Add<GameplayLoadingOverlayUI>();
        Assert.False(node.Active);
        overlay.Show();
        phone.Pass(0.5);
        overlay.Hide();
        // This stops in mid-fade. Show must then win over the running fade-out, which would
        // otherwise still switch the node off at its end.
        phone.Pass(0.05);
        Assert.InRange(group.Alpha, 0.1f, 0.9f);
        overlay.Show();
        phone.Pass(0.5);
        Assert.True(node.Active && group is { Alpha: 1, TakesHits: true });
        overlay.Hide();
        phone.Pass(0.5);
        Assert.False(node.Active);
    }
}
