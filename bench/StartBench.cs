using System.Diagnostics;

namespace LudoMivel.Bench;

/// <summary>From the start of the program to the first picture in its window, as the program itself tells it.</summary>
static class StartBench
{
    const string Mark = "First picture ";

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        var program = Path.Combine(AppContext.BaseDirectory, "LudoMivel.Desktop.dll");
        for (var round = 1; round <= 3; round++)
        {
            using var running = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder.FullName])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            var told = Lines(running).FirstOrDefault(line => line.Contains(Mark));
            running.Kill();
            running.WaitForExit();
            Console.WriteLine($"first picture, round {round}: {told?.Split(Mark)[1] ?? "no window could be opened"}");
            if (told is null) break;
        }
        folder.Delete(recursive: true);
    }

    static IEnumerable<string> Lines(Process running)
    {
        while (running.StandardOutput.ReadLine() is { } line) yield return line;
    }
}
