/*
 * Runs the operator inside the test process and lets tests talk to it over HTTP messages without a
 * phone. SignIn goes through Ask, which wraps Send with a bearer token and JSON, while Cash and
 * AssertBooksBalance read the operator's objects directly. Time stands still until Pass moves the
 * shared clock, which may also give the host a turn.
 */
using System.Text;
using System.Text.Json.Nodes;
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>The operator in memory, with a clock that the test turns.</summary>
sealed class LocalBackend : IDisposable
{
    readonly TurnedClock clock = new();
    readonly OperatorHost host;
    readonly HttpClient http;
    /// <summary>
    /// Seconds since the host's last turn. Steps of 0.25 give it a turn on every fourth call; one
    /// call with 70 gives it a single turn, and what exceeds a second is dropped, not carried over.
    /// </summary>
    double sinceTurn;

    public LocalBackend()
    {
        host = OperatorHost.InMemoryAsync(new() { Clock = clock }).Result;
        http = new(host.CreateHandler()) { BaseAddress = host.Address };
    }

    public void Dispose() => host.DisposeAsync().AsTask().Wait();

    public void Pass(double seconds)
    {
        clock.Turn(seconds);
        sinceTurn += seconds;
        if (sinceTurn < 1) return;
        sinceTurn = 0;
        host.Turn();
    }

    public (int Id, string Token) SignIn(string name)
    {
        var reply = Ask("POST", "operator/sign-in", "", $$"""{"name":"{{name}}","country_code":"GM"}""");
        return (int.Parse((string)reply["user_id"]!), (string)reply["auth_token"]!);
    }

    public JsonObject Ask(string method, string path, string token, string? json = null)
    {
        var body = json is null ? null : Encoding.UTF8.GetBytes(json);
        var reply = Send(method, path, [new("Authorization", $"Bearer {token}")], body, "application/json");
        // The status is dropped, so a refusal shows only in the JSON; a reply that is no JSON
        // object throws here.
        return JsonNode.Parse(reply.Body)!.AsObject();
    }

    public (int Status, string Body) Send(string method, string path, IEnumerable<KeyValuePair<string, string>> headers,
        byte[]? body, string contentType)
    {
        using var request = new HttpRequestMessage(new(method), path);
        if (body is not null)
        {
            request.Content = new ByteArrayContent(body);
            request.Content.Headers.TryAddWithoutValidation("Content-Type", contentType);
        }
        // A content header such as Content-Type is turned down here without an exception, which is
        // why the type comes as its own argument.
        foreach (var (name, value) in headers) request.Headers.TryAddWithoutValidation(name, value);
        // Started on the thread pool so that blocking on Result cannot hold up a continuation that
        // wants the caller's context.
        return Task.Run(async () =>
        {
            using var reply = await http.SendAsync(request);
            return ((int)reply.StatusCode, await reply.Content.ReadAsStringAsync());
        }).Result;
    }

    public decimal Cash(int player) => host.Backend.Wallets.Cash(host.Backend.Players.WithId(player));

    /// <summary>Nothing is lost or made, and no entry of a finished match is left lying.</summary>
    public void AssertBooksBalance()
    {
        var ledger = host.Backend.Ledger;
        var accounts = ledger.Accounts().ConvertAll(account => (Account: account, Balance: ledger.Balance(account)));
        Assert.Equal(0, accounts.Sum(each => each.Balance));
        Assert.All(accounts, each => Assert.True(each.Balance >= 0 || each.Account.MayOwe));
        // Call this only when no match still holds entries, since money in such an account fails
        // here even if the sum is zero.
        Assert.All(accounts, each => Assert.True(each.Balance == 0 || !each.Account.Holder.StartsWith("entry")));
    }

    sealed class TurnedClock : TimeProvider
    {
        DateTimeOffset now = new(2026, 3, 1, 12, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => now;
        public void Turn(double seconds) => now += TimeSpan.FromSeconds(seconds);
    }
}
