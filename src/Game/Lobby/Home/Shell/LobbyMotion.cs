namespace LudoMivel.Game;

/// <summary>Calms the lobby's decoration: particles go, glows stand still, the slide's sheen only breathes.</summary>
static class LobbyMotion
{
    public static void ConfigureHomeBackgroundMotion(Node root)
    {
        foreach (var pulse in root.AllBelow<LudoMivelAAAPulseGraphic>())
        {
            var name = pulse.Node.Name;
            if (LudoMivelAAAHomePerformanceUtility.IsParticleObjectName(name))
            {
                pulse.Node.Hidden().Remove<LudoMivelAAAHomeParticleDrift>();
                pulse.Destroy();
            }
            else if (name == "SlideSheen") (pulse.MinAlpha, pulse.MaxAlpha) = (0.82f, 1.08f);
            else if (name.Contains("Glow"))
            {
                pulse.Destroy();
                EnsureArtboardGlowPulse(pulse.Node);
            }
        }
    }

    static void EnsureArtboardGlowPulse(Node glow)
    {
        if (glow.Name is not ("ArtboardTopGlow" or "ArtboardBottomGlow")
            || glow.Get<LudoMivelAAAHomeArtboardGlowPulse>() is not null) return;
        var pulse = glow.Add<LudoMivelAAAHomeArtboardGlowPulse>();
        (pulse.MinAlpha, pulse.MaxAlpha, pulse.Duration, pulse.PhaseOffset) =
            glow.Name == "ArtboardTopGlow" ? (0.14f, 0.22f, 5.5f, 0f) : (0.06f, 0.11f, 7f, 1.2f);
    }
}
