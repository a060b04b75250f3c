namespace LudoMivel.Game.Legacy;

/// <summary>Where home names the stages of its start. A shipped build measures nothing.</summary>
public static class LudoMivelStartupProfiler
{
    public static long Begin() => 0;

    public static void End(string phase, string owner, long start) { }

    public static void Mark(string phase, string owner = "") { }

    public static void MarkFirstHomeFrame() { }

    public static void MarkHomeInteractive() { }

    public static void ReportTop() { }
}
