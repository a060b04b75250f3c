using System.Diagnostics;

namespace LudoMivel.Game.Legacy;

/// <summary>Log lines whose calls a release build leaves out.</summary>
public static class LudoMivelAAAProductionLog
{
    [Conditional("DEBUG")]
    public static void Navigation(string message) => Log.Info(message);

    [Conditional("DEBUG")]
    public static void BackendTrace(string message) => Log.Info(message);
}
