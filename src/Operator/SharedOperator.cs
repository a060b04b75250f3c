namespace LudoMivel.Operator;

/// <summary>
/// The one operator of this machine: the first program runs it, later ones find it, and one of them goes on when it
/// ends.
/// </summary>
public sealed class SharedOperator : IAsyncDisposable
{
    static readonly TimeSpan LookEvery = TimeSpan.FromSeconds(1);

    readonly OperatorOptions options;
    readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(2) };
    readonly CancellationTokenSource stopping = new();
    Task watching = Task.CompletedTask;
    OperatorHost? host;

    SharedOperator(OperatorOptions options) => this.options = options;

    public Uri Address => options.Address;

    /// <summary>The operator, when this program is the one that runs it.</summary>
    public OperatorHost? Host => host;

    public static async Task<SharedOperator> JoinAsync(OperatorOptions options)
    {
        var shared = new SharedOperator(options);
        while (!await shared.Find()) await Task.Delay(100);
        shared.watching = shared.Watch();
        return shared;
    }

    public async ValueTask DisposeAsync()
    {
        await stopping.CancelAsync();
        await watching;
        if (host != null) await host.DisposeAsync();
        http.Dispose();
    }

    /// <summary>Makes sure that somebody runs the operator; false when another program is just starting it.</summary>
    async Task<bool> Find()
    {
        if (host != null || await IsAnswering()) return true;
        try
        {
            host = await OperatorHost.StartAsync(options);
            return true;
        }
        catch (CannotStart error) when (error.IsTaken)
        {
            return false;
        }
    }

    async Task<bool> IsAnswering()
    {
        try
        {
            return (await http.GetStringAsync(new Uri(Address, OperatorPage.Hello))).Contains(OperatorPage.Name);
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException)
        {
            return false;
        }
    }

    async Task Watch()
    {
        while (!stopping.IsCancellationRequested && host == null)
        {
            await Task.Delay(LookEvery, stopping.Token).ContinueWith(_ => { }, TaskScheduler.Default);
            if (!stopping.IsCancellationRequested) await Find();
        }
    }
}
