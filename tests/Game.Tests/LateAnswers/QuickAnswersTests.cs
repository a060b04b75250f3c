/*
 * Checks that screens tell of a wait only when it lasts. Visit opens a screen while all requests
 * are held and lets them go every so many frames, and Look watches the texts after each frame. A
 * text that told of a wait and then shows something else lands in flashes: with answers after 4
 * frames there must be none, with 60 there must be some.
 */
namespace LudoMivel.Game.Tests;

/// <summary>A word or a dash for waiting that stands for a few frames is a flash; one that lasts has to be told.</summary>
public sealed class QuickAnswersTests : IDisposable
{
    readonly Visitor visitor = new();
    readonly HashSet<TextGraphic> waiting = [];
    readonly List<string> flashes = [];

    public void Dispose() => visitor.Dispose();

    [Theory]
    [InlineData("History"), InlineData("Refer and earn"), InlineData("Notifications"), InlineData("Responsible play")]
    [InlineData("Rewards"), InlineData("Linked browsers"), InlineData("Profile"), InlineData("MivelPay")]
    [InlineData("MivelCup"), InlineData("Wallet"), InlineData("Support")]
    public void What_comes_at_once_is_not_announced(string screen)
    {
        Visit(LiveScreens.Named(screen), framesToAnswer: 4);
        Assert.True(flashes is [], string.Join('\n', flashes));
    }

    [Theory, InlineData("History"), InlineData("Refer and earn"), InlineData("MivelCup"), InlineData("Wallet")]
    public void What_takes_long_is(string screen)
    {
        Visit(LiveScreens.Named(screen), framesToAnswer: 60);
        Assert.True(flashes is not [], "Nothing told of the wait");
    }

    /// <summary>
    /// Passes its own look, so flashes stays empty here. One frame with home uncovered is enough to
    /// set sawHome: it must not happen with quick answers and must happen with slow ones.
    /// </summary>
    [Theory, InlineData(4, false), InlineData(60, true)]
    public void The_menu_stays_in_sight_until_its_page_is_there_or_the_wait_lasts(int framesToAnswer, bool isHomeFree)
    {
        var sawHome = false;
        Visit(LiveScreens.Named("MivelPay"), framesToAnswer, () => sawHome |= Hand.SeesUncovered("ReferenceDuel"));
        Assert.Equal(isHomeFree, sawHome);
    }

    [Theory]
    [InlineData("Loading tickets...", true), InlineData("Please wait…", true), InlineData("Rank —", true)]
    [InlineData("Reconnecting...", false), InlineData("—  OR ENTER A PAIRING CODE  —", false)]
    public void Only_words_for_waiting_are_held_back(string text, bool isHeldBack)
    {
        visitor.Visit(LiveScreens.Named("Splash"));
        Assert.Equal(isHeldBack, App.Wording.TellsOfWait!(text));
    }

    void Visit(LiveScreen screen, int framesToAnswer, Action? look = null)
    {
        visitor.Visit(LiveScreens.Named(screen.From!));
        // PassFrame is shared by whatever uses Hand, so the old one is kept here, called within
        // the new one, and put back in the finally block even if the visit throws.
        var (frame, line, passFrame) = (0, visitor.App.Transport, Hand.PassFrame);
        line.Holds = _ => true;
        Hand.PassFrame = () =>
        {
            passFrame();
            (look ?? Look)();
            // With framesToAnswer 4, requests go out after frames 4, 8, 12 and so on, so one made
            // in between waits less than the full 4. The hold is set anew each time so that
            // follow-up requests wait as well.
            if (++frame % framesToAnswer != 0) return;
            line.Release();
            line.Holds = _ => true;
        };
        try
        {
            visitor.Visit(screen);
            Hand.Wait(1);
        }
        finally
        {
            Hand.PassFrame = passFrame;
            line.Release();
        }
    }

    /// <summary>Notes what told of a wait and has come to something else.</summary>
    void Look()
    {
        // A text enters waiting while it tells of a wait. Once it stops, Remove succeeds one time
        // and the change is noted, provided the text is still shown; one that was hidden meanwhile
        // is dropped without a note.
        foreach (var text in Find.All<TextGraphic>())
            if (text.Node.IsShown && TellsOfWait(text)) waiting.Add(text);
            else if (waiting.Remove(text) && text.Node.IsShown) flashes.Add($"{text.Node.FullPath}: {text.Shown}");
    }

    static bool TellsOfWait(TextGraphic text) => App.Wording.TellsOfWait?.Invoke(text.Shown) == true
        || (text.StandsIn && text.Shown == text.Text);
}
