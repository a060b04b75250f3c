namespace LudoMivel.Game;

/// <summary>Outlives the shop's scene, and looks for the lobby once a frame.</summary>
public sealed class LudoMivelMivelShopOfferDepositHandoffRunner : Component
{
    const int MostAttempts = 120;

    int attempts;

    protected override void OnUpdate()
    {
        if (attempts++ == MostAttempts) Log.Warning("[MivelShop] Timed out opening Deposit panel for selected offer.");
        else if (!LudoMivelMivelShopOfferDepositHandoff.TryConsume(Find.First<HomeLobby>(inactive: true))) return;
        Node.Destroy();
    }
}
