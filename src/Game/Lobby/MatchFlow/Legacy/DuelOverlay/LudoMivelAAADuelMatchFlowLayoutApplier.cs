namespace LudoMivel.Game.Legacy;

/// <summary>
/// Restyles and repairs a Duel overlay, built or authored. A second run adds nothing. Shown in
/// "Legacy.DuelOverlay.Repaired".
/// </summary>
public static class LudoMivelAAADuelMatchFlowLayoutApplier
{
    public static void Apply(Node? overlay)
    {
        if (overlay != null) new DuelOverlayLook(builds: false).Apply(overlay);
    }
}
