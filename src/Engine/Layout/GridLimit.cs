namespace LudoMivel.Engine;

/// <summary>What a grid has a fixed number of.</summary>
public enum GridLimit
{
    /// <summary>As many as fit.</summary>
    None,
    Columns,
    Rows,
}
