using System.Diagnostics;
using LudoMivel.Operator;

namespace LudoMivel.Bench;

/// <summary>
/// What running Duels cost the operator, how long a tap waits for its roll or move, and what a restart costs. The
/// operator has a process of its own; all players share another one and the same processors.
/// </summary>
static class DuelsBench
{
    const int Duels = 200;
    static readonly TimeSpan Start = TimeSpan.FromSeconds(15), Measured = TimeSpan.FromSeconds(30);

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        var (host, address) = Open(folder.FullName, port: 0);
        try
        {
            var table = new DuelTable(address);
            await table.Seat(2 * Duels);
            await Task.Delay(Start);

            table.Waits.Clear();
            var busyBefore = host.TotalProcessorTime;
            await Task.Delay(Measured);
            host.Refresh();
            var share = (host.TotalProcessorTime - busyBefore) / Measured;
            double[] waits = [.. table.Waits.Order()];
            Console.WriteLine($"duels: {Duels} take {share:P0} of a core (62 % are allowed)");
            Console.WriteLine($"duels: a tap waits {At(waits, 0.5):0} ms (50 are allowed), 95 of 100 at most "
                + $"{At(waits, 0.95):0} ms (100); {waits.Length} taps");

            var missed = table.MissedTurns;
            host.Kill();
            host.WaitForExit();
            (host, _) = Open(folder.FullName, address.Port);
            await Task.Delay(Start);
            table.Waits.Clear();
            await Task.Delay(Measured);
            Console.WriteLine($"duels: a restart of the operator costs {table.MissedTurns - missed} turns (0 are "
                + $"allowed); then {table.Waits.Count} taps");
        }
        finally
        {
            host.Kill();
            host.WaitForExit();
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The operator's process, until it is killed.</summary>
    public static async Task HostOperator(string folder, int port)
    {
        await using var host =
            await OperatorHost.StartAsync(new() { DataFolder = folder, Port = port, HousePlayers = null });
        Console.WriteLine(host.Address);
        await Task.Delay(Timeout.Infinite);
    }

    static (Process Host, Uri Address) Open(string folder, int port)
    {
        var host = Process.Start(new ProcessStartInfo("dotnet",
            [typeof(DuelsBench).Assembly.Location, "duels", "operator", folder, $"{port}"])
        {
            RedirectStandardOutput = true
        })!;
        return (host, new(host.StandardOutput.ReadLine()!));
    }

    static double At(double[] waits, double share) =>
        waits.Length == 0 ? double.NaN : waits[(int)(share * (waits.Length - 1))];
}
