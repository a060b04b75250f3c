namespace LudoMivel.Game;

/// <summary>The shop's controller, which stays open during a purchase.</summary>
public interface IMivelShopScene : IRouteScene<LudoMivelMivelShopSceneState>
{
    bool CanCloseMivelShop(bool notifyPlayer);
}
