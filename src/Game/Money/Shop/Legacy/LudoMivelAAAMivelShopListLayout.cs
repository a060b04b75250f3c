namespace LudoMivel.Game.Legacy;

/// <summary>Repairs the lists of the shop panel with two tab pages. Not built yet.</summary>
public static class LudoMivelAAAMivelShopListLayout
{
    public static void NormalizeRow(Node row, float height) { }

    public static void RepairPackList(Node panel) { }

    public static void RepairOfferList(Node panel) { }
}
