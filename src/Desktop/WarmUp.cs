using System.Reflection;
using System.Runtime.CompilerServices;
using LudoMivel.Engine;
using LudoMivel.Game;

namespace LudoMivel.Desktop;

/// <summary>Compiles the live app on another core once it shows, so that no first tap waits for the compiler.</summary>
public static class WarmUp
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.Instance | BindingFlags.Static;

    public static Thread Begin()
    {
        var thread = new Thread(Compile) { Name = nameof(WarmUp), IsBackground = true, Priority = ThreadPriority.Lowest };
        thread.Start();
        return thread;
    }

    static void Compile()
    {
        foreach (var type in typeof(App).Assembly.GetTypes().Concat(typeof(SceneList).Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters || type.Namespace?.EndsWith("Legacy") == true) continue;
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (method is { IsAbstract: false, ContainsGenericParameters: false } && method.GetMethodBody() is not null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}
