namespace LudoMivel.Engine;

/// <summary>What happens at the ends of what a scroll view shows.</summary>
public enum ScrollMovement
{
    Elastic,
    Clamped,

    /// <summary>It may be dragged out of sight.</summary>
    Free,
}
