namespace LudoMivel.Engine;

/// <summary>Children side by side, the first at the left.</summary>
public sealed class RowGroup() : LineGroup(Axis.Horizontal);
