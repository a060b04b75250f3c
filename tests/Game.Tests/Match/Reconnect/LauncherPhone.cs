/*
 * Wraps a Phone for tests that take the runner away from a launcher and may give it back. StartRun
 * and Rejoin are two ways onto the board: a solo contest up to its first turn, or a return to
 * match 77. Lose and Mend swap the static RoomRunner.Network, which outlives the instance, so a
 * test that breaks it relies on Dispose to restore it.
 */
using LudoMivel.Rooms;
using LudoMivel.Rooms.Wire;

namespace LudoMivel.Game.Tests;

/// <summary>One phone with a launcher on its board, whose runners can be kept from starting.</summary>
sealed class LauncherPhone : IDisposable
{
    public LauncherPhone()
    {
        // A 500 makes the launcher ask again, so no match is confirmed until a test answers this
        // path with Live.
        Phone.Answer(SessionReply.Path, 500, "");
        foreach (var contest in (string[])["local-cup", "global-combat"])
            Phone.Answer($"{contest}/checkpoint.php", 200, """{"success":true}""");
    }

    public Phone Phone { get; } = new() { HasLauncher = true };

    public static GameplaySessionLauncher Launcher => Find.First<GameplaySessionLauncher>(inactive: true)!;
    public static string Shown => App.Scenes.Active!.Name;
    public static bool IsBannerUp => GameplayReconnectBannerUI.Instance!.IsShown;

    /// <summary>The backend's word that match 77 runs.</summary>
    public static string Live(string joinStatus = "joined")
    {
        // User, seat and the row marked as local have to name the same player, because a paid
        // match with contradicting seats is not joined.
        var match = TestMatch.Reply(2);
        (match.local_user_id, match.local_player_id, match.local_seat_no) = ("101", "101", 1);
        (match.players[0].is_local, match.players[0].join_status) = (true, joinStatus);
        return Json.Write(new MatchmakingResponse
        {
            success = true, started = true, reconnectable = true, lifecycle_state = "live", data = match,
        });
    }

    public void StartRun(Contest contest)
    {
        // The cup needs a lobby snapshot besides its run; the other contest stores both from a
        // single reply.
        if (contest == Contest.LocalCup)
        {
            LocalCupSessionData.SaveRun(new(9, 5, "key", 30));
            LocalCupSessionData.SetLobbySnapshot(9, "D 100", 0, null);
        }
        else GlobalCombatSessionData.Save(new()
        {
            success = true, @event = new() { event_id = 9, prize_pool_cash = "100" },
            entry = new() { entry_id = 5 }, run = new() { run_id = 5, run_token = "key" },
        });
        Phone.Open(Phone.Board);
        AwaitFirstTurn();
    }

    /// <summary>Back into match 77, whose room is blank.</summary>
    public void Rejoin()
    {
        Phone.Open("LoginScene");
        Phone.Matched();
        // Marks match 77 as running before the board opens, so that the launcher comes back to it
        // and does not begin a new start.
        LiveMarkers.PersistLiveReconnectMarkers("77");
        Phone.GoTo(Phone.Board);
        Phone.PassUntil(() => LaunchedMatch.Board is not null, atMost: 1);
        // Drops the requests made on the way in, so that a test sees those that follow the rejoin.
        Phone.Requests.Clear();
    }

    public void AwaitFirstTurn() => Phone.PassUntil(() => LaunchedMatch.Board is { MatchStarted: 1 }, atMost: 5);

    /// <summary>The runner is lost; with <paramref name="forGood"/> no other starts until <see cref="Mend"/>.</summary>
    public void Lose(bool forGood)
    {
        // Swaps the network before the loss is told, so that even the first attempt to reconnect
        // meets the broken one.
        if (forGood) RoomRunner.Network = new BrokenNetwork();
        Launcher.Connection.Lose("Shutdown: Error");
    }

    /// <summary>
    /// Puts in a new MemoryNetwork, not the one that Lose replaced.
    /// </summary>
    public static void Mend() => RoomRunner.Network = new MemoryNetwork(new AppTime());

    public void Dispose()
    {
        // Restores the network first, so it is done even if disposing the phone throws.
        Mend();
        Phone.Dispose();
    }

    /// <summary>
    /// Throws from both members, so a start fails whether it asks for the time or for a link first.
    /// </summary>
    sealed class BrokenNetwork : IRoomNetwork
    {
        public TimeProvider Time => throw new IOException("Broken");

        public IRelayLink Join(JoinRequest request, RoomStart start, Action<RoomMessage> deliver) =>
            throw new IOException("Broken");
    }
}
