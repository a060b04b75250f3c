namespace LudoMivel.Game;

/// <summary>For whoever has moved the player's money, or has heard that it moved.</summary>
public static class PlayerMoney
{
    public static void Moved()
    {
        foreach (var page in Find.Each<IShowsMoney>(inactive: true)) page.MoneyMoved();
    }
}
