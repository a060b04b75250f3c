using System.Diagnostics;

namespace LudoMivel.Bench;

/// <summary>From the start of the program to the first picture in its window, as the program itself tells it.</summary>
static class StartBench
{
    const string Mark = "First picture ", Port = "17499";
    const int LaterStarts = 7;

    /// <param name="program">A published program, in place of the one built with the bench.</param>
    public static void Run(string? program = null)
    {
        program ??= Path.Combine(AppContext.BaseDirectory, "LudoMivel.Desktop.dll");
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        if (Start(program, folder.FullName) is { } first)
        {
            var best = Enumerable.Range(0, LaterStarts).Min(_ => Start(program, folder.FullName));
            Console.WriteLine($"start: first picture after {first} ms the first time, then {best} ms");
        }
        else Console.WriteLine("start: no window could be opened");
        folder.Delete(recursive: true);
    }

    static int? Start(string program, string folder)
    {
        using var running = Process.Start(new ProcessStartInfo("dotnet", [program, "--data", folder, "--port", Port])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            // Keeps the operator's books apart from the user's own.
            Environment = { ["XDG_DATA_HOME"] = folder },
        })!;
        var told = Lines(running).FirstOrDefault(line => line.Contains(Mark));
        running.Kill();
        running.WaitForExit();
        return told is null ? null : int.Parse(told.Split(Mark)[1].Split(' ')[0]);
    }

    static IEnumerable<string> Lines(Process running)
    {
        while (running.StandardOutput.ReadLine() is { } line) yield return line;
    }
}
