using System.Diagnostics;

namespace LudoMivel.Operator;

/// <summary>
/// The one operator of this machine: the first program runs it, later ones find it, and when it ends one with the same
/// data goes on.
/// </summary>
public sealed class SharedOperator : IAsyncDisposable
{
    static readonly TimeSpan LookEvery = TimeSpan.FromSeconds(1);

    /// <summary>A port of this machine opens at once. Windows knocks at a closed one for two seconds.</summary>
    static readonly TimeSpan LongestKnock = TimeSpan.FromSeconds(0.25);

    readonly OperatorOptions options;
    readonly string session;
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false, ConnectTimeout = LongestKnock })
    {
        Timeout = TimeSpan.FromSeconds(2),
        MaxResponseContentBufferSize = Bounds.Body
    };
    readonly CancellationTokenSource stopping = new();
    Task watching = Task.CompletedTask;
    OperatorHost? host;

    SharedOperator(OperatorOptions options, string? home, string token)
    {
        this.options = options;
        session = Sessions.Hash(token);

        // The data may have been moved or copied since, or be older than the notion of a home.
        Home = home != options.DataId && Sessions.IsKnownIn(options.DataFolder, token) ? options.DataId : home;
    }

    public Uri Address => options.Address;

    /// <summary>The data in which the player's account lies; null while any will do.</summary>
    public string? Home { get; set; }

    /// <summary>The data of the operator that answers; null while none does.</summary>
    public string? Running { get; private set; }

    /// <summary>
    /// The account cannot be reached: another's operator runs, or none, and ours would not know it.
    /// </summary>
    // Each is read once: they change on other threads, as when this program takes over.
    public bool IsAway => Home is { } home && (Running ?? options.DataId) != home;

    /// <summary>The account lies in this user's own data.</summary>
    public bool IsHomeHere => Home == options.DataId;

    /// <summary>The operator, when this program is the one that runs it.</summary>
    public OperatorHost? Host => host;

    /// <summary>Throws <see cref="CannotStart"/>.</summary>
    /// <param name="home">See <see cref="Home"/>, as it was when the program ended.</param>
    /// <param name="token">The session of the player who is signed in.</param>
    public static async Task<SharedOperator> JoinAsync(OperatorOptions options, string? home = null, string token = "")
    {
        var shared = new SharedOperator(options, home, token);
        for (var since = Stopwatch.GetTimestamp(); ; await Task.Delay(100))
            try
            {
                await shared.Find();
                shared.watching = shared.Watch();
                return shared;
            }
            catch (CannotStart error)
            {
                if (Stopwatch.GetElapsedTime(since) < error.Patience) continue;
                await shared.DisposeAsync();
                throw;
            }
    }

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        await watching;
        if (host != null) await host.DisposeAsync();
        http.Dispose();
    }

    /// <summary>
    /// Makes sure that somebody runs an operator of our own version. Only who has the account's data may start one.
    /// </summary>
    async Task Find()
    {
        var found = await Greet(Address);
        Running = found?.Data;
        if (found == null)
        {
            if (await Greet(options.OlderAddress) is { } older && (older.Data == options.DataId || older.Data == Home))
                Refuse(older, options.OlderAddress);
            if (Home != null && !IsHomeHere) return;
            host = await OperatorHost.StartAsync(options);
            Running = options.DataId;
            return;
        }
        Refuse(found, Address);
        if (Home != null && !IsHomeHere && found.KnowsPlayer) Home = Running;
    }

    static void Refuse(Greeting other, Uri address)
    {
        if (other.Version != OperatorPage.Version)
            throw new CannotStart($"Another version of LudoMivel runs the operator at {address} "
                + $"({other.Version}; this is {OperatorPage.Version}). Close its windows, then start again. "
                + "If they are another user's, start with another --port.");
    }

    /// <summary>Asks whatever runs there who it is; null without an operator.</summary>
    async Task<Greeting?> Greet(Uri address)
    {
        try
        {
            var hello = Json.Object(await http.GetByteArrayAsync(
                new Uri(address, $"{OperatorPage.Hello}?session={session}")));
            return hello?["name"]?.ToString() == OperatorPage.Name
                ? new(hello["version"]?.ToString() ?? "older", hello["data"]?.ToString() ?? "",
                    hello["knows_player"]?.ToString() == "true")
                : null;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return null;
        }
    }

    sealed record Greeting(string Version, string Data, bool KnowsPlayer);

    async Task Watch()
    {
        var told = "";
        while (host == null)
        {
            await Task.Delay(LookEvery, stopping.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (stopping.IsCancellationRequested) return;
            try
            {
                await Find();
            }
            catch (CannotStart error)
            {
                // The app shows that it is offline; why is said once, and we keep looking.
                if (!error.IsTaken && error.Message != told) Engine.Log.Error(told = error.Message);
            }
        }
    }
}
