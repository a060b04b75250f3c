namespace LudoMivel.Game;

/// <summary>How the cup is played and what it pays, for its own page and for the sheet over the board.</summary>
public static class MivelCupInfo
{
    const string Key = "MCC_INFO";

    /// <summary>Of the cup's run that is being played; the board has no page to ask.</summary>
    public static ModeInfoData? OfRun =>
        MivelCupGameplayLabels.IsCupRun ? Json.Read<ModeInfoData>(App.Settings.GetText(Key)) : null;

    public static void Keep(MivelCupResponse cup) => App.Settings.SetText(Key, Json.Write(new ModeInfoData(
        MivelCupReferenceView.Title, "Play your best. Climb the rankings.", Rules(cup),
        [
            new("1st Place", cup.Money(cup.first_prize), ""),
            new("2nd Place", cup.Money(cup.second_prize), ""),
            new("3rd Place", cup.Money(cup.third_prize), ""),
            new("Prize Pool", cup.Money(cup.prize_pool), "What the winners of this event share."),
        ])));

    /// <summary>In general terms while no event is known.</summary>
    public static InfoRow[] Rules(MivelCupResponse? cup) =>
    [
        new("Your run", $"{cup?.allowed_moves ?? 30} moves per attempt",
            $"Up to {cup?.max_attempts ?? 8} attempts per event"),
        new("Entry", "1 free attempt per event",
            $"Extra attempts {cup?.Money(cup.entry_amount) ?? "shown in your currency"}"),
        new("Ranking", "Your best valid score counts", "One worldwide leaderboard, with programs of the house"),
        new("Prizes", $"{cup?.Money(cup.prize_pool) ?? "Prizes"} shared among the top 3",
            "Paid after final validation"),
    ];
}
