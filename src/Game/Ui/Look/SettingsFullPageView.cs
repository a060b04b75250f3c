namespace LudoMivel.Game;

/// <summary>The settings page that fills the screen and sets its texts itself. Not built yet.</summary>
public static class SettingsFullPageView
{
    public static bool Owns(Node node) => false;
}
