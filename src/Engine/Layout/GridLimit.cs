namespace LudoMivel.Engine;

public enum GridLimit
{
    /// <summary>As many as fit.</summary>
    None,
    Columns,
    Rows,
}
