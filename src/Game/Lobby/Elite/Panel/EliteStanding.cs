namespace LudoMivel.Game;

/// <summary>What decides, beside the choice, whether an Elite match can be asked for.</summary>
/// <param name="IsBusy">The choice is fixed.</param>
/// <param name="Waits">What the button waits for; none when it can be tapped.</param>
readonly record struct EliteStanding(bool IsSignedIn, bool IsLoading, bool IsShort, bool IsBusy, string? Waits);
