namespace LudoMivel.Game;

/// <summary>The table that the player had picked, and how far the page was scrolled.</summary>
public abstract record HeadToHeadSceneState
{
    public int Mode { get; init; }
    public int EntryFeeId { get; init; }
    public int TemplateId { get; init; }
    public int EntryFee { get; init; }
    public float ScrollPosition { get; init; }
}
