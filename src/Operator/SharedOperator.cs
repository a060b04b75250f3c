using System.Diagnostics;

namespace LudoMivel.Operator;

/// <summary>
/// The one operator of this machine: the first program runs it, later ones find it, and when it ends one with the same
/// data goes on.
/// </summary>
public sealed class SharedOperator : IAsyncDisposable
{
    static readonly TimeSpan LookEvery = TimeSpan.FromSeconds(1);

    readonly OperatorOptions options;
    readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false })
    {
        Timeout = TimeSpan.FromSeconds(2),
        MaxResponseContentBufferSize = Bounds.Body
    };
    readonly CancellationTokenSource stopping = new();
    Task watching = Task.CompletedTask;
    OperatorHost? host;

    SharedOperator(OperatorOptions options) => this.options = options;

    public Uri Address => options.Address;

    /// <summary>The data in which the player's account lies; null while any will do.</summary>
    public string? Home { get; set; }

    /// <summary>The data of the operator that answers; null while none does.</summary>
    public string? Running { get; private set; }

    /// <summary>The account cannot be reached: its operator does not run, and ours would not know it.</summary>
    public bool IsAway => Home != null && Home != Running;

    /// <summary>The account lies in this user's own data.</summary>
    public bool IsHomeHere => Home == options.DataId;

    /// <summary>The operator, when this program is the one that runs it.</summary>
    public OperatorHost? Host => host;

    /// <summary>Throws <see cref="CannotStart"/>.</summary>
    public static async Task<SharedOperator> JoinAsync(OperatorOptions options, string? home = null)
    {
        var shared = new SharedOperator(options) { Home = home };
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
        var (version, data) = await Greet();
        Running = data;
        if (version == null)
        {
            if (Home != null && !IsHomeHere) return;
            host = await OperatorHost.StartAsync(options);
            Running = options.DataId;
        }
        else if (version != OperatorPage.Version)
            throw new CannotStart($"Another version of LudoMivel runs the operator at {Address} "
                + $"({version}; this is {OperatorPage.Version}). Close its windows, then start again.");
    }

    /// <summary>Asks whatever runs there for its version and its data; both are null without an operator.</summary>
    async Task<(string? Version, string? Data)> Greet()
    {
        try
        {
            var hello = Json.Object(await http.GetByteArrayAsync(new Uri(Address, OperatorPage.Hello)));
            return hello?["name"]?.ToString() == OperatorPage.Name
                ? (hello["version"]?.ToString() ?? "older", hello["data"]?.ToString() ?? "")
                : default;
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return default;
        }
    }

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
