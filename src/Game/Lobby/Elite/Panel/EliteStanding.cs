namespace LudoMivel.Game;

/// <summary>What decides, beside the choice, whether an Elite match can be asked for.</summary>
readonly record struct EliteStanding(bool IsSignedIn, bool IsLoading, bool IsShort, bool IsBusy, bool IsChecking);
