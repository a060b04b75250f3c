namespace LudoMivel.Game.Legacy;

/// <summary>Leads from home to the responsive support panel; shown in "Legacy.Support.Responsive".</summary>
[Single]
public sealed class LudoMivelAISupportPanelResponsiveHomeBinder : OfflineHomeBinder
{
    public void OpenSupportPanel() => Open();

    protected override void Open() =>
        Show<LudoMivelAISupportPanelResponsiveController>("[AISupportResponsiveHomeBinder] SupportPanel not found.")
            ?.ShowInstant();
}
