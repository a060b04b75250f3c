namespace LudoMivel.Game;

/// <summary>How the prize pool of the chosen entry is split: paid places, and their shares in percent.</summary>
public static class MatchmakingSelectionSession
{
    const string Winners = "SELECTED_WINNER_COUNT_KEY";
    const string First = "SELECTED_FIRST_PRIZE_PERCENT_KEY";
    const string Second = "SELECTED_SECOND_PRIZE_PERCENT_KEY";
    const string Third = "SELECTED_THIRD_PRIZE_PERCENT_KEY";

    public static int GetWinnerCount() => App.Settings.GetInt(Winners);
    public static string GetFirstPrizePercent() => App.Settings.GetText(First, "100");
    public static string GetSecondPrizePercent() => App.Settings.GetText(Second, "0");
    public static string GetThirdPrizePercent() => App.Settings.GetText(Third, "0");

    /// <summary>The fee and the tie rule are the backend's business and are not kept.</summary>
    public static void SetPrizeRules(string? platformFeePercent, int winnerCount, string? firstPercent,
        string? secondPercent, string? thirdPercent, string? tieRule)
    {
        App.Settings.SetInt(Winners, winnerCount);
        App.Settings.SetText(First, firstPercent ?? "100");
        App.Settings.SetText(Second, secondPercent ?? "0");
        App.Settings.SetText(Third, thirdPercent ?? "0");
        App.Settings.Save();
    }

    public static void Clear()
    {
        foreach (var key in (string[])[Winners, First, Second, Third]) App.Settings.Delete(key);
        App.Settings.Save();
    }
}
