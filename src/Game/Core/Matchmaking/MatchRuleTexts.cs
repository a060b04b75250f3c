namespace LudoMivel.Game;

/// <summary>Rules of every match between players, as each sheet tells them.</summary>
public static class MatchRuleTexts
{
    public const string Ties = "Of equal scores, the one reached first ranks higher.";

    public static readonly string Clock =
        $"Each turn takes at most {MatchClocks.TurnTakes} seconds off the match clock, which is then paused.";
}
