using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>
/// Several users of one computer share its port, but each has data of their own. This remembers whose data the player's
/// account lies in, and tells why the app is offline while somebody else's operator runs, or none.
/// </summary>
sealed class AccountHome : Component
{
    const string Key = "LudoMivel.AccountHome";
    const double LookEvery = 1, TellEvery = 15;

    /// <summary>So long it may take until another program of the same user goes on.</summary>
    const double LongestHandover = 10;

    double nextLookAt, nextTellAt;

    public SharedOperator Operator { get; set; } = null!;

    /// <summary>None while nobody is signed in: then any operator will do.</summary>
    public static string? Stored => LudoMivelSession.HasAuthToken && App.Settings.GetText(Key) is { Length: > 0 } home
        ? home
        : null;

    protected override void OnUpdate()
    {
        if (App.Clock.RealTime < nextLookAt) return;
        nextLookAt = App.Clock.RealTime + LookEvery;
        Remember(LudoMivelSession.HasAuthToken ? Operator.Home ?? Operator.Running : null);
        if (!Operator.IsAway) nextTellAt = App.Clock.RealTime + LongestHandover;
        else if (App.Clock.RealTime >= nextTellAt)
        {
            nextTellAt = App.Clock.RealTime + TellEvery;
            HomeLobby.Tell(Operator.IsHomeHere ? AccountHomeTexts.OthersPlay : AccountHomeTexts.KeptByOthers);
        }
    }

    void Remember(string? home)
    {
        Operator.Home = home;
        if (App.Settings.GetText(Key) == (home ?? "")) return;
        App.Settings.SetText(Key, home);
        App.Settings.Save();
    }
}
