namespace LudoMivel.Game;

/// <summary>Where the contests stand.</summary>
public sealed record ContestSpotlightResponse
{
    public bool success;
    public ContestSpotlight? local_cup, global_combat;

    /// <summary>Yesterday's best paid match, told as a settled event.</summary>
    public ContestSpotlight? match_of_the_day;
}
