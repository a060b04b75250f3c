namespace LudoMivel.Game;

/// <summary>The texts of the cup's event card and podium.</summary>
public sealed record CupEventCard(
    Label Heading, Label Description, Label Badge, ProfileCardSurface BadgeFace, Label Entry, Label Status, Label Date,
    Label Pool, (Label Name, Label Score, Label Rank)[] Podium)
{
    const string Nothing = "—";

    static readonly (string Heading, string Description, string Badge)[] OfTab =
    [
        ("Play your best run.", "Your best valid score counts on the leaderboard.", "LIVE"),
        ("Get ready for the next cup.", "Return when the tournament goes live.", "UPCOMING"),
        ("Final standings.", "Confirmed tournament standings and your result.", "ENDED"),
    ];

    /// <summary>The screen's rank, attempts and best score, which mean nothing without an event.</summary>
    public Label[] OwnFigures { get; init; } = [];

    public void Show(CupShown shown)
    {
        var (words, cup, isLive) = (OfTab[(int)shown.Tab], shown.Event, shown.Tab == CupTab.Live);
        foreach (var text in (Label[])[Heading, Description, Date, Podium[0].Name]) text.StandsIn = cup is null;
        Heading.Text = (cup?.Title).Or(words.Heading);
        Description.Text = cup is null ? "Tournament details appear when an event is available." : words.Description;
        Badge.Text = cup is not null ? cup.Status?.ToUpperInvariant() ?? words.Badge
            : shown.IsBusy ? "LOADING" : "UNAVAILABLE";
        Badge.Color = isLive ? Color.Hex("#8FDCB3") : ActivityPrototypeLayout.Gold;
        BadgeFace.PrototypeTop = BadgeFace.PrototypeBottom =
            isLive ? Color.Hex("#66D5A1").WithAlpha(0.12f) : Color.Hex("#EFCA69").WithAlpha(0.09f);
        Entry.Text = cup?.EntryNote ?? Nothing;
        Status.Text = cup switch
        {
            null => Nothing,
            { EntryId: >= 1 } => "Joined",
            { AttemptsUsed: > 0 } => "Attempt recorded",
            _ => "Not joined",
        };
        Date.Text = cup?.Schedule ?? "Schedule to be announced";
        Pool.Text = cup is null ? Nothing : $"{cup.CurrencySymbol.Or(cup.CurrencyCode)} {cup.PrizePool}".Trim();
        foreach (var figure in cup is null ? OwnFigures : []) figure.Text = Nothing;
        foreach (var (place, (name, score, rank)) in Podium.Index())
        {
            var leader = cup?.Leaders.ElementAtOrDefault(place);
            name.Verbatim = leader is not null;
            name.Text = leader?.Name ?? (place == 0 ? "No results available" : Nothing);
            (score.Text, rank.Text) = leader is null ? (Nothing, Nothing) : (leader.Score, $"{leader.Rank:00}");
        }
    }
}
