namespace LudoMivel.Game;

/// <summary>Lets a lobby button open Classic, once a frame however many ways its click comes.</summary>
public sealed class LudoMivelClassicHomeButtonRoute : Component
{
    HomeLobby? home;
    int lastOpenFrame = -1;

    public static void Install(Button? button, HomeLobby? home)
    {
        if (button == null || home == null) return;
        var route = button.Node.GetOrAdd<LudoMivelClassicHomeButtonRoute>();
        route.home = home;
        button.Clicked.Remove(route.OpenClassicFromButton);
        button.Clicked.Add(route.OpenClassicFromButton);
    }

    public void OpenClassicFromButton()
    {
        if (lastOpenFrame == App.Clock.Frame) return;
        lastOpenFrame = App.Clock.Frame;
        (home.OrNull() ?? Node.GetAbove<HomeLobby>(inactive: true))?.OpenClassic();
    }
}
