namespace LudoMivel.Game;

/// <summary>How often the player may try; a remaining of -1 is unknown.</summary>
/// <param name="Confirmed">The backend said so, even when all counters are 0.</param>
public sealed record LocalCupAttempts(int Used, int Max, int Remaining = -1, string Label = "", bool Confirmed = false)
{
    public bool IsKnown => Confirmed || Used > 0 || Max > 0 || Remaining >= 0 || !Label.IsBlank();
}
