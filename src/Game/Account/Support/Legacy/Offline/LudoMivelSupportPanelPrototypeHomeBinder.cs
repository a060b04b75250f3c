namespace LudoMivel.Game.Legacy;

/// <summary>Leads from home to the prototype support panel; shown in "Legacy.Support.Prototype".</summary>
[Single]
public sealed class LudoMivelSupportPanelPrototypeHomeBinder : OfflineHomeBinder
{
    public void OpenSupport() => Open();

    protected override void Open() =>
        Show<LudoMivelSupportPanelPrototypeController>("[SupportPanelPrototypeHomeBinder] SupportPanel missing.")
            ?.ShowPanel();
}
