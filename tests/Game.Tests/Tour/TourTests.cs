/*
 * Splits the live screens into legs, inspects each with a French visitor and reports a leg's
 * faults together.
 */
namespace LudoMivel.Game.Tests.TourArea;

public sealed class TourTests
{
    const int Legs = 4;

    /// <summary>In legs, so that several lanes can share the walk.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3)]
    public void Every_live_screen_is_reached_by_taps_on_a_small_phone_and_speaks_French(int leg)
    {
        using var visitor = new Visitor("fr", new(1080, 1920));
        // The chunk size is rounded up: 10 screens give (10 + 3) / 4 = 3, so legs of 3, 3, 3 and
        // 1.
        var screens = LiveScreens.All.Chunk((LiveScreens.All.Count + Legs - 1) / Legs).ElementAt(leg);
        var faults = screens.Select(visitor.Inspect).OfType<string>().ToList();
        Assert.True(faults is [], string.Join('\n', faults));
    }
}
