using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace LudoMivel.Engine;

/// <summary>An <see cref="AppCopy"/> on loan to one player, with its version of what the test knows.</summary>
sealed class PlayerContext(AssemblyLoadContext copy)
{
    // Compiling a whole app takes seconds, so one test's players hand theirs on to the next's.
    static readonly ConcurrentStack<AssemblyLoadContext> Idle = OnePerProcess();

    readonly Dictionary<Assembly, Module> modules = [];

    public static PlayerContext Take() => new(Idle.TryPop(out var idle) ? idle : new AppCopy("Player"));

    public void GiveBack() => Idle.Push(copy);

    public MethodInfo Own(MethodInfo method) =>
        (MethodInfo)Own(method.Module.Assembly).ResolveMethod(method.MetadataToken)!;

    public T Own<T>(T call) where T : Delegate => Own(call.Method).CreateDelegate<T>();

    public Type Own(Type type) => Own(type.Assembly).ResolveType(type.MetadataToken);

    Module Own(Assembly assembly) => modules.TryGetValue(assembly, out var module)
        ? module
        : modules[assembly] = copy.LoadFromAssemblyName(assembly.GetName()).ManifestModule;

    /// <summary>Tests themselves run in copies of the app, so a plain static would be one of many.</summary>
    static ConcurrentStack<AssemblyLoadContext> OnePerProcess()
    {
        const string key = "LudoMivel.IdlePlayers";
        lock (AppDomain.CurrentDomain)
        {
            if (AppContext.GetData(key) is null) AppContext.SetData(key, new ConcurrentStack<AssemblyLoadContext>());
            return (ConcurrentStack<AssemblyLoadContext>)AppContext.GetData(key)!;
        }
    }
}
