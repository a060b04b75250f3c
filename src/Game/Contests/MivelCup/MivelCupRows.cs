namespace LudoMivel.Game;

/// <summary>The rows of the cup's leaderboard, which grow with it.</summary>
/// <param name="build">Makes the row of a name in the list.</param>
public sealed class MivelCupRows(Node list, Func<string, CupPopupPage.Row> build)
{
    const float RowsInView = 7;

    static readonly Color Own = Color.Bytes(255, 218, 121), Rim = Color.Bytes(72, 107, 154);

    public Node List => list;

    public List<CupPopupPage.Row> All { get; } = [];

    /// <param name="nobody">Stands in place of the first name while there is none.</param>
    public void Show(MivelCupLeader[] leaders, string nobody)
    {
        EnsureLeaderboardRows(leaders.Length);
        foreach (var (at, (card, rank, name, country, score)) in All.Index())
        {
            var leader = leaders.ElementAtOrDefault(at);
            var isOwn = leader?.is_me == true;
            name.Verbatim = leader is not null;
            name.Text = leader is null ? at == 0 ? nobody : "—" : leader.name + (isOwn ? You : "");
            (rank.Text, score.Text) = leader is null ? ("—", "—") : ($"{leader.rank}", leader.score ?? "");
            country.Text = leader?.country_name.Or(leader.country_code.Or("Country unavailable")) ?? "";
            MivelCupCountryFlags.Apply(country, leader?.country_code);
            name.Color = score.Color = isOwn ? Own : Color.White;
            rank.Color = leader?.rank switch
            {
                1 => Own,
                2 => Color.Bytes(203, 216, 233),
                <= 3 => Color.Bytes(217, 165, 117),
                _ => name.Color,
            };
            card.Node.Get<ProfileCardSurface>()?.PrototypeRim = isOwn ? Own : Rim;
        }
    }

    // A name is never translated, so neither is what stands with it.
    static string You => LudoWyvornLocalizationRuntime.ResolveLanguageCode().Word() == "fr" ? " (Vous)" : " (You)";

    void EnsureLeaderboardRows(int count)
    {
        var shown = Math.Max(count, 1);
        while (All.Count < shown) All.Add(build($"RankRow{All.Count + 1}"));
        var (slots, pages) = (Math.Max(shown, RowsInView), Math.Max(shown / RowsInView, 1));
        list.Spanning(0, 1 - pages, 1, 1);
        foreach (var (at, row) in All.Index())
            row.Card.Node.Spanning(0, 1 - (at + 1) / slots, 1, 1 - at / slots - 0.008f / pages).Active = at < shown;
    }
}
