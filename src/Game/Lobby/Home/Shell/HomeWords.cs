namespace LudoMivel.Game;

/// <summary>Small things that all of home says.</summary>
static class HomeWords
{
    public static void Switch(this Node node, bool on)
    {
        node.GetOrAdd<FadeGroup>().SetShown(on);
        node.Active = on;
    }
}
