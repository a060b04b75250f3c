namespace LudoMivel.Game;

/// <summary>The component that shows home's panels and overlays.</summary>
public interface IPanelHome
{
    void PrepareLoadedPanel(string panelName, Node panel);

    void ConfirmPurchaseSummary();

    void HideAllOverlays();
}
