namespace LudoMivel.Engine;

/// <summary>
/// Leads the app's official hosts to other addresses, such as a backend on this machine. The app never sees it.
/// </summary>
public sealed class HostMap
{
    readonly Dictionary<string, Uri> hosts = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Everything for this host goes to the scheme, host and port of <paramref name="target"/>.</summary>
    public void Add(string host, Uri target) => hosts[host] = target;

    public Uri Resolve(Uri address) => hosts.TryGetValue(address.Host, out var target)
        ? new UriBuilder(address) { Scheme = target.Scheme, Host = target.Host, Port = target.Port }.Uri
        : address;
}
