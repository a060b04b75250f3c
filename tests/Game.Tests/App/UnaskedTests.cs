namespace LudoMivel.Game.Tests.AppArea;

/// <summary>What could not be asked is not "none".</summary>
public sealed class UnaskedTests
{
    /// <summary>The player has a past, but no line since home opened; none of these texts may show.</summary>
    static readonly (string Screen, string[] Lies)[] Screens =
    [
        ("Wallet", ["No pending requests", "Your transactions will appear here."]),
        ("History", ["0"]),
        ("Notifications", ["0", "0 UNREAD", "0 notifications"]),
        ("Profile", ["0", "0%"]),
        ("Support", ["No support tickets yet", "NONE"]),
        ("Play limits", ["D0", "No limit"]),
        ("Missions", ["0/10"]),
        ("MivelCup leaders", ["No scores yet"]),
    ];

    [Fact]
    public void Without_a_line_no_screen_says_none()
    {
        using var visitor = new Visitor();
        foreach (var (name, lies) in Screens)
        {
            visitor.Visit(LiveScreens.Named(LiveScreens.Home));
            visitor.App.Http.Fault = HttpFault.NoConnection;
            visitor.Visit(LiveScreens.Named(name));
            Hand.Wait(2);
            Assert.All(lies, lie => Assert.False(Hand.SeesUncovered(lie), $"{name}: {lie}"));
            visitor.App.Http.Fault = HttpFault.None;
            Assert.True(visitor.GoHome());
        }
    }
}
