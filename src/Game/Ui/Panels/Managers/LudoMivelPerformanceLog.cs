namespace LudoMivel.Game;

/// <summary>Marks the moments of the start and of navigation that are worth timing. It records nothing.</summary>
public static class LudoMivelPerformanceLog
{
    public static void Mark(string name) { }

    public static void Begin(string name) { }

    public static void Stamp(string name) { }

    public static void End(string name) { }

    public static void MarkSince(string name, string beginName) { }

    public static void DetailBegin(string name) { }

    public static void DetailEnd(string name) { }

    public static void Value(string name, string value) { }
}
