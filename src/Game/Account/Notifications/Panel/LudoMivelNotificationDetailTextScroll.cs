namespace LudoMivel.Game;

/// <summary>Lets a long text scroll in a detail view that has no scroll of its own. Not built yet.</summary>
public sealed class LudoMivelNotificationDetailTextScroll : Component
{
    public static void Configure(Label? title, Label? message) { }
}
