using System.Diagnostics;
using LudoMivel.Engine;

namespace LudoMivel.Bench;

/// <summary>Opening a large scene, looking names up in it, and measuring texts.</summary>
static class SceneBench
{
    const int Objects = 5000, Texts = 1000;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("ludomivel-bench");
        for (var round = 1; round <= 3; round++)
        {
            App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = folder.FullName });
            Node? root = null;
            Measure($"opening a scene of {Objects} objects, round {round}", () =>
            {
                root = App.Scenes.Show("Bench", Build).Roots[0];
                App.Frame.Step();
            });
            Measure($"finding {Objects} names in it", () =>
            {
                for (var i = 0; i < Objects; i++) root!.FindBelow($"Row {i}");
            });
        }
        var style = new TextStyle { Size = 32 };
        foreach (var time in (string[])["first", "repeated"])
            Measure($"measuring {Texts} texts, {time}", () =>
            {
                for (var i = 0; i < Texts; i++)
                    TextLayout.PreferredHeight($"Player {i} won {i * 50} in the last match", style, 300);
            });
        folder.Delete(recursive: true);
    }

    static void Measure(string name, Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        Console.WriteLine($"{name}: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0.00} ms");
    }

    static void Build(Scene scene)
    {
        var root = new Node("Screen");
        root.Add<Canvas>();
        for (var i = 0; i < Objects; i++)
        {
            var parent = i % 10 == 0 ? root : root.Child(root.ChildCount - 1);
            new Node($"Row {i}", parent).Add<Picture>();
        }
    }
}
