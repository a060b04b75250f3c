/*
 * Checks a held clock, which moves only when told to.
 */
namespace LudoMivel.Engine.Tests;

public class ClockTests
{
    [Fact]
    public void Game_time_follows_the_scale_and_real_time_does_not()
    {
        var clock = Clock.Held(new(2026, 3, 1, 23, 59, 0, DateTimeKind.Utc));
        clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Lagos", TimeSpan.FromHours(1), null, null);
        clock.Scale = 0.5f;
        clock.Advance(60);
        // Advance moves real time at once; the other times wait for NextFrame.
        Assert.Equal((0, 0, 60), (clock.Time, clock.UnscaledTime, clock.RealTime));

        clock.NextFrame();
        Assert.Equal((30, 30f, 60, 60f, 1),
            (clock.Time, clock.Step, clock.UnscaledTime, clock.UnscaledStep, clock.Frame));
        Assert.Equal(new(2026, 3, 2, 0, 0, 0), clock.UtcNow);
        Assert.Equal(1, clock.LocalNow.Hour);

        clock.LongestStep = 0.25;
        clock.Advance(10);
        clock.NextFrame();
        // The step is first held to 0.25 and then scaled by 0.5, giving 0.125, while the unscaled
        // step keeps all 10 seconds.
        Assert.Equal((0.125f, 10f), (clock.Step, clock.UnscaledStep));
    }
}
