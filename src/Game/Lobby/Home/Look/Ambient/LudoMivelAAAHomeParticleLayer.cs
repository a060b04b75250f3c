namespace LudoMivel.Game;

/// <summary>Particles cost more than they gave: a layer that is still authored hides itself.</summary>
[Single]
public sealed class LudoMivelAAAHomeParticleLayer : Component
{
    protected override void OnWake() => Enabled = Node.Active = false;
}
