namespace LudoMivel.Game;

/// <summary>Where the contests stand.</summary>
public sealed record ContestSpotlightResponse
{
    public bool success;
    public ContestSpotlight? local_cup, global_combat;
}
