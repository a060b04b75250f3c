using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>
/// Some players search and play while mishaps come and go. Then all is calm, and they do only what anybody would.
/// </summary>
/// <param name="isKilledAtEnd">The operator restarts as soon as a board has ended.</param>
sealed class Round(Road road, Random random, int seconds, bool isElite, bool isKilledAtEnd)
{
    /// <summary>The search and the countdown before the clock, the last turns and the result after it.</summary>
    const double Around = 25;

    /// <summary>The operator's longest wait for a match of which it hears nothing, and some more.</summary>
    const double LongestCalm = 600;

    readonly List<(double At, Action End)> lasting = [];
    readonly Dictionary<int, SeenBoard> boards = [];
    readonly LudoMatchState copy = new();
    readonly int lastEntry = road.Backend.Host.Backend.Get<Database>().One<int>($"SELECT count(*) FROM entry");
    RoadPlayer[] players = [];
    Operator.Match[] watched = [];
    double listedAt;

    public List<string> Mishaps { get; } = [];

    /// <summary>When the last mishap was over.</summary>
    public double CalmAt { get; private set; }

    /// <summary>When each match was first seen to be over.</summary>
    public Dictionary<int, double> OverAt { get; } = [];

    /// <summary>All that were paid in this round.</summary>
    public List<Entry> Entries => Backend.Get<Database>().All<Entry>($"SELECT * FROM entry WHERE id>{lastEntry}");

    public IEnumerable<Operator.Match> Matches =>
        Entries.Select(entry => entry.MatchId).OfType<int>().Distinct().Select(Backend.Matches.WithId);

    public string Figures => $"faults={Mishaps.Count}" + string.Concat(Matches.Select(match =>
        $" {(Backend.Matches.Seats(match)[0].Refund > 0 ? "refunded" : "paid")}={BoardOf(match)?.Moves ?? 0}"));

    Backend Backend => road.Backend.Host.Backend;

    public SeenBoard? BoardOf(Operator.Match match) => boards.GetValueOrDefault(match.Id);

    public void Play()
    {
        var isArena = random.Next(3) == 0;
        players = [.. road.All.Take(random.Next(4) == 0 ? 1 : isArena ? 3 : 2)];
        foreach (var player in road.All) player.Log.Clear();
        foreach (var player in players)
        {
            player.PlaysByItself = true;
            if (isElite) player.ChooseElite(isArena ? "Arena" : "Duel");
            else player.Choose(isArena ? "arena" : "duel");
        }
        foreach (var player in players) player.Tap(isElite ? EliteHand.Action : ClassicHand.Action);
        road.Passing += Watch;
        Storm();
        Calm();
        road.Passing -= Watch;
    }

    /// <summary>Mishaps come thickest at the start and at the end, where money moves.</summary>
    void Storm()
    {
        var (start, length) = (road.Now, seconds + Around);
        IEnumerable<double> Between(double from, double to, int count) =>
            Enumerable.Range(0, count).Select(_ => start + from + random.NextDouble() * (to - from));
        double[] times =
        [
            .. Between(0, 1.5, random.Next(4) / 3), .. Between(0, 10, random.Next(3)),
            .. Between(10, length, seconds / 20), .. Between(length - 22, length, random.Next(4)),
        ];
        foreach (var at in times.Order())
        {
            while (road.Now + road.Step <= at) Live(Math.Min(1, at - road.Now));
            var (mishap, player) = (Mishap.Draw(random), players[random.Next(players.Length)]);
            var (victim, lasts) = (new Mishap.Victim(road, player, random), Duration());
            Mishaps.Add(FormattableString.Invariant($"{road.Now:0.0} {player.Name} {mishap.Name} ({lasts:0.0} s)"));
            mishap.Begin(victim);
            lasting.Add((road.Now + lasts, () => mishap.End?.Invoke(victim)));
        }
        while (lasting.Count > 0) Live(1);
        CalmAt = road.Now;
    }

    double Duration() => random.NextDouble() * (random.Next(12) == 0 ? 100 : 10);

    void Calm()
    {
        // Home asks anew when its window is looked at again.
        foreach (var player in players.Where(player => player.Scene == Road.Home))
            player.Do(() => Engine.App.Frame.TellFocus(true));
        for (var calmFor = 0.0; calmFor < 3 && road.Now < CalmAt + LongestCalm;)
        {
            Live(1);
            foreach (var player in players) player.TryTap("ConfirmQuitButton");
            var isAtRest = Entries.TrueForAll(entry => entry.State is EntryState.Settled or EntryState.Refunded)
                && players.All(player => player.IsAtRest);
            calmFor = isAtRest ? calmFor + 1 : 0;
        }

        // Behind "More games" no news comes up; it waits on the front of home.
        foreach (var player in players.Where(player => player.IsAtRest))
            player.Do(() =>
            {
                if (LeftMatchHomeNotice.HasPendingNotice) Hand.Back();
            });
        Live(1);
        foreach (var player in players) player.TryTap("OkayButton");
    }

    /// <summary>A moment, after which mishaps may end and the players look at their screens.</summary>
    void Live(double moment)
    {
        road.Pass(moment);
        foreach (var over in lasting.FindAll(each => each.At <= road.Now))
        {
            lasting.Remove(over);
            over.End();
        }
        foreach (var player in players)
        {
            player.LeaveSearch();
            if (!player.IsSignedOut || player.Http.Fault != HttpFault.None) continue;
            player.SignIn(player.Name);
            player.Open();
        }
    }

    void RestartOperator()
    {
        Mishaps.Add(FormattableString.Invariant($"{road.Now:0.0} the operator restarts with the end"));
        road.StopOperator();
        road.StartOperator();
    }

    void Watch(double _)
    {
        if (road.Now >= listedAt + 1) (watched, listedAt) = ([.. Matches], road.Now);
        foreach (var match in watched.Where(match => !OverAt.ContainsKey(match.Id)))
        {
            if (match.IsOver) OverAt[match.Id] = road.Now;
            if (!road.Relay.TryRead(match.Room, copy.Shared) || copy.MatchStarted != 1) continue;
            var before = BoardOf(match)?.EndedAt;
            boards[match.Id] = new(
                [.. Enumerable.Range(1, match.Template.Seats).Select(no => FinishedSeat.Of(copy, no))],
                copy.MatchEnded == 1 ? before ?? road.Now : null);
            if (isKilledAtEnd && before is null && copy.MatchEnded == 1) RestartOperator();
        }
    }
}
