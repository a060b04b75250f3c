namespace LudoMivel.Game.Legacy;

/// <summary>
/// Ends the dots of figures that are late; "Sign in" stays. <see cref="WalletChips"/> replaced it; shown in
/// "Legacy.Home.Approved".
/// </summary>
[Single]
public sealed class LudoMivelApprovedHomeLobbyFallbackText : Component
{
    public float fallbackDelaySeconds = 1.25f;

    public void ApplyFallbacks() => LobbyFallbacks.Apply(Node, "...", "—");

    protected override void OnEnable()
    {
        StopAllRoutines();
        Run(ApplyLater());
    }

    IEnumerator ApplyLater()
    {
        yield return Wait.RealSeconds(Math.Max(0.1f, fallbackDelaySeconds));
        ApplyFallbacks();
    }
}
