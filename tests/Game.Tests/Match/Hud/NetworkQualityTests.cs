/*
 * Checks how measured round trips become a connection level, and how chip, warning and signal bars
 * show it. The first test feeds a QualityGauge by hand with made-up times. The others run a whole
 * screen and bend its line through DelayMs and LosesBeats, then wait, since a new level needs
 * several samples before it shows.
 */
using static LudoMivel.Game.Tests.HudOnScreen;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class NetworkQualityTests
{
    /// <summary>Samples come two seconds apart; a level is its first letter, with "!" where it warns.</summary>
    [Theory]
    [InlineData("120 0 121 0 250 0 251", "G N M N M N P")]
    [InlineData("50 300 300 300 300 300", "G G P P P! P")]
    [InlineData("300 300 300 300", "P P P! P")]
    [InlineData("50 300 50 300 200 300 50", "G G G G G G G")]
    [InlineData("300 300 50 50 200 200", "P P P! G G M")]
    [InlineData("300 300 300 0 300 300 300", "P P P! N P P P!")]
    public void Levels_follow_the_round_trip_without_flicker(string roundTrips, string levels)
    {
        // One gauge takes the whole row, because its answer depends on earlier samples. A changed
        // level must come twice running: in "50 300 300" the first 300 still gives G, the second
        // P. A 0 gives N and forgets the past, so the next sample counts directly. The warning
        // comes once, four seconds into P.
        var gauge = new QualityGauge();
        Assert.Equal(levels, string.Join(' ', roundTrips.Split(' ').Select((ms, at) =>
        {
            var warns = gauge.Take(int.Parse(ms), now: 2 * at);
            return $"{gauge.Quality.ToString()[0]}{(warns ? "!" : "")}";
        })));
    }

    [Fact]
    public void The_chip_tells_every_state_of_the_connection()
    {
        using var screen = new HudOnScreen().Store().Open();
        // Text and dot colour must fit in the same poll. EndsWith lets "ms" match whatever number
        // stands before it.
        static void Expect(string text, Color dot) => Hand.WaitUntil(
            () => Find.First<NetworkChip>() is { } chip && chip.Text.Text.EndsWith(text) && chip.Dot.Color == dot,
            what: text);

        Expect("Connecting", NetworkChip.NetworkFairColor);
        screen.Connect();
        Expect("ms", NetworkChip.NetworkGoodColor);
        screen.Line.DelayMs = 180;
        Expect("ms", NetworkChip.NetworkFairColor);
        // Cuts off "ms" and reads the number. The added 180 is the lower bound, which leaves 40
        // for the real trip.
        Assert.InRange(int.Parse(Text("NetworkChip")[..^2]), 180, 220);
        screen.Line.DelayMs = 400;
        Expect("ms", NetworkChip.NetworkPoorColor);
        screen.Line.LosesBeats = true;
        Expect("Reconnecting", NetworkChip.NetworkPoorColor);
        ((NetworkStandIn)App.Device.Network).Reach = Reachability.None;
        Expect("Offline", NetworkChip.NetworkOfflineColor);
        Assert.False(Hand.Sees("NetworkQualityIndicator"));
    }

    /// <summary>
    /// A warning that merely went away may return with the next poor stretch. Only "Continue"
    /// starts the quiet minute: 11 s good and 45 s poor make 56 s without a warning, and 11 s more
    /// make 67 s, when it shows again.
    /// </summary>
    [Fact]
    public void The_warning_goes_with_the_poor_stretch_and_stays_away_a_minute_once_it_was_read()
    {
        using var screen = new HudOnScreen().Start();
        bool WarnsAfter(int delayMs, double seconds = 11)
        {
            screen.Line.DelayMs = delayMs;
            Hand.Wait(seconds);
            return Hand.Sees("NetworkWarning");
        }

        Assert.True(WarnsAfter(400));
        Assert.False(WarnsAfter(0));
        Assert.True(WarnsAfter(400));
        Find.First<GameplaySessionLauncher>()!.Seat.ResolveLocalSeatFromGameplaySession();
        var dice = Find.First<GameplayNetworkUiBridge>()!.Places[0].Panel!.DiceButton!.Box;
        Hand.TapAt(dice.ToScreen(dice.Rect.Center));
        Hand.Wait(0.2);
        // The roll went through while the warning was open, so it must not swallow taps meant for
        // the board.
        Assert.True(Hand.Sees("NetworkWarning") && screen.Match.DiceValue > 0);
        Hand.Tap("Continue");
        Assert.False(WarnsAfter(0));
        Assert.False(WarnsAfter(400, seconds: 45));
        Assert.True(WarnsAfter(400));

        Hand.Back();
        Hand.Wait(0.3);
        Assert.False(Hand.Sees("NetworkWarning") || Hand.Sees("QuitConfirmPopup"));
    }

    [Theory]
    [InlineData(0, 4)]
    [InlineData(180, 2)]
    [InlineData(400, 1)]
    public void Without_the_shell_the_bars_show_the_level(int delayMs, int lit)
    {
        using var screen = new HudOnScreen().Store().Open();
        Find.Any("GameplayCleanUIShell")!.Destroy();
        Hand.Wait(0.3);
        Assert.False(Hand.Sees("NetworkQualityIndicator"));

        screen.Connect().Line.DelayMs = delayMs;
        Hand.Wait(6);
        var indicator = Find.First<NetworkQualityIndicatorUI>()!;
        Assert.True(Hand.Sees($"{NetworkQualityMonitor.Instance!.LastRttMs} ms"));
        Assert.Equal(lit, indicator.SignalBars.Count(bar => bar.Color.A == 1));
        var alpha = indicator.SignalIcon.Color.A;
        Hand.Wait(0.3);
        // The icon's alpha changes over time only at the lowest level, so two looks 0.3 s apart
        // differ just for one lit bar.
        Assert.Equal(lit == 1, alpha != indicator.SignalIcon.Color.A);
    }

    [Fact]
    public void One_monitor_serves_match_after_match()
    {
        using var screen = new HudOnScreen().Start();
        var monitor = NetworkQualityMonitor.Instance!;
        screen.Phone.GoTo(Phone.Board);
        Hand.Wait(2);
        Assert.Same(monitor, Assert.Single(Find.All<NetworkQualityMonitor>(inactive: true)));
        // The monitor outlives the match, so it must drop the old reading or the next screen would
        // begin with it.
        Assert.Equal((NetworkQualityMonitor.NetworkQuality.None, 0), (monitor.Quality, monitor.LastRttMs));
    }
}
