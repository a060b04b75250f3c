namespace LudoMivel.Game.Legacy;

/// <summary>The older money pages still carry it; accounts are changed in the sign-in now.</summary>
public sealed class LudoMivelAccountChangeWebViewBridge : Component
{
    protected override void OnWake() => Enabled = false;
}
