namespace LudoMivel.Engine;

public sealed partial class Node
{
    internal LayoutParts? LayoutParts;

    internal bool TakesRoom => Active && LayoutParts is not { IsIgnored: true };

    /// <summary>Placed by a group on the parent.</summary>
    internal bool IsPlacedByGroup => Parent?.LayoutParts?.Group is { Enabled: true } && TakesRoom;
}
