namespace LudoMivel.Game;

/// <summary>Lifts the list of a drop-down over the page and out of its masks.</summary>
public static class OpenLists
{
    public static void BringOptionsToFront(this Node list)
    {
        list.MoveLast();
        list.LiftTo(CanvasOrders.DropDownList);
    }

    internal static Node LiftTo(this Node node, int order)
    {
        var canvas = node.GetOrAdd<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (true, order);
        return node.GetOrAdd<HitTester>().Node;
    }
}
