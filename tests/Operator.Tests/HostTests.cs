/*
 * Checks how programs on one machine find, share and take over a local operator, and how that
 * operator answers on the wire. xUnit builds a new HostTests for each test case, so a case has its
 * own temporary folder and pair of ports, and only lastPort is shared. Tests start an operator
 * directly with OperatorHost.StartAsync, or through SharedOperator.JoinAsync, which hosts one or
 * joins the one that already runs. They then sign people in over HTTP and watch Host, Running,
 * Home and IsAway while programs come and go. Operators must be disposed within the test, before
 * Dispose deletes their data.
 */
using System.Diagnostics;
using System.Net.Http.Json;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using LudoMivel.Rooms;

namespace LudoMivel.Operator.Tests;

public sealed class HostTests : IDisposable
{
    /// <summary>
    /// Shared by tests that may run in parallel, so it only moves through Interlocked. The random
    /// start, from 18000 to 31999, makes it unlikely that two test processes walk through the same
    /// ports.
    /// </summary>
    static int lastPort = Random.Shared.Next(18_000, 32_000);

    readonly string folder = Directory.CreateTempSubdirectory("operator").FullName;
    readonly OperatorOptions options;

    /// <summary>
    /// The counter only goes up, so the two calls give two different ports. The data lie in a
    /// subfolder, which leaves room beside it for the folders of other users, copies and moves.
    /// </summary>
    public HostTests() =>
        options = new() { Port = FreePort(), OlderPort = FreePort(), DataFolder = Path.Combine(folder, "own") };

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task Programs_share_one_operator_and_another_goes_on_when_the_first_ends()
    {
        // Not held by await using, because the test ends this one halfway while the second must
        // live on.
        var first = await SharedOperator.JoinAsync(options);
        await using var second = await SharedOperator.JoinAsync(options, options.DataId);
        Assert.Equal((true, false), (first.Host != null, second.Host != null));

        var amie = await SignIn(second.Address);
        // Nobody else is in the queue, so the entry of 100 stays paid while the operator changes
        // hands.
        await amie.Join("duel", 100);
        await first.DisposeAsync();

        // Asked without a pause: the app must not find itself away at the very moment of the change either.
        for (var since = Stopwatch.GetTimestamp(); second.Host == null || second.Running == null;)
        {
            // The loop has no delay on purpose: it samples IsAway as often as it can until the
            // second program both hosts and runs, with 30 seconds as the limit.
            Assert.False(second.IsAway);
            Assert.True(Stopwatch.GetElapsedTime(since) < TimeSpan.FromSeconds(30));
        }
        // 1000 at the start less the entry of 100. The same token and the same balance show that
        // the new operator went on with the first one's data.
        Assert.Equal(900, await amie.Cash());
    }

    [Fact]
    public async Task Another_users_program_never_takes_an_account_over()
    {
        var first = await SharedOperator.JoinAsync(options);
        // The same ports but another data folder, so the guest finds the first operator and joins
        // it without owning its data.
        var others = options with { DataFolder = Path.Combine(folder, "others") };
        await using var guest = await SharedOperator.JoinAsync(others);
        var amie = await SignIn(guest.Address);
        // The id of the data she plays on is noted in the guest and sent with each of her
        // requests, so an operator with other data can be told apart from hers.
        amie.Http.DefaultRequestHeaders.Add(OperatorHost.HomeHeader, guest.Home = guest.Running);
        await first.DisposeAsync();
        await Until(() => guest.IsAway);
        // Gives the guest time to take over wrongly. Without the pause, the check for a null Host
        // could pass merely because it came too early.
        await Task.Delay(1500);
        Assert.Null(guest.Host);

        // Somebody else's operator leaves her without an answer, not without her session.
        var stranger = await SharedOperator.JoinAsync(others);
        // Something answers at the port again, but its data id is not the guest's Home, so the
        // guest must still count as away.
        await Until(() => guest.Running == others.DataId);
        Assert.True(guest.IsAway);
        await Assert.ThrowsAnyAsync<HttpRequestException>(() => amie.Cash());
        await stranger.DisposeAsync();

        // The operator returns with the first folder. The guest finds its home again, and the old
        // token still opens the untouched 1000.
        await using var again = await SharedOperator.JoinAsync(options, options.DataId);
        await Until(() => !guest.IsAway);
        Assert.Equal(1000, await amie.Cash());
    }

