namespace LudoMivel.Game;

/// <summary>Starts the responsible-play sheet whenever its panel is shown, and answers Back.</summary>
[Single]
public sealed class LudoMivelAAAResponsiblePlayPanelController : Component, IUtilityPanel
{
    LudoMivelAAASettingsResponsiblePlayController? Sheet => Get<LudoMivelAAASettingsResponsiblePlayController>();

    public void EnsureReady()
    {
        Sheet?.OnResponsibleSheetOpened();
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(
            Node.FindBelow("ResponsiblePlayPanelScroll")?.Get<ScrollView>());
    }

    public void Prepare(bool refresh) => EnsureReady();

    public bool TryHandleBack() =>
        Sheet?.HideConfirmOverlay() == true || Get<ResponsibleReferenceView>()?.CloseDetails() == true;

    // Its ways to support and history are bound by the scene, so that Back leads here again.
    protected override void OnWake() =>
        Node.FindBelow("ResponsiblePlayPanelRefreshButton")?.Get<Button>()?.Calling(EnsureReady);
}
