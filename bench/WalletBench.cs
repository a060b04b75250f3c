using System.Diagnostics;
using LudoMivel.Operator;

namespace LudoMivel.Bench;

/// <summary>How often a second the operator tells a wallet, to a new player and to one with a long past.</summary>
static class WalletBench
{
    const int Bookings = 100_000;
    static readonly TimeSpan Round = TimeSpan.FromSeconds(1);

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        await using (var host = await OperatorHost.StartAsync(new() { DataFolder = folder.FullName, Port = 0 }))
        {
            var backend = host.Backend;
            var player = backend.Players.Named("Amie");
            using var http = new HttpClient { BaseAddress = host.Address };
            http.DefaultRequestHeaders.Authorization = new("Bearer", backend.Get<Sessions>().Begin(player, "bench"));

            var empty = await AnswersASecond(http);
            backend.Get<Database>().Do(() =>
            {
                for (var i = 0; i < Bookings; i++) backend.Wallets.Give(new("deposit", $"{i}", "Deposit"), player, 1);
            });
            var full = await AnswersASecond(http);

            Console.WriteLine($"wallet, no bookings: {empty:N0} answers a second");
            Console.WriteLine($"wallet, {Bookings:N0} bookings: {full:N0} answers a second, "
                + $"{empty / full:0.00} times the cost (2 are allowed)");
        }
        folder.Delete(recursive: true);
    }

    /// <summary>The best of several rounds: the first ones are spent compiling.</summary>
    static async Task<double> AnswersASecond(HttpClient http)
    {
        var best = 0.0;
        for (var round = 0; round < 8; round++)
        {
            var (watch, answers) = (Stopwatch.StartNew(), 0);
            for (; watch.Elapsed < Round; answers++) await http.GetStringAsync("wallet/get-wallet.php");
            best = Math.Max(best, answers / watch.Elapsed.TotalSeconds);
        }
        return best;
    }
}
