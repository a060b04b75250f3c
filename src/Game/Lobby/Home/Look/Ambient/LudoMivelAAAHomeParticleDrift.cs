namespace LudoMivel.Game;

/// <summary>Marks a particle that once drifted; it moves nothing.</summary>
[Single]
public sealed class LudoMivelAAAHomeParticleDrift : Component
{
    protected override void OnWake() => Enabled = false;
}
