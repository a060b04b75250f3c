using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;

namespace LudoMivel.Game;

/// <summary>
/// Tries name and connection before a request of the start, so that the log can tell why it failed. Addresses are
/// logged without their query, which holds the device's id.
/// </summary>
public static class LudoMivelStartupNetworkProbe
{
    public sealed record Result
    {
        public bool ReachabilityInternet { get; init; }
        public DnsResult Dns { get; init; } = new();
        public double DnsMs { get; init; }
        public TlsResult Tls { get; init; } = new();
        public bool DnsTimedOut => Dns.Error == DnsTimeout;
        public bool TlsTimedOut => Tls.Error == TlsTimeout;
    }

    public sealed record DnsResult(bool Ok = false, string Error = "", params string[] Addresses);

    public sealed record TlsResult(bool Ok = false, string Error = "", double ConnectMs = 0, double HandshakeMs = 0);

    const string DnsTimeout = "dns_probe_timeout", TlsTimeout = "tls_probe_timeout";

    public static IEnumerator ProbeHttps(string address, int timeout, string owner, Action<Result>? completed)
    {
        var result = new Result { ReachabilityInternet = App.Device.Network.Reach != Reachability.None };
        var limit = TimeSpan.FromSeconds(Math.Clamp(timeout, 1, 6));
        if (WebAddress.Parse(address) is not { } url)
            Log(owner, "invalid_url", Bare(address), timeout, result, "url_parse_failed");
        // No resolver knows the local operator's name, and waiting for one to say so would delay the start.
        else if (url.Host == Sites.LocalApi) result = result with { Dns = new(true, "", $"{IPAddress.Loopback}") };
        else
        {
            Log(owner, "probeStart", url.Host, timeout, result);
            var watch = Stopwatch.StartNew();
            var dns = Task.Run(() => ResolveDns(url.IdnHost));
            yield return Await(dns, limit);
            result = result with
            {
                Dns = dns.IsCompleted ? dns.Result : new(Error: DnsTimeout),
                DnsMs = watch.Elapsed.TotalMilliseconds,
            };
            Log(owner, "dns", url.Host, timeout, result);
            if (result.Dns.Ok && url.Scheme == Uri.UriSchemeHttps)
            {
                var tls = Task.Run(() => ProbeTls(url.IdnHost, url.Port, limit));
                yield return Await(tls, limit);
                result = result with { Tls = tls.IsCompleted ? tls.Result : new(Error: TlsTimeout) };
                Log(owner, "tls", $"{url.Host}:{url.Port}", timeout, result);
            }
        }
        completed?.Invoke(result);
    }

    public static void LogWebRequestStart(string owner, string address, int timeout, Result probe) =>
        Log(owner, "requestStart", Bare(address), timeout, probe);

    public static void LogWebRequestEnd(string owner, HttpCall call, Result probe, double elapsedMs)
    {
        var timeout = call.Request.Timeout;
        var timedOut = timeout >= 1 && elapsedMs >= timeout * 1000 - 250;
        var backendTiming = Words.FirstNonEmpty(
            call.Header("X-Backend-Time"), call.Header("X-Response-Time"), call.Header("X-Runtime"));
        Write("requestEnd", owner, probe,
            ("url", Bare(call.Request.Url)), ("configuredTimeoutSeconds", timeout), ("elapsedMs", elapsedMs),
            ("http", call.Status), ("result", call.Outcome), ("error", call.Error),
            ("serverTiming", call.Header("Server-Timing")), ("backendTiming", backendTiming),
            ("responseDate", call.Header("Date")), ("timeoutByDuration", timedOut),
            ("noHttpResponse", call.Status == 0), ("sentInference", SentInference(probe, call.Status, timedOut)));
    }

    public static string SentInference(Result probe, int status, bool timedOut) => probe switch
    {
        { ReachabilityInternet: false } => "not_sent_no_reachability",
        { Dns.Ok: false } => "not_sent_dns_failed",
        { Tls: { Ok: false, Error: not "" } } => "not_sent_or_blocked_tls_failed",
        _ when status > 0 => "http_response_received",
        _ => timedOut ? "network_path_ok_no_http_response_before_timeout" : "unknown_no_http_response",
    };

    static Wait Await(Task task, TimeSpan limit)
    {
        var end = App.Clock.RealTime + limit.TotalSeconds;
        return Wait.Until(() => task.IsCompleted || App.Clock.RealTime >= end);
    }

    static async Task<DnsResult> ResolveDns(string host)
    {
        try
        {
            var found = await Dns.GetHostAddressesAsync(host);
            return new(found.Length > 0, found.Length > 0 ? "" : "no_addresses", [.. found.Select(one => $"{one}")]);
        }
        catch (Exception error)
        {
            return new(Error: $"{error.GetType().Name}: {error.Message}");
        }
    }

    static async Task<TlsResult> ProbeTls(string host, int port, TimeSpan limit)
    {
        var watch = Stopwatch.StartNew();
        using var client = new TcpClient();
        try
        {
            await client.ConnectAsync(host, port).WaitAsync(limit);
            var connectMs = watch.Elapsed.TotalMilliseconds;
            await using var stream = new SslStream(client.GetStream());
            await stream.AuthenticateAsClientAsync(host).WaitAsync(limit);
            return new(true, "", connectMs, watch.Elapsed.TotalMilliseconds - connectMs);
        }
        catch (TimeoutException) when (!client.Connected)
        {
            return new(Error: "tcp_connect_timeout");
        }
        catch (Exception error)
        {
            return new(false, $"{error.GetType().Name}: {error.Message}", watch.Elapsed.TotalMilliseconds);
        }
    }

    static string Bare(string address) => address.Split('?')[0];

    static void Log(string owner, string phase, string target, int timeout, Result probe, string extra = "") =>
        Write(phase, owner, probe, ("target", target), ("configuredTimeoutSeconds", timeout),
            ("dnsError", probe.Dns.Error), ("dnsAddresses", string.Join(',', probe.Dns.Addresses)),
            ("tlsError", probe.Tls.Error), ("extra", extra));

    static void Write(string phase, string owner, Result probe, params (string, object?)[] more)
    {
        (string Name, object? Value)[] lines =
        [
            ("phase", phase), ("owner", owner), ("networkReachability", App.Device.Network.Reach),
            ("dnsOk", probe.Dns.Ok), ("dnsTimedOut", probe.DnsTimedOut), ("dnsMs", probe.DnsMs),
            ("tlsOk", probe.Tls.Ok), ("tlsTimedOut", probe.TlsTimedOut), ("tcpConnectMs", probe.Tls.ConnectMs),
            ("tlsHandshakeMs", probe.Tls.HandshakeMs), .. more,
        ];
        Engine.Log.Info("[StartupNetwork]" + string.Concat(lines.Select(line => $"\n{line.Name}="
            + (line.Value is double number ? number.ToString("0.###", CultureInfo.InvariantCulture) : line.Value))));
    }
}
