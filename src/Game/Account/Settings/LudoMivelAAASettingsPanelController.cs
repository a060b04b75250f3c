/*
 * Routes a settings panel's calls to one of two implementations, chosen by whether the centre's
 * root is found below it. Waking adds the preferences and both flows, enabling readies the chosen
 * panel, and disabling closes the older sheet at once.
 */
namespace LudoMivel.Game;

/// <summary>Readies a settings panel: the centre where the panel holds one, and the older panel otherwise.</summary>
[Single]
public sealed partial class LudoMivelAAASettingsPanelController : Component, ILudoMivelAAAPanelBackHandler, IUtilityPanel
{
    public bool IsSettingsCenterV3 => Node.MaybeBelow("SettingsCenterV3Root") is not null;

    LudoMivelAAASettingsCenterV3Controller Centre => Node.GetOrAdd<LudoMivelAAASettingsCenterV3Controller>();

    public void EnsurePanelReady()
    {
        if (Older is { } panel) panel.EnsureReady();
        else Centre.EnsureReady();
    }

    public void Prepare(bool refresh) => EnsurePanelReady();

    /// <summary>
    /// Does nothing where the centre is in use, since Older is null there.
    /// </summary>
    public void OpenSheet(string key) => Older?.Sheet.Open(key);

    public void CloseSheet() => Older?.Sheet.Close();

    /// <summary>
    /// The two flows are asked before the panel, and the first true ends the search. The centre is
    /// asked only when there is no older panel, not when its sheet answers false.
    /// </summary>
    public bool TryHandleBack() => Get<LudoMivelAAASettingsDeleteAccountFlow>()!.TryHandleBack()
        || Get<LudoMivelAAASettingsLogoutFlow>()!.TryHandleBack()
        || (Older?.Sheet.TryHandleBack() ?? Centre.TryHandleBack());

    protected override void OnWake()
    {
        Node.GetOrAdd<LudoMivelAAASettingsPanelPreferencesBinder>();
        Node.GetOrAdd<LudoMivelAAASettingsDeleteAccountFlow>();
        Node.GetOrAdd<LudoMivelAAASettingsLogoutFlow>();
    }

    protected override void OnEnable() => EnsurePanelReady();

    /// <summary>
    /// Reads the field and not the property, so that no older panel is built just to be closed.
    /// </summary>
    protected override void OnDisable() => older?.Sheet.CloseInstant();
}
