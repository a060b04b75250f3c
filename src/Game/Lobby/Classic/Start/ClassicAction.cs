namespace LudoMivel.Game;

/// <summary>What the action button says, and whether it takes taps.</summary>
sealed record ClassicAction(string Label, string SubLabel = "", bool IsEnabled = false)
{
    public static readonly ClassicAction Short = new("Insufficient Balance");
}
