/*
 * Runs the operator inside the test's process and hands it requests without a network. HttpLine
 * and the helpers here all end in Serve, which builds a request, has the desk answer it on the
 * calling thread and copies the reply. Time stands still until Pass turns the clock and then lets
 * the operator do its periodic work. Restart swaps the host but keeps the options, and with them
 * the clock.
 */
using System.Text;
using System.Text.Json.Nodes;
using LudoMivel.Operator;
using Microsoft.AspNetCore.Http;

namespace LudoMivel.Tour;

/// <summary>The operator in memory, with a clock that the test turns.</summary>
public sealed class LocalBackend : IDisposable
{
    readonly TurnedClock clock = new();
    readonly OperatorOptions options;
    /// <summary>
    /// Seconds since the host's last turn; time that passes while IsDown is set is not counted.
    /// </summary>
    double sinceTurn;

    /// <param name="options">With a clock that the test turns by itself; none for one that follows Pass.</param>
    public LocalBackend(OperatorOptions? options = null) =>
        Host = Start(this.options = options ?? new() { Clock = clock, HousePlayers = null });

    /// <summary>
    /// Restart replaces it, so a reference kept from before, or to its Backend, belongs to a
    /// disposed host.
    /// </summary>
    public OperatorHost Host { get; private set; }

    /// <summary>It does nothing, and the players' lines do not reach it.</summary>
    public bool IsDown { get; set; }

    /// <summary>Forgets all that is not in its data folder.</summary>
    public void Restart()
    {
        // The old host must be gone before a new one starts on the same options.
        Dispose();
        Host = Start(options);
    }

    /// <summary>
    /// Run on the thread pool, so that waiting here cannot block a continuation that wants the
    /// caller's context.
    /// </summary>
    public void Dispose() => Task.Run(() => Host.DisposeAsync().AsTask()).Wait();

    /// <summary>
    /// The clock moves even while the operator is down, so it finds the time gone when it comes
    /// back. Keepers and House act on each call, the host's turn and the relay's sweep only once a
    /// second has gathered: with steps of 0.4 that is the third call, and the 0.2 left over is
    /// dropped. One long step gives one turn, so pass many seconds in small steps where each turn
    /// counts.
    /// </summary>
    public void Pass(double seconds)
    {
        clock.Turn(seconds);
        if (IsDown) return;
        Host.Backend.Keepers.Act();
        Host.Backend.House.Act();
        sinceTurn += seconds;
        if (sinceTurn < 1) return;
        sinceTurn = 0;
        Host.Turn();
        Host.Relay.Sweep();
    }

    /// <summary>
    /// The name goes into the JSON as it is, so it must hold no quotes or backslashes. The reply's
    /// user_id has to be a string of digits.
    /// </summary>
    public (int Id, string Token) SignIn(string name)
    {
        var reply = Ask("POST", "operator/sign-in", "", $$"""{"name":"{{name}}","country_code":"GM"}""");
        return (int.Parse((string)reply["user_id"]!), (string)reply["auth_token"]!);
    }

    /// <summary>
    /// Drops the status and throws if the reply is not a JSON object; use Send where the status
    /// matters.
    /// </summary>
    public JsonObject Ask(string method, string path, string token, string? json = null)
    {
        var body = json is null ? null : Encoding.UTF8.GetBytes(json);
        var reply = Send(method, path, [new("Authorization", $"Bearer {token}")], body, "application/json");
        return JsonNode.Parse(reply.Body)!.AsObject();
    }

    public (int Status, string Body) Send(string method, string path, IEnumerable<KeyValuePair<string, string>> headers,
        byte[]? body, string contentType)
    {
        var reply = Serve(method, path, headers, body, contentType);
        return (reply.Status, Encoding.UTF8.GetString(reply.Content));
    }

    /// <summary>Answered at once and on this thread, so that every run takes the same course.</summary>
    public HttpReply Serve(string method, string path, IEnumerable<KeyValuePair<string, string>> headers,
        byte[]? body, string contentType)
    {
        var (http, answer) = (new DefaultHttpContext(), new MemoryStream());
        // The path may be relative to the host, as SignIn's is, or a whole address, as HttpLine
        // passes.
        var (request, address) = (http.Request, new Uri(Host.Address, path));
        (request.Method, request.Scheme, request.Host) = (method, address.Scheme, new(address.Authority));
        (request.Path, request.QueryString) = (address.AbsolutePath, new(address.Query));
        if (body is not null) (request.Body, request.ContentType) = (new MemoryStream(body), contentType);
        foreach (var (name, value) in headers) request.Headers[name] = value;
        // Set before the desk runs, since a default context throws away what is written to its
        // body.
        http.Response.Body = answer;
        var served = Host.Backend.Desk.Serve(http);
        Require(served.IsCompleted, "An answer that waits for the real clock has no place here");
        // Rethrows what the desk threw, as itself and not wrapped.
        served.GetAwaiter().GetResult();
        var reply = new HttpReply(http.Response.StatusCode, answer.ToArray());
        foreach (var (name, value) in http.Response.Headers) reply.Headers[name] = value;
        return reply;
    }

    public decimal Cash(int player) => Host.Backend.Wallets.Cash(Host.Backend.Players.WithId(player));

    /// <summary>Nothing is lost or made, and no entry of a finished match is left lying.</summary>
    public void AssertBooksBalance()
    {
        // Call it when no match is under way: accounts whose holder begins with "entry" must be
        // empty, and only those that MayOwe may be below zero.
        var ledger = Host.Backend.Ledger;
        var accounts = ledger.Accounts().ConvertAll(account => (Account: account, Balance: ledger.Balance(account)));
        Require(accounts.Sum(each => each.Balance) == 0, "The accounts do not add up to nothing");
        foreach (var (account, balance) in accounts)
        {
            Require(balance >= 0 || account.MayOwe, $"{account} owes {-balance}");
            Require(balance == 0 || !account.Holder.StartsWith("entry"), $"{balance} is left lying in {account}");
        }
    }

    static void Require(bool isSo, string otherwise)
    {
        if (!isSo) throw new InvalidOperationException(otherwise);
    }

    static OperatorHost Start(OperatorOptions options) => Task.Run(() => OperatorHost.InMemoryAsync(options)).Result;

    sealed class TurnedClock : TimeProvider
    {
        /// <summary>
        /// French.DayOrCode passes over dates in March only, so moving this start to another month
        /// means changing that pattern too.
        /// </summary>
        DateTimeOffset now = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

        /// <summary>
        /// Only the time of day is turned; timers and timestamps taken from this provider still
        /// follow the real clock.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => now;
        public void Turn(double seconds) => now += TimeSpan.FromSeconds(seconds);
    }
}
