namespace LudoMivel.Game;

/// <summary>
/// Covers home from its first picture, while a player who comes from a result is led on to another page.
/// </summary>
static class PassingGround
{
    /// <summary>A wait that lasts longer is told by the pages beneath.</summary>
    const double Patience = 1.5;

    public static IEnumerator Until(Func<bool> isThere)
    {
        var ground = new Node("PassingGround").Layered(CanvasOrders.PassingGround);
        ground.Tint(AppVisualPalette.NavyBottom, takesHits: true);
        ground.Backed();
        try
        {
            for (var until = App.Clock.RealTime + Patience; !isThere() && App.Clock.RealTime < until;) yield return null;
        }
        finally
        {
            ground.Destroy();
        }
    }
}
