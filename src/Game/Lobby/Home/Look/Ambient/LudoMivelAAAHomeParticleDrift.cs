namespace LudoMivel.Game;

/// <summary>Marks a particle that once drifted, as in "Legacy.Home.Promo"; it moves nothing.</summary>
[Single]
public sealed class LudoMivelAAAHomeParticleDrift : Component
{
    protected override void OnWake() => Enabled = false;
}
