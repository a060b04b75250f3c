namespace LudoMivel.Game.Legacy;

/// <summary>The words of the older Local Cup card.</summary>
static class CupCardTexts
{
    const int LongestTitle = 17, LongestSponsor = 8;
    const string DefaultSponsor = "Ridero";

    /// <summary>Each text with its path in the card, and the name it is otherwise found by.</summary>
    public static (string Path, string Name, string Text)[] Of(LocalCupEventDto cup)
    {
        const string hero = "Body/CupHeroOuter/CupHeroCard/", stats = "Body/StatsCard/";
        var (title, status) = (cup.title.Or(""), cup.status.Or("live"));
        return
        [
            ("Header/Title", "CupTitleText", title.ToUpperInvariant()),
            (hero + "CupTitle", "CupTitleText", ShortTitle(title)),
            (hero + "SponsorLogoPlaceholder/LogoText", "", SponsorLogoText(cup.sponsor_name.Or(DefaultSponsor))),
            (hero + "CupType", "CupSponsorNameText", "Local Cup Event"),
            (hero + "CupTagline", "CupSponsorTagText", "Solo local cup - Big prize pool"),
            (hero + "LivePill/LiveText", "CupStatePillText", status.ToUpperInvariant()),
            (stats + "EntryStat/Value", "CupEntryText", EntryOf(cup)),
            (stats + "PrizePoolStat/Value", "CupNetPrizePoolText", cup.prize_pool_label.Or("-")),
            (stats + "StatusStat/Value", "CupTimerText", PrettyStatus(status)),
            ("Body/LiveEventCard/Main", "CupPlayerStatusTitleText",
                $"{cup.joined_count} Joined  -  {PrettyStatus(status)}"),
            ("Body/LiveEventCard/Sub", "CupPlayerStatusSubText", LiveSub(cup, status)),
        ];
    }

    public static string BuildActionLabel(LocalCupEventDto cup) =>
        LeadsToResults(cup) ? "RESULTS"
        : IsUnavailable(cup) ? "UNAVAILABLE"
        : cup.primary_action.Word().Contains("joined") && !IsLive(cup) ? "JOINED"
        : HoldsEntry(cup) ? "PLAY"
        : $"JOIN - {EntryOf(cup)}";

    public static bool LeadsToResults(LocalCupEventDto cup) =>
        cup.status.Word().Contains("ended") || cup.primary_action.Word().Contains("result");

    /// <summary>It only says why there is no event.</summary>
    public static bool IsUnavailable(LocalCupEventDto cup) => cup.status.Word() == "unavailable";

    public static bool IsLive(LocalCupEventDto cup) => cup.status.Or("live").HoldsAny("live");

    public static bool CanPlayNow(LocalCupEventDto cup) => IsLive(cup) && HoldsEntry(cup);

    static bool HoldsEntry(LocalCupEventDto cup) =>
        cup is { has_player_state: true, has_unused_entry: true } && cup.primary_action.SameAs("play");

    static string EntryOf(LocalCupEventDto cup) => cup.entry_label.Or("D200");

    static string ShortTitle(string title) =>
        title.Length > LongestTitle ? title[..LongestTitle].TrimEnd() + "..." : title.ToUpperInvariant();

    static string SponsorLogoText(string sponsor) => LeaderboardReading.Letters(sponsor, LongestSponsor);

    static string PrettyStatus(string status) =>
        status.Word() is not "live" and var word ? char.ToUpperInvariant(word[0]) + word[1..] : "Open";

    static string LiveSub(LocalCupEventDto cup, string status) =>
        IsUnavailable(cup) ? cup.title.Or("")
        : status.HoldsAny("ended") ? "Event ended. View leaderboard and results."
        : status.HoldsAny("live") ? "Live now. Best score counts once per account."
        : status.HoldsAny("upcoming") ? "Upcoming event. Join now, play when live."
        : cup.remaining_count > 0 ? $"{cup.remaining_count} spots remaining."
        : "Solo run schedule will come from backend.";
}
