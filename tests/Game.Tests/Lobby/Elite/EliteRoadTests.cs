/*
 * Plays Elite searches and matches on a Road, which joins one or more player apps to one backend
 * and moves them on through Pass and PassUntil. Most tests begin with Search, then cancel, break
 * or kill something, and look at the money. Failures are put in through FaultOf, which is given a
 * request's path and answers how that request goes wrong. A player starts with 1,000 and the tier
 * first chosen costs 100, so 900 means that one entry is out. AssertEntryBack holds the ending
 * shared by searches that came to nothing.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>Whole apps, by taps from home.</summary>
public sealed class EliteRoadTests
{
    /// <summary>
    /// Pieces of request paths, matched with Contains, so they need not be whole names.
    /// </summary>
    const string Quote = "get-elite-entry-quote", Join = "join-elite-queue", Status = "check-elite";
    const string Cancel = "cancel-elite-queue";

    /// <summary>
    /// With house true the backend fills the empty seats: one beside Amie in the second row, two in
    /// the Arena of four.
    /// </summary>
    [Theory]
    [InlineData("Duel", false, "Amie", "Ba")]
    [InlineData("Duel", true, "Amie")]
    [InlineData("Arena", true, "Amie", "Ba")]
    public void From_home_through_a_match_to_the_result_and_back(string mode, bool house, params string[] names)
    {
        using var road = new Road(Road.Short(8, house), names);
        foreach (var player in road.All) Search(road, player, mode);
        road.PassUntil(() => road.All.All(player => player.Scene == Road.Board), 15, "the board");
        // The match is read on the backend's side, so a panel that showed Elite but joined
        // something else would fail here.
        Assert.Equal((true, mode.ToLowerInvariant(), 100),
            (road.LastMatch.Template.IsElite, road.LastMatch.Template.Mode, road.LastMatch.Template.Fee));
        Assert.Equal($"Elite {mode} Result",
            road["Amie"].Ask(() => LudoMivelClassicEliteMatchContext.BuildResultKicker(mode == "Arena")));

        road.Play();
        road.Finish();
        Assert.All(road.All, road.AssertToldResult);
        Assert.All(road.All, player => Assert.Empty(player.Errors));
        road.AssertWalletsFollowMatches();
    }

    [Theory]
    [InlineData(Quote, "Silence")]
    [InlineData(Quote, "HalfReply")]
    [InlineData(Join, "LostReply")]
    [InlineData(Join, "HalfReply")]
    [InlineData(Join, "ServerError")]
    [InlineData(Join, "Conflict")]
    [InlineData(Status, "LostReply")]
    [InlineData(Cancel, "LostReply")]
    [InlineData(Cancel, "NoConnection")]
    [InlineData("", "None")]
    public void A_search_that_finds_nobody_ends_with_the_entry_back(string request, string fault)
    {
        using var road = new Road("Amie");
        var amie = road["Amie"];
        amie.Http.FaultOf = path => path.Contains(request) ? Enum.Parse<HttpFault>(fault) : HttpFault.None;
        Search(road, amie);
        road.Step = 0.5;
        road.PassUntil(() => !IsSearching(amie), 45, "the end of the search");
        AssertEntryBack(road, amie);
        road.Pass(1);
        // A broken quote stops the search before any join, and a conflict refuses the join before
        // money is taken. In the other rows the entry may have been paid, for a lost or broken
        // reply does not tell, so the player must read that it came back.
        var mayHavePaid = request != Quote && fault != "Conflict";
        Assert.Equal(mayHavePaid, amie.HasRead("has been refunded.") || amie.HasRead("Entry released."));
        if (request != "") return;
        road.PassUntil(() => amie.Sees("Elite search timed out. Entry released. Please try again."), 2);
        Assert.False(amie.Sees("EliteFixedActionButton"));
    }

    [Fact]
    public void Homes_arena_button_opens_the_entry_page_which_pays_the_tier_it_shows()
    {
        using var road = new Road(Road.Short(8, house: true), "Amie");
        var amie = road["Amie"];
        amie.Open();
        road.Pass(1);
        amie.Tap("ReferenceArena");
        road.PassUntil(() => amie.Sees("FIND PLAYERS"), 5, "the entry page");
        // Index 1 is the second fee, which differs from the one chosen at first. A page that paid
        // its default would leave 900 and not 750.
        amie.Do(() => Hand.Tap(Find.First<EntryReferenceView>()!.Fees[1].Node));
        amie.Tap("FIND PLAYERS");
        road.PassUntil(() => amie.Scene == Road.Board, 15, "the board");
        // 1,000 less the 250 of the tapped tier leaves 750.
        Assert.Equal((750, "arena"), (amie.Cash, road.LastMatch.Template.Mode));
    }

    [Fact]
    public void A_cancel_leaves_the_panel_ready_for_another_search()
    {
        using var road = new Road("Amie");
        var amie = road["Amie"];
        Search(road, amie);
        // The tap at the end of the first round starts the search that the second round cancels.
        for (var round = 0; round < 2; round++)
        {
            road.Pass(2);
            // Two entries of 100 make 200, of which nine tenths, 180, is the prize.
            Assert.Equal((900, "D 180"),
                (amie.Cash, amie.Ask(() => Find.First<MatchflowReferenceView>()!.Prototype.Prize.Text)));
            amie.CancelSearch();
            road.Pass(1);
            AssertEntryBack(road, amie);
            Assert.True(amie.Sees("Elite matchmaking cancelled.") && amie.Sees("Your entry fee has been refunded."));
            amie.Tap("Find Elite Duel");
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_cancel_that_never_arrives_does_not_forfeit_the_match_that_is_made(bool hasGoneBack)
    {
        using var road = new Road(Road.Short(8, house: true), "Amie");
        var amie = road["Amie"];
        // Each cancel fails, so the backend keeps the player in the queue and the house can still
        // make a match.
        amie.Http.FaultOf = path => path.Contains(Cancel) ? HttpFault.ServerError : HttpFault.None;
        Search(road, amie);
        road.Pass(1);
        if (hasGoneBack) amie.Do(() => Hand.Back());
        else
        {
            // Here the player stays on the search and is told that the cancel is in doubt. In the
            // other case back leaves the search, and the match must still lead to the board.
            amie.CancelSearch();
            road.PassUntil(() => amie.Sees("Queue status uncertain. Tap Cancel to retry."), 2);
        }
        road.PassUntil(() => amie.Scene == Road.Board, 10, "the board");
        road.Play();
        Assert.Equal(900, amie.Cash);
    }

    /// <summary>
    /// After one second the player is still waiting; after five the house has made a match. The
    /// entry must come back from both states.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(5, true)]
    public void Killed_in_the_queue_the_player_has_the_entry_back_at_home(double after, bool house)
    {
        using var road = new Road(Road.Short(8, house), "Amie");
        var amie = road["Amie"];
        // The status replies are lost, so the app cannot learn of the match before it is killed.
        amie.Http.FaultOf = path => path.Contains(Status) ? HttpFault.LostReply : HttpFault.None;
        Search(road, amie);
        road.Pass(after);
        Assert.Equal((900, house), (amie.Cash, road.Backend.Host.Backend.Matches.Newest(1).Count == 1));
        // Opening the app again stands for the restart after the kill, and the refund must come
        // without a tap.
        amie.Open();
        road.Pass(3);
        AssertEntryBack(road, amie);
    }

    [Fact]
    public void A_stale_classic_search_is_refunded_and_elite_is_joined_as_elite()
    {
        using var road = new Road("Amie");
        var amie = road["Amie"];
        var backend = road.Backend.Host.Backend;
        // The hook breaks nothing. It uses the moment of the quote to put the player into another
        // queue behind the app's back, just before the join, and so must be set before Search.
        amie.Http.FaultOf = path =>
        {
            var ask = new Ask { Path = path, Player = backend.Players.WithId(amie.Id) };
            if (path.Contains(Quote)) backend.Get<MatchQueue>().Join(Template.WithId(1), ask);
            return HttpFault.None;
        };
        Search(road, amie);
        road.Pass(2);
        // Two joins show that the first was turned away. With two entries out the cash would be
        // 800, so 900 shows that the older one was given back.
        Assert.Equal((900, 2), (amie.Cash, amie.Http.Sent.Count(path => path.Contains(Join))));
        Assert.Equal("elite", amie.Ask(() => LudoMivelClassicEliteMatchContext.CurrentSource));
    }

    /// <summary>
    /// Returns once the quote has been sent, not when the search is settled, so a caller can still
    /// step in. A FaultOf meant for the quote must be set earlier.
    /// </summary>
    static void Search(Road road, RoadPlayer player, string mode = "Duel")
    {
        player.ChooseElite(mode);
        player.Tap($"Find Elite {mode}");
        road.PassUntil(() => player.Http.Sent.Exists(path => path.Contains(Quote)), 2, "the quote");
    }

    /// <summary>
    /// Hidden panels are searched too, since the panel may be covered during a search. Where there
    /// is no panel the answer is false, which counts as ended.
    /// </summary>
    static bool IsSearching(RoadPlayer player) =>
        player.Ask(() => Find.First<LudoMivelAAAElitePanelController>(inactive: true)?.ReferenceBusy == true);

    static void AssertEntryBack(Road road, RoadPlayer player)
    {
        Assert.Equal((1000, Road.Home, ""), (player.Cash, player.Scene, player.Ask(() => OpenEntry.Query)));
        // The backend's queue is checked as well: a refund with the player still waiting could
        // lead to a match nobody paid for.
        Assert.Empty(road.Backend.Host.Backend.Get<MatchQueue>().Waiting());
        Assert.Empty(player.Errors);
        road.AssertBooksBalance();
    }
}
