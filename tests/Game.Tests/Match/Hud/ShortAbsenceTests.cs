/*
 * Checks that an opponent who drops for three seconds and then returns is not marked LEFT, while
 * one who stays away for six is.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public sealed class ShortAbsenceTests
{
    [Fact]
    public void Only_who_stays_away_is_shown_as_gone()
    {
        using var screen = new HudOnScreen().Start();
        screen.OpponentDrops();
        Hand.Wait(3);
        Assert.False(Hand.Sees("LEFT"));
        screen.Arrive(2);
        Hand.Wait(8);
        Assert.False(Hand.Sees("LEFT"));
        screen.OpponentDrops();
        Hand.Wait(6);
        Assert.True(Hand.Sees("LEFT"));
    }
}
