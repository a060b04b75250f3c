namespace LudoMivel.Game.Legacy;

/// <summary>
/// Finds or builds the overlay of a Duel search's four moments. The sheet of
/// <see cref="LudoMivelAAAMatchFlowPresenter"/> replaced it; shown in "Legacy.DuelOverlay.Finding" and its kin.
/// </summary>
public static class LudoMivelAAADuelMatchFlowRuntimeBootstrap
{
    const string Name = "DuelMatchFlowOverlay";

    public static LudoMivelAAADuelMatchFlowController? Ensure(Node? searchRoot)
    {
        if (PanelTools.FindDeep(searchRoot, Name) is { } overlay)
            return overlay.Get<LudoMivelAAADuelMatchFlowController>();
        return PanelTools.FindDeep(searchRoot, HomeNames.OverlayLayer) is { } layer ? Build(layer) : null;
    }

    public static LudoMivelAAADuelMatchFlowController Build(Node layer)
    {
        var overlay = layer.Filled(Name).Hidden().Carrying<FadeGroup>();
        new DuelOverlayLook(builds: true).Apply(overlay);
        return overlay.Add<LudoMivelAAADuelMatchFlowController>();
    }
}
