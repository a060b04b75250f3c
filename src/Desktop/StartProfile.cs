using System.Runtime;

namespace LudoMivel.Desktop;

/// <summary>
/// Notes which methods the way to the first picture needs. At the next start other cores compile them ahead of it.
/// </summary>
static class StartProfile
{
    public static void Begin(string dataFolder)
    {
        ProfileOptimization.SetProfileRoot(dataFolder);
        ProfileOptimization.StartProfile("start.profile");
    }

    /// <summary>Writes it now; a program that is killed later would leave none.</summary>
    public static void End() => ProfileOptimization.StartProfile(null);
}