    [Fact]
    public async Task Data_that_were_moved_or_copied_are_still_their_players()
    {
        // Taken while the data are still in their first place. The joins below pass this older id
        // along with a player's token.
        var home = options.DataId;
        OperatorOptions At(string place) => options with { DataFolder = Path.Combine(folder, place) };
        string amie, friend;
        // The block ends the operator before its files are copied and moved, so nothing writes to
        // them meanwhile.
        await using (var host = await OperatorHost.StartAsync(options))
            (amie, friend) = (await TokenOf("Amie", host.Address), await TokenOf("Ba", host.Address));
        Directory.CreateDirectory(At("copy").DataFolder!);
        foreach (var file in Directory.GetFiles(options.DataFolder!))
            File.Copy(file, Path.Combine(At("copy").DataFolder!, Path.GetFileName(file)));
        // Comes after the copying, since the source folder is gone afterwards.
        Directory.Move(options.DataFolder!, At("moved").DataFolder!);

        await using var moved = await SharedOperator.JoinAsync(At("moved"), home, amie);
        Assert.NotNull(moved.Host);
        // The friend's folder holds no data. The old home and the friend's token must be enough to
        // be recognised, and Home then becomes the id of the moved folder.
        await using var guest = await SharedOperator.JoinAsync(At("friend"), home, friend);
        Assert.Equal((false, At("moved").DataId), (guest.IsAway, guest.Home));

        // Who has a copy goes on with that, and not with somebody else's money. The first release kept no home.
        foreach (var kept in (string?[])[home, null])
        {
            // The operator of the moved data still runs and would know this token too. The copy
            // must nevertheless count as the home, so the program is away rather than joined to
            // the other data.
            await using var copied = await SharedOperator.JoinAsync(At("copy"), kept, amie);
            Assert.Equal((true, true), (copied.IsAway, copied.IsHomeHere));
        }
    }

    /// <summary>
    /// SignIn leaves the token in the client's default header, and it is read back from there
    /// because JoinAsync takes the bare token.
    /// </summary>
    static async Task<string> TokenOf(string name, Uri address) =>
        (await SignIn(address, name)).Http.DefaultRequestHeaders.Authorization!.Parameter!;

    /// <summary>
    /// Polls every 100 ms, for about 10 seconds at most. The condition is asked once more at the
    /// end, so it should be one that stays true once reached.
    /// </summary>
    static async Task Until(Func<bool> isSo)
    {
        for (var i = 0; i < 100 && !isSo(); i++) await Task.Delay(100);
        Assert.True(isSo());
    }

    [Fact]
    public async Task A_join_ticket_admits_its_player_to_the_match_room()
    {
        await using var host = await OperatorHost.StartAsync(options);
        var people = new[] { await SignIn(host.Address, "Amie"), await SignIn(host.Address, "Ba") };
        await people[0].Join("duel", 10);
        // The second entry fills the duel, so this reply already carries the match data with the
        // room's name and the ticket.
        var data = (await people[1].Join("duel", 10))["data"]!;

        var facts = new Game.RepliedMatch(Engine.Json.Read<Game.MatchmakingResponseData>(data.ToJsonString())!);
        var match = new Game.LudoMatchState { Facts = facts };
        using var room = new RoomClient(new RelayNetwork(new Uri(host.Address, "rooms")));
        var start = room.Start(new RoomStart
        {
            Room = (string)data["fusion_session_name"]!,
            Ticket = (string)data["join_ticket"]!,
            Scene = Game.GameplayScene.Number
        }, match.Shared);
        for (var i = 0; i < 100 && !start.IsCompleted; i++)
        {
            // The room is driven by hand here: up to 100 rounds of 50 ms, about 5 seconds, while
            // the start is pending.
            room.Pump();
            await Task.Delay(50);
        }
        Assert.Equal(StopReason.Ok, await start);
        // Only the second person opens a room client, so exactly one player is present, under the
        // id that the ticket was issued for.
        Assert.Equal("lm_user_" + people[1].Id, room.Players.Single().UserId);
    }

    [Fact]
    public async Task Long_events_fit_and_pages_of_others_are_refused()
    {
        await using var host = await OperatorHost.StartAsync(options);
        var amie = await SignIn(host.Address);
        var turn = new HttpRequestMessage(HttpMethod.Post, "local-cup/report-turn-event.php");
        turn.Headers.Add("X-LudoMivel-Turn-Event-Parts", "16");
        // Sixteen pieces of 5900 filler characters make over 94,000 in the headers. Only the first
        // opens the JSON object and only the last closes it, so the event is readable only when
        // all are joined in order.
        for (var i = 1; i <= 16; i++)
            turn.Headers.Add("X-LudoMivel-Turn-Event-" + i,
                (i == 1 ? "{\"run_id\":7,\"long\":\"" : "") + new string('x', 5900) + (i == 16 ? "\"}" : ""));
        // An answer about the unknown run 7 proves that the headers were accepted and parsed.
        Assert.Equal("RUN_NOT_FOUND", (string)(await Person.Read(amie.Http.SendAsync(turn)))["code"]!);

        // A browser that a false name server led here names the port; the app does not.
        var site = Game.Sites.Local.signIn;
        foreach (var (header, value, status) in ((string, string, int)[])
            [("Origin", "https://example.com", 403), ("Host", $"{site}:{options.Port}", 403), ("Host", site, 200)])
        {
            // The header alone differs between the three cases. Setting Host does not change the
            // address that the client connects to.
            var hello = new HttpRequestMessage(HttpMethod.Get, OperatorPage.Hello) { Headers = { { header, value } } };
            Assert.Equal(status, (int)(await amie.Http.SendAsync(hello)).StatusCode);
        }
    }

