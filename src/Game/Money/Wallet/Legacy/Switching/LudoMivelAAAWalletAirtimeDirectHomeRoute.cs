namespace LudoMivel.Game.Legacy;

/// <summary>Leads the airtime button to home. Home wires it now; shown in "Legacy.Wallet.Steps".</summary>
public sealed class LudoMivelAAAWalletAirtimeDirectHomeRoute : Component
{
    public sealed class AirtimeRouteMarker : Component;

    public void OpenAirtimeData()
    {
        if (OlderMoneyWords.Home is { } home) home.OpenAirtimeData();
        else Log.Warning("[AirtimeRouteFix] HomeController not found.");
    }

    protected override void OnStart()
    {
        var button = OlderMoneyWords.InActiveScene("WalletAirtimeDataButton")?.Get<Button>();
        if (button is null || button.Get<AirtimeRouteMarker>() is not null) return;
        button.Calling(OpenAirtimeData).Node.Add<AirtimeRouteMarker>();
    }
}
