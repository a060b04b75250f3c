namespace LudoMivel.Game;

/// <summary>A title with what stands in its row and under it.</summary>
public sealed record Header(Box Heading, Box? Subtitle = null, params Box?[] Actions)
{
    /// <summary>It moves with this view's content when it lies in it.</summary>
    public ScrollView? Scroll { get; init; } = Heading.Node.GetAbove<ScrollView>(inactive: true);

    /// <summary>It moves with this sheet's upper edge.</summary>
    public Box? MovingSheet { get; init; }

    public Box? MatchSummary { get; init; }
}