    [Fact]
    public async Task A_port_that_something_else_holds_ends_in_advice()
    {
        using var stranger = new TcpListener(System.Net.IPAddress.Loopback, options.Port);
        stranger.Start();
        var error = await Assert.ThrowsAsync<CannotStart>(() => SharedOperator.JoinAsync(options));
        Assert.Contains($"Port {options.Port} is held", error.Message);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_operator_of_another_version_is_not_joined(bool isAtOlderPort)
    {
        // In the second case the other operator listens only at the older port, so the port that a
        // program would take is free and the older one has to be asked as well.
        await using var other = await OperatorHost.StartAsync(
            isAtOlderPort ? options with { Port = options.OlderPort } : options);
        // Overrides the version field in the hello reply, which makes this operator look like
        // another version.
        other.Backend.Get<Script>().Add(new(OperatorPage.Hello) { Fields = new() { ["version"] = "0.9" } });
        var error = await Assert.ThrowsAsync<CannotStart>(() => SharedOperator.JoinAsync(options));
        Assert.Contains("Another version", error.Message);
    }

    [Fact]
    public async Task Programs_that_start_together_end_with_one_operator()
    {
        // Task.Run puts the four joins on pool threads, so they really compete for the port.
        var all = await Task.WhenAll(
            Enumerable.Range(0, 4).Select(_ => Task.Run(() => SharedOperator.JoinAsync(options))));
        Assert.Single(all, program => program.Host != null);
        // False sorts before true, so the host ends last and no remaining program sees its
        // operator vanish.
        foreach (var program in all.OrderBy(program => program.Host != null)) await program.DisposeAsync();
    }

    /// <summary>
    /// The cases are a chunk size that is not hexadecimal, one of 18 hex digits that overflows 64
    /// bits, and a length of about 100 GB followed by two bytes.
    /// </summary>
    [Theory]
    [InlineData("Transfer-Encoding: chunked\r\n\r\nzz\r\n{}\r\n")]
    [InlineData("Transfer-Encoding: chunked\r\n\r\nffffffffffffffffff\r\n{}\r\n")]
    [InlineData("Content-Length: 99999999999\r\n\r\n{}")]
    public async Task A_body_that_is_broken_on_the_wire_gets_a_400_in_the_usual_frame(string rest)
    {
        await using var host = await OperatorHost.StartAsync(options);
        foreach (var route in host.Backend.Desk.Routes)
        {
            // A raw socket, because HttpClient would not send such a broken request.
            using var line = new TcpClient("127.0.0.1", options.Port);
            // Host goes without a port, as the operator expects. Connection: close makes the
            // server end the stream, without which ReadToEndAsync would not return.
            var head = $"{route.Method} /{route.Path} HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n";
            await line.GetStream().WriteAsync(System.Text.Encoding.ASCII.GetBytes(head + rest));
            var reply = await new StreamReader(line.GetStream()).ReadToEndAsync();
            Assert.StartsWith("HTTP/1.1 400", reply);
            Assert.Contains("\"success\":false", reply);
        }
    }

    static async Task<Person> SignIn(Uri address, string name = "Amie")
    {
        var http = new HttpClient { BaseAddress = address };
        var reply = await (await http.PostAsJsonAsync("operator/sign-in", new { name }))
            .Content.ReadFromJsonAsync<JsonObject>();
        http.DefaultRequestHeaders.Authorization = new("Bearer", (string)reply!["auth_token"]!);
        // The id comes as a string in the JSON, hence the parsing.
        return new(http, name, int.Parse((string)reply["user_id"]!));
    }

    /// <summary>
    /// Not one that systems lend: while the test's own program does not listen, any other could get it.
    /// </summary>
    internal static int FreePort()
    {
        // One snapshot serves the whole search: the counter moves on until it reaches a port that
        // was not listened on when the snapshot was taken.
        var taken = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners();
        int port;
        do port = Interlocked.Increment(ref lastPort);
        while (taken.Any(each => each.Port == port));
        return port;
    }
}
