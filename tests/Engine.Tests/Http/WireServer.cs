/*
 * Accepts connections one after another on a free loopback port, collects a request until it is
 * whole, records it and writes back what the answer function returns. Serve runs in the background
 * from the constructor on, and disposing the listener makes its pending accept fail, which ends
 * the loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace LudoMivel.Engine.Tests;

/// <summary>Answers on this machine and shows each request exactly as it came over the wire.</summary>
sealed class WireServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Func<string, string> answer;

    public WireServer(Func<string, string> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Task.Run(Serve);
    }

    public Uri Address => new($"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}");

    public List<string> Requests { get; } = [];

    public void Dispose() => listener.Dispose();

    /// <summary>
    /// The length counts UTF-8 bytes, so "é" gives 2. Each line in headers must bring its own \r\n,
    /// because the empty line follows directly.
    /// </summary>
    public static string Reply(int status, string body, string headers = "") =>
        $"HTTP/1.1 {status} Text\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n"
        + $"Connection: close\r\n{headers}\r\n{body}";

    async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var stream = client.GetStream();
            var request = "";
            var buffer = new byte[65536];
            // Latin1 makes one character of each byte, so the text length can be compared with
            // Content-Length.
            while (!IsWhole(request))
                request += Encoding.Latin1.GetString(buffer, 0, await stream.ReadAsync(buffer));
            // Recorded before the answer goes out, so whoever has the reply finds its request
            // here.
            lock (Requests) Requests.Add(request);
            await stream.WriteAsync(Encoding.UTF8.GetBytes(answer(request)));
        }
    }

    static bool IsWhole(string request)
    {
        var end = request.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (end < 0) return false;
        var length = request.Split("\r\n").FirstOrDefault(line => line.StartsWith("Content-Length: "));
        return request.Length >= end + 4 + int.Parse(length?[16..] ?? "0");
    }
}
