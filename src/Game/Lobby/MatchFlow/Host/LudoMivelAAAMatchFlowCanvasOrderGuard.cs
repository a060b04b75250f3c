namespace LudoMivel.Game;

/// <summary>Keeps a canvas of the match-flow sheet over the canvas that it hangs in, and over the lobby.</summary>
[Single, Needs(typeof(Canvas))]
public sealed class LudoMivelAAAMatchFlowCanvasOrderGuard : Component
{
    public int MinimumSortingOrder { get; set; } = CanvasOrders.MatchFlow;

    public int ParentOrderOffset { get; set; } = 10;

    public void ApplyNow()
    {
        if (Get<Canvas>() is not { } canvas) return;
        var above = Node.Parent?.GetAbove<Canvas>(inactive: true)?.Order + Math.Max(1, ParentOrderOffset);
        (canvas.HasOwnOrder, canvas.Order) = (true, Math.Max(MinimumSortingOrder, above ?? MinimumSortingOrder));
    }

    protected override void OnEnable() => ApplyNow();

    protected override void OnParentChanged() => ApplyNow();
}
