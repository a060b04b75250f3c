using System.Diagnostics;

namespace LudoMivel.Bench;

/// <summary>One measurement that can be asked for by its name.</summary>
sealed record Case(string Name, Action Run)
{
    /// <summary>After a case's name: this is its fresh process.</summary>
    public const string Here = "here";

    static readonly int[] Sizes = [1_000, 5_000, 15_000];

    /// <summary>A case measured in trees of three sizes, which shows how its cost grows.</summary>
    public static Case InTrees(string name, string what, Func<Stage, BigTree, Cost> measure) => new(name, () =>
    {
        Console.WriteLine($"{name}: {what}");
        foreach (var size in Sizes)
        {
            using var stage = new Stage();
            Console.WriteLine($"  {size,6} objects: {measure(stage, new BigTree(size))}");
        }
    });

    /// <summary>For what other cases would spoil, by the code they compile and the memory they take.</summary>
    public static Case Alone(string name) => new(name, () =>
    {
        using var fresh = Process.Start("dotnet", [typeof(Case).Assembly.Location, name, Here]);
        fresh.WaitForExit();
    });
}
