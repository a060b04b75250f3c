namespace LudoMivel.Game.Legacy;

/// <summary>
/// Closes an overlay that holds Global Combat's three information panels, on their buttons and on Back.
/// </summary>
[Single]
public sealed class LudoMivelGlobalCombatInformationOverlayBackController : Component
{
    static readonly string[] Panels = ["CombatPrizeTiers", "CombatLeaderboard", "CombatRules"];

    Node Overlay => Node.MaybeBelow("GlobalCombatFullPanelOverlay") ?? Node;

    public void CloseOverlay()
    {
        InputRouter.Current?.Select(null);
        foreach (var name in Panels) Overlay.MaybeBelow(name + "Panel")?.Active = false;
        Overlay.Active = false;
    }

    public bool TryCloseOverlay()
    {
        if (!Overlay.Active) return false;
        CloseOverlay();
        return true;
    }

    protected override void OnEnable()
    {
        Overlay.GetOrAdd<FadeGroup>().SetShown(true);
        App.Back.Add(this, BackRanks.LobbyCover, TryCloseOverlay);
        foreach (var name in Panels)
        {
            if (Overlay.MaybeBelow(name + "CloseButton")?.Get<Button>() is not { } close) continue;
            (close.Enabled, close.Interactable) = (true, true);
            close.TargetGraphic?.TakesHits = true;
            close.Clicked.AddOnce(CloseOverlay);
        }
    }

    protected override void OnDisable() => App.Back.Remove(this);
}
