/*
 * Takes players through the academy's free games, from the search through the match and result
 * back to home, with and without faults on the way. A Road holds the players' apps and the
 * operator and moves their time in steps; PlayAlone and PlayOne start matches, and GoHome sees
 * them to their end. GoHome reads the road's last match, so a match must have been started before
 * it is called.
 */
using LudoMivel.Operator;
using static LudoMivel.Game.Tests.PlayFreeHand;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class AcademyRoadTests
{
    /// <summary>
    /// The short match settings are kept, and the academy's rules are replaced to set how many
    /// games lead to graduation.
    /// </summary>
    static OperatorOptions Academy(int games, bool house) =>
        Road.Short(12, house) with { Given = [new AcademyRules { Games = games }] };

    [Fact]
    public void Two_new_players_play_their_way_to_reward_and_graduation()
    {
        using var road = new Road(Academy(games: 2, house: false), "Amie", "Ba");
        var wins = road.All.ToDictionary(player => player, _ => 0);
        foreach (var player in road.All) player.Open();

        PlayOne(road);
        foreach (var player in road.All)
        {
            // The seat belongs to the match just finished, so the win has to be added before the
            // next one starts.
            wins[player] += road.SeatOf(player).IsWinner ? 1 : 0;
            player.Do(() => TapTile());
            Assert.Equal($"DONE, {wins[player]} / 5, 1 / 2", player.Ask(() => Goals()));
            Assert.Equal("1 of 2 games completed", player.Ask(() => Text("PlayFreeV3ProgressTitle")));
            player.Do(() => Hand.Back());
        }

        PlayOne(road);
        foreach (var player in road.All)
        {
            wins[player] += road.SeatOf(player).IsWinner ? 1 : 0;
            player.Do(() => TapTile());
            Assert.Equal("Graduated", player.Ask(() => Text("PracticeGraduationProgressStatusText")));
            Assert.Equal($"D{wins[player]}", player.Ask(() => Text("PracticeGraduationEarnedText")));
            Assert.Equal(1, player.Ask(() => App.Settings.GetInt("LUDOMIVEL_PLAYFREE_GRADUATED")));
            // Each win earns D1 on top of the 1000 at the start, and a lost game costs nothing.
            Assert.Equal(1000 + wins[player], player.Cash);
            Assert.Empty(player.Errors);
        }
        // Two games with one winner each make two wins, however they are shared out.
        Assert.Equal(2, wins.Values.Sum());
        road.AssertBooksBalance();

        var backend = road.Backend.Host.Backend;
        var (amie, deposits) = (backend.Players.WithId(road["Amie"].Id), backend.Get<Deposits>());
        // A graduate may not enter the academy again, so the operator must refuse.
        Assert.Throws<Refusal>(() => backend.Get<Academy>().Admit(amie));
        var before = road["Amie"].Cash;
        foreach (var sum in (decimal[])[99, 200, 300]) deposits.Pay(deposits.Begin(amie, "card", sum));
        // The three payments come to 599, and 40 more is credited over the whole series.
        Assert.Equal(before + 599 + 40, road["Amie"].Cash);
    }

    [Fact]
    public void The_search_leads_straight_to_the_board()
    {
        using var app = new WholeApp(Academy(games: 50, house: true));
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Search();
        Hand.WaitFor("MatchFlowPanel");
        // A delay in loading the board stretches the passage from search to match, so that a start
        // page flashing up between them would be noticed.
        App.Scenes.Delays[Road.Board] = 0.1;
        Hand.WaitUntil(() =>
        {
            // The assertion sits inside the condition, so it is checked at each poll until the
            // board is there.
            Assert.False(Hand.SeesUncovered(Start));
            return app.Scene == Road.Board;
        }, 30);
        Hand.WaitFor("Starting Match");
        Assert.False(Hand.Sees("MatchFlowPanel"));
        Assert.Empty(app.Errors);
    }

    [Theory]
    [InlineData("nothing"), InlineData("kill"), InlineData("line")]
    public void The_house_plays_when_nobody_waits_and_the_game_counts_once(string fault)
    {
        using var road = new Road(Academy(games: 50, house: true), "Amie");
        var amie = PlayAlone(road);
        road.Pass(3);
        if (fault == "kill") amie.Open();
        // The line stays silent until GoHome restores it, so the app has to catch up on what it
        // missed.
        if (fault == "line") (amie.Http.Fault, amie.Rooms.IsSilent) = (HttpFault.Silence, true);
        road.Pass(10);
        GoHome(road, again: true);
        road.Pass(1);

        // One of 50 games is used, whichever fault occurred; a game counted again after a restart
        // or reconnection would leave 48.
        Assert.Equal("49", amie.Ask(() => Text("PlayFreeGamesLeftText")));
        road.AssertWalletsFollowMatches();
        if (fault != "nothing") return;
        amie.Tap("PlayFreePanelHistoryButton");
        road.Pass(1);
        Assert.Equal(road.SeatOf(amie).IsWinner ? "Practice Duel | +D1.00 | Won" : "Practice Duel | D0.00 | Lost",
            amie.Ask(() => HistoryHand.Read().Single()));
    }

    /// <summary>She asked to play again, but the academy's count was late.</summary>
    [Fact]
    public void Who_plays_something_else_meanwhile_comes_home_after_it()
    {
        using var road = new Road(Academy(games: 50, house: true), "Amie");
        var amie = PlayAlone(road);
        // Requests to the academy alone go unanswered, so the match and its result still arrive
        // and her wish to play again is left hanging.
        amie.Http.FaultOf = path => path.Contains("academy") ? HttpFault.Silence : HttpFault.None;
        GoHome(road, again: true);
        road.Pass(2);
        Assert.True(amie.Ask(MrMivelPracticeController.TryOpen));
        road.Pass(2);
        amie.Http.FaultOf = _ => HttpFault.None;
        amie.Do(() => App.Scenes.Load(Road.Home));
        road.Pass(2);
        // When the academy answers again, the old wish must not open its page over home.
        Assert.True(amie.Ask(() => Hand.SeesUncovered("MoreGamesButton")));
    }

    [Theory]
    [InlineData("quit"), InlineData("line"), InlineData("line before the board")]
    public void Who_drops_out_comes_home_and_can_play_again(string fault)
    {
        // The finer step lets the wait below stop between the match being found and the board
        // loading, which the last case needs.
        using var road = new Road(Road.Short(150, house: true), "Amie") { Step = 0.25 };
        var amie = road["Amie"];
        amie.Open();
        amie.Do(() => Search());
        road.PassUntil(() => amie.Ask(() => GameplaySessionData.HasData), 15, "the match");
        // A player who loses the line before the board has not begun the game, and this decides
        // below whether it counts.
        var hasBegun = fault != "line before the board";
        if (hasBegun)
        {
            road.PassUntil(() => amie.Scene == Road.Board, 15, "the board");
            road.Play();
            road.Pass(6);
        }
        if (fault == "quit") amie.TryTap("SettingsButton", "QuitButton", "ConfirmQuitButton");
        else
        {
            (amie.Http.Fault, amie.Rooms.IsDown, amie.Rooms.IsSilent) = (HttpFault.Silence, true, true);
            road.Pass(100);
        }
        (amie.Http.Fault, amie.Rooms.IsDown, amie.Rooms.IsSilent) = (HttpFault.None, false, false);
        // The match is played to its end without her, so the time allowed is long.
        road.PassUntil(() => road.IsOver, 400, "the end of the match");
        // Home may bring up the result, which leads back by itself.
        road.Pass(40);
        // The result may already have gone by itself, so a missing button is no failure here.
        amie.TryTap("OkayButton");

        Assert.False(road.SeatOf(amie).IsWinner);
        amie.Do(() => TapTile());
        // A game that had begun is used up, 50 - 1 = 49; one that never reached the board leaves
        // all 50.
        Assert.Equal(hasBegun ? "49" : "50", amie.Ask(() => Text("PlayFreeGamesLeftText")));
        amie.Tap(Start);
        road.PassUntil(() => amie.IsInRunningMatch, 30, "the next match");
        Assert.Equal(1000, amie.Cash);
    }

    [Theory, InlineData("line"), InlineData("app")]
    public void After_five_seconds_away_the_player_has_the_seat_back(string lost)
    {
        using var road = new Road(Road.Short(150, house: true), "Amie");
        var amie = PlayAlone(road);
        road.Pass(10);
        if (lost == "line") amie.Rooms.IsDown = true;
        else amie.Kill();
        road.Pass(5);
        amie.Rooms.IsDown = false;
        if (lost == "app") amie.Open();
        // The count is taken after the return, so moves made for the seat during the absence do
        // not help to pass.
        var moves = road.SeatOf(amie).Moves;
        road.PassUntil(() => road.SeatOf(amie).Moves > moves + 2, 60, "her next moves");
    }

    /// <summary>Against the house.</summary>
    static RoadPlayer PlayAlone(Road road)
    {
        var amie = road["Amie"];
        amie.Open();
        amie.Do(() => Search());
        road.PassUntil(() => amie.Scene == Road.Board, 15, "the board");
        road.Play();
        return amie;
    }

    static void PlayOne(Road road)
    {
        foreach (var player in road.All) player.Do(() => Search());
        road.PassUntil(() => road.All.All(player => player.Scene == Road.Board), 15, "the board");
        road.Play();
        GoHome(road);
        // Comes after GoHome because the told result can be compared only once the match is over
        // and its result has arrived.
        foreach (var player in road.All) road.AssertToldResult(player);
    }

    static void GoHome(Road road, bool again = false)
    {
        // The line is restored first, since neither the end nor the result could reach a silent
        // app.
        foreach (var player in road.All) (player.Http.Fault, player.Rooms.IsSilent) = (HttpFault.None, false);
        road.PassUntil(() => road.IsOver, 120, "the end of the match");
        foreach (var player in road.All)
        {
            // An empty result and "Processing" both mean that the outcome is still on its way.
            road.PassUntil(() => player.ResultOf(road.LastMatch.Id) is not ("" or "Processing"), 60, "the result");
            road.Pass(1);
            // Someone who wants another game finds a different button after a win than after a
            // loss.
            player.Tap(!again ? "Home" : road.SeatOf(player).IsWinner ? "Play Again" : "Try Again");
        }
        road.PassUntil(() => road.All.All(player => player.IsAtRest), 60, "rest at home");
    }
}
