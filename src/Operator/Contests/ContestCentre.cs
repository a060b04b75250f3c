using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>The contest and leaderboard centres: two doors to one page of ranks, the own standing and prizes.</summary>
public sealed class ContestCentre(
    HandOffs handOffs, ContestCalendar calendar, ContestEntries entries, Standings standings, Players players) : IArea
{
    const string ContestPath = "/contest-center/session.php", LeaderboardPath = "/leaderboard-center/session.php";
    const string Ranks = "leaderboard", Own = "my-rank", Tiers = "prize-tiers";

    public void Map(Desk desk)
    {
        desk.Post("contest/create-web-handoff.php",
            ask => Issue(ask, ContestPath, "contest_type", ask.OneOf("view", Ranks, "tiers") == Ranks ? Ranks : Tiers));
        desk.Post("leaderboard/create-web-handoff.php",
            ask => Issue(ask, LeaderboardPath, "mode", ask.OneOf("tab", Ranks, Own, Tiers)));
        handOffs.MapPage(desk, ContestPath, Show);
        handOffs.MapPage(desk, LeaderboardPath, Show);
    }

    object Issue(Ask ask, string path, string contestField, string tab)
    {
        var contest = Contest.Named(ask.OneOf(contestField, Contest.LocalCup.Key, Contest.GlobalCombat.Key));
        Contest[] contests = contest.IsLocal ? [contest] : [contest, Contest.MivelCup];
        var round = calendar.Named(ask.Int("event_id"), ask.Player, contests);
        return new { url = handOffs.Issue(ask, Sites.LocalApi, path, $"{round.Id} {tab}") };
    }

    Reply Show(Visit visit)
    {
        var (tongue, player, subject) = (visit.Tongue, visit.Player, visit.Subject.Split(' '));
        var first = calendar.WithId(int.Parse(subject[0]))!;
        var round = calendar.Named(visit.Ask.Int("event", otherwise: first.Id), player, first.Terms);
        var tab = visit.Ask.OneOf("tab", subject[1], Ranks, Own, Tiers);
        var (places, isOver) = (standings.Of(round), calendar.StageOf(round) > EventStage.Live);
        var other = isOver ? calendar.Current(round.Terms, player) : calendar.Previous(round.Terms, player);
        var pool = round.Terms.PoolLabel(player);
        (string Tab, string Title)[] tabs =
        [
            (Ranks, tongue.Say("Leaderboard", "Classement")), (Own, tongue.Say("My rank", "Mon rang")),
            (Tiers, tongue.Say("Prize tiers", "Paliers de gains")),
        ];
        var ways = tabs.Where(way => way.Tab != tab)
            .Select(way => ($"{visit.Here}&event={round.Id}&tab={way.Tab}", way.Title, "")).ToList();
        if (other != null && other.Id != round.Id)
            ways.Add(($"{visit.Here}&event={other.Id}&tab={Ranks}", isOver
                ? tongue.Say("Current event", "Événement en cours")
                : tongue.Say("Previous event", "Événement précédent"), ""));
        var own = places.Find(place => place.PlayerId == player.Id);
        return WebPage.Of(tongue, tabs.First(way => way.Tab == tab).Title, Html.Join(
            Pieces.Hero(tongue.Say(round.Title, round.Terms.TitleIn(round.Market).French),
                $"{tongue.Say("Prize pool", "Cagnotte")} {pool} · {When(round, tongue)}"),
            tab switch
            {
                Own => Standing(round, own, visit),
                Tiers => Prizes(round.Terms, own, visit),
                _ => Leaders(round.Terms, places, visit),
            },
            Pieces.Menu(ways), Pieces.BackToApp(tongue)));
    }

    string When(ContestEvent round, Tongue tongue) => calendar.StageOf(round) switch
    {
        _ when round.IsCalledOff => tongue.Say("Called off, entries are refunded", "Annulé, mises remboursées"),
        EventStage.Upcoming => tongue.Say("Starts ", "Début le ") + Time(round.StartsAt, tongue),
        EventStage.Live => tongue.Say("Ends ", "Fin le ") + Time(round.EndsAt, tongue),
        EventStage.Ended => tongue.Say("Ended, scores are being validated", "Terminé, scores en cours de validation"),
        _ => tongue.Say("Final results", "Résultats définitifs"),
    };

    Html Leaders(Contest terms, List<Standings.Place> places, Visit visit)
    {
        var (tongue, player) = (visit.Tongue, visit.Player);
        if (places.Count == 0) return Pieces.Note(tongue.Say("No scores yet.", "Aucun score pour le moment."));
        return Table([tongue.Say("Player", "Joueur"), "Score", tongue.Say("Prize", "Prix")],
            places.Where(place => place.Rank <= ContestReplies.Shown || place.PlayerId == player.Id).Select(place =>
                Row(place.PlayerId == player.Id, Named(place.Rank, players.WithId(place.PlayerId)),
                    $"{place.Score}", terms.PrizeLabel(place.Rank, player))));
    }

    static Html Prizes(Contest terms, Standings.Place? own, Visit visit) => Html.Join(
        Pieces.Facts((visit.Tongue.Say("Entry", "Mise"), Entry(terms, visit))),
        Table(["Place", visit.Tongue.Say("Prize for each", "Prix par joueur")],
            terms.Tiers.Select(tier => Row(own?.Rank >= tier.First && own.Rank <= tier.Last,
                $"#{PrizePlaces.BuildRankLabel(tier.First, tier.Last, 1)}",
                terms.PrizeLabel(tier.First, visit.Player)))),
        Pieces.Note(visit.Tongue.Say(
            "Your best run counts; of two equal scores the earlier wins. Prizes reach your wallet after the event.",
            "Votre meilleure partie compte ; à égalité, le premier score l'emporte. Prix versés après la fin.")));

    static string Entry(Contest terms, Visit visit)
    {
        var (free, fee) = (terms.FreeAttempts, terms.FeeLabel(visit.Player));
        return visit.Tongue.Say($"{free} free, then {fee}", $"{free} gratuite{(free > 1 ? "s" : "")}, puis {fee}");
    }

    Html Standing(ContestEvent round, Standings.Place? own, Visit visit)
    {
        var (tongue, prize) = (visit.Tongue, round.Terms.PrizeLabel(own?.Rank ?? 0, visit.Player));
        return Pieces.Facts(
            (tongue.Say("Your rank", "Votre rang"),
                own is null ? tongue.Say("Unranked", "Non classé") : $"#{own.Rank}"),
            (tongue.Say("Best score", "Meilleur score"), own is null ? "—" : $"{own.Score}"),
            (tongue.Say("Attempts used", "Essais utilisés"),
                $"{entries.Of(round, visit.Player).Used} / {round.Terms.MostAttempts}"),
            (round.SettledAt is null
                ? tongue.Say("Prize at this rank", "Prix à ce rang")
                : tongue.Say("Prize paid", "Prix versé"), prize == "" ? "—" : prize));
    }

    static Html Table(string[] head, IEnumerable<Html> rows) =>
        $"""<table><tr><th>{head[0]}{Html.Each(head[1..], name => $"""<th class="number">{name}""")}{rows}</table>""";

    static Html Named(int rank, Player player)
    {
        var face = player.PhotoPath == "" ? $"art/Avatars/{player.Avatar}.svg" : player.PhotoPath;
        return $"""<img src="/{face}" alt="" height="28"> {rank}. <bdi>{player.Name}</bdi>""";
    }

    static Html Row(bool isOwn, Html name, params string[] figures) => $"""
        <tr {Html.When(isOwn, $"""aria-current="true" """)}><td>{name}
        {Html.Each(figures, figure => $"""<td class="number">{figure}""")}
        """;

    static string Time(DateTimeOffset time, Tongue tongue)
    {
        var moment = ContestReplies.Moment(time);
        return tongue.Say(moment, FrenchDates.Of(moment)!) + " UTC";
    }
}
