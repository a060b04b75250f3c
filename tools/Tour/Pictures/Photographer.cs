namespace LudoMivel.Tour;

/// <summary>Takes every shot of some screens, and says what went wrong on the way.</summary>
static class Photographer
{
    /// <returns>How many pictures show a fault.</returns>
    public static int Take(IReadOnlyList<LiveScreen> screens, string folder)
    {
        var faults = 0;
        foreach (var shot in Shot.All)
        {
            Console.WriteLine($"{screens.Count} screens in {shot}");
            using var visitor = shot.NewVisitor();
            foreach (var screen in screens)
            {
                if (visitor.Inspect(screen) is { } fault)
                {
                    Console.Error.WriteLine(fault);
                    faults++;
                }
                Snapshot.Save(shot.FileOf(screen, folder), shot.Width);
            }
        }
        return faults;
    }
}
