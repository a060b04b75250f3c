namespace LudoMivel.Game;

/// <summary>Readies the profile screen on its panel, and opens it on the sheet that was asked for.</summary>
[Single, Order(-110)]
public sealed class LudoMivelAAAProfilePanelController
    : Component, IUtilityPanel, IOpenedPanel, ILudoMivelAAAPanelBackHandler
{
    LudoMivelAAAProfileV3Controller Screen => Node.GetOrAdd<LudoMivelAAAProfileV3Controller>();

    public void EnsurePanelReady() => Screen.Initialize();

    public void OpenSheet(string? route = "")
    {
        EnsurePanelReady();
        Screen.OpenProfileSheet(route);
    }

    public void CloseSheet()
    {
        Screen.CloseAllSheets();
        Node.Active = false;
    }

    public void Prepare(bool refresh)
    {
        var route = LudoMivelStandaloneHomePanelSceneState.ProfileRoute;
        // A link to the profile names no sheet, and must not find this one.
        LudoMivelStandaloneHomePanelSceneState.OpenProfile("");
        AfterOpen(new(route));
    }

    public void AfterOpen(PanelWish wish)
    {
        OpenSheet(wish.Tab);
        Screen.RefreshProfile();
        LudoMivelKycWebViewBridge.RefreshStatus();
    }

    public bool TryHandleBack() => Screen.TryHandleBack();

    protected override void OnEnable() => EnsurePanelReady();
}
