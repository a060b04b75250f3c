namespace LudoMivel.Game;

/// <summary>Calms the lobby's decoration: particles go, glows stand still, the slide's sheen only breathes.</summary>
static class LobbyMotion
{
    public static void ConfigureHomeBackgroundMotion(Node root)
    {
        foreach (var pulse in root.AllBelow<LudoMivelAAAPulseGraphic>())
        {
            var name = pulse.Node.Name;
            if (name.Contains("Particle")) pulse.Node.Active = false;
            else if (name == "SlideSheen") (pulse.MinAlpha, pulse.MaxAlpha) = (0.82f, 1.08f);
            else if (name.Contains("Glow")) pulse.Destroy();
        }
    }
}
