/*
 * Takes the lobby's place in navigation tests: requests to open or show something become short
 * texts in Asked, in the order of the calls, and nothing is really opened. Once enabled it also
 * registers for Back at the lobby's rank, so a press that reaches the lobby shows up as "back".
 */
namespace LudoMivel.Game.Tests;

/// <summary>A lobby that notes what navigation asks of it.</summary>
public sealed class StandInLobby : HomeLobby
{
    public List<string> Asked { get; } = [];

    public bool HasHistoryPanel { get; set; }

    public override void ShowHome() => Asked.Add("home");

    public override bool TryRestoreRetainedHome() => false;

    public override void HandlePanelBack() => Asked.Add("back");

    /// <summary>
    /// Answers true once for each time a test sets HasHistoryPanel, like a panel that is closed and
    /// then gone.
    /// </summary>
    public override bool TryCloseHistoryCenterPanelFromAdditive()
    {
        var had = HasHistoryPanel;
        HasHistoryPanel = false;
        return had;
    }

    public override void OpenPanelFromRouter(string panelName) => Asked.Add($"panel {panelName}");

    public override void OpenSheetFromRouter(string panelName) => Asked.Add($"sheet {panelName}");

    public override void OpenClassic() => Asked.Add("classic");

    public override void OpenWallet() => Asked.Add("wallet");

    public override void OpenDepositForOffer(int offerId, string? minDeposit, string? currencyCode) =>
        Asked.Add($"deposit {offerId} {minDeposit} {currencyCode}");

    public override bool OpenLegacyMivelShopFallback(string tab, int coinPackId, int offerId, float tapTime)
    {
        // The blocking state is read during the call, as it may have changed by the time a test
        // looks at Asked.
        Asked.Add($"shop {tab} blocked={LudoMivelAdditiveRouteOwnership.ShouldBlockLegacyRootOpen("shop")}");
        return true;
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, () =>
    {
        HandlePanelBack();
        return true;
    });
}
