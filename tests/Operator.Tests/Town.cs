using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

/// <summary>An operator in memory with players who speak to it as the app does.</summary>
public sealed class Town : IAsyncDisposable
{
    readonly TurnedClock clock = new();

    public OperatorHost Host { get; }

    /// <summary>What the app makes of a time is the same on every machine.</summary>
    static Town() => Engine.App.Clock.Zone = TimeZoneInfo.Utc;

    public Town(Func<HouseSeat, IHousePlayer>? house = null, QueueRules? queue = null)
        : this(new OperatorOptions { HousePlayers = house, Queue = queue ?? new() }) { }

    public Town(OperatorOptions options) => Host = OperatorHost.InMemoryAsync(options with { Clock = clock }).Result;

    /// <summary>With one more area, such as a test's own.</summary>
    public static Town With<TArea>() where TArea : IArea =>
        new(new OperatorOptions { HousePlayers = null, Areas = [typeof(TArea), .. AreaList.All] });

    /// <summary>Any part of the operator.</summary>
    public T Get<T>() where T : class => Host.Backend.Get<T>();

    public ValueTask DisposeAsync() => Host.DisposeAsync();

    public async Task<Person> SignIn(string name, string country = "GM")
    {
        var http = new HttpClient(Host.CreateHandler()) { BaseAddress = Host.Address };
        var reply = await (await http.PostAsJsonAsync("operator/sign-in", new { name, country_code = country }))
            .Content.ReadFromJsonAsync<JsonObject>();
        http.DefaultRequestHeaders.Authorization = new("Bearer", (string)reply!["auth_token"]!);
        return new(http, name, int.Parse((string)reply["user_id"]!));
    }

    /// <summary>Signs in Amie and her friends.</summary>
    public async Task<Person[]> SignIn(int count)
    {
        var people = new List<Person>();
        foreach (var name in new[] { "Amie", "Ba", "Ceesay", "Dado" }.Take(count)) people.Add(await SignIn(name));
        return [.. people];
    }

    /// <summary>Lets time pass in small steps, as it passes for a running operator.</summary>
    public void Pass(double seconds)
    {
        for (; seconds > 0; seconds--)
        {
            clock.Turn(Math.Min(1, seconds));
            Host.Backend.Keepers.Act();
            Host.Turn();
        }
    }

    /// <summary>Lets a long time pass at once.</summary>
    public void Skip(TimeSpan time)
    {
        clock.Turn(time.TotalSeconds);
        Host.Turn();
    }

    /// <summary>Sets the machine's date wrong by this much, or right again.</summary>
    public void SetDate(TimeSpan ahead)
    {
        clock.Ahead = ahead;
        Host.Turn();
    }

    /// <summary>Nothing is lost or made: every balance is backed, and all accounts together are zero.</summary>
    public void AssertBooksBalance(string currency = "GMD")
    {
        var ledger = Host.Backend.Ledger;
        var accounts = ledger.Accounts().Where(a => a.Currency == currency).ToArray();
        Assert.Equal(0, accounts.Sum(ledger.Balance));
        Assert.All(accounts.Where(a => !a.MayOwe), a => Assert.True(ledger.Balance(a) >= 0, a.Name));
    }

    /// <summary>No money lies in an entry whose match is over.</summary>
    public void AssertNothingSetAside() => Assert.All(
        Host.Backend.Ledger.Accounts().Where(a => a.Holder.StartsWith("entry")), a =>
            Assert.Equal(0, Host.Backend.Ledger.Balance(a)));
}
