using System.Diagnostics;
using LudoMivel.Operator;

namespace LudoMivel.Bench;

/// <summary>How often a second the operator tells a wallet, to a new player and to one with a long past.</summary>
static class WalletBench
{
    const int Bookings = 100_000;
    const int WarmUp = 10_000, Measured = 20_000;

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        await using (var fresh = await Start(folder, "fresh"))
        await using (var aged = await Start(folder, "aged"))
        {
            using HttpClient newcomer = SignIn(fresh, bookings: 0), regular = SignIn(aged, Bookings);

            // In turns, so that a busy machine slows both alike.
            double empty = 0, full = 0;
            for (var i = 0; i < WarmUp + Measured; i++)
            {
                if (i == WarmUp) empty = full = 0;
                empty += await Seconds(newcomer);
                full += await Seconds(regular);
            }
            Console.WriteLine($"wallet, no bookings: {Measured / empty:N0} answers a second");
            Console.WriteLine($"wallet, {Bookings:N0} bookings: {Measured / full:N0} answers a second, "
                + $"{full / empty:0.00} times the cost (2 are allowed)");
        }
        folder.Delete(recursive: true);
    }

    static Task<OperatorHost> Start(DirectoryInfo folder, string name) =>
        OperatorHost.StartAsync(new() { DataFolder = Path.Combine(folder.FullName, name), Port = 0 });

    static HttpClient SignIn(OperatorHost host, int bookings)
    {
        var backend = host.Backend;
        var player = backend.Players.Named("Amie");
        backend.Get<Database>().Do(() =>
        {
            for (var i = 0; i < bookings; i++) backend.Wallets.Give(new("deposit", $"{i}", "Deposit"), player, 1);
        });
        var http = new HttpClient { BaseAddress = host.Address };
        http.DefaultRequestHeaders.Authorization = new("Bearer", backend.Get<Sessions>().Begin(player, "bench"));
        return http;
    }

    static async Task<double> Seconds(HttpClient http)
    {
        var start = Stopwatch.GetTimestamp();
        await http.GetStringAsync("wallet/get-wallet.php");
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
