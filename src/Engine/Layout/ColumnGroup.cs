namespace LudoMivel.Engine;

/// <summary>Children below each other, the first at the top.</summary>
public sealed class ColumnGroup() : LineGroup(Axis.Vertical);
