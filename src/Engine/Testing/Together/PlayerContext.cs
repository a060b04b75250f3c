using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.Loader;

namespace LudoMivel.Engine;

/// <summary>
/// Loads the app a second time beside itself: whatever is built on the engine comes with statics of its own, everything
/// else is shared.
/// </summary>
sealed class PlayerContext() : AssemblyLoadContext("Player")
{
    static readonly string Engine = typeof(PlayerContext).Assembly.GetName().Name!;

    // Compiling a whole app takes seconds, so one test's players hand theirs on to the next's.
    static readonly ConcurrentStack<PlayerContext> Idle = [];

    public static PlayerContext Take() => Idle.TryPop(out var idle) ? idle : new();

    public void GiveBack() => Idle.Push(this);

    public bool Owns(Assembly assembly) => assembly.GetName().Name == Engine
        || assembly.GetReferencedAssemblies().Any(used => used.Name == Engine);

    /// <summary>This context's own version of an assembly that the test knows.</summary>
    public Assembly Own(Assembly assembly) => LoadFromAssemblyName(assembly.GetName());

    public MethodInfo Own(MethodInfo method) =>
        (MethodInfo)Own(method.Module.Assembly).ManifestModule.ResolveMethod(method.MetadataToken)!;

    public T Own<T>(T call) where T : Delegate => Own(call.Method).CreateDelegate<T>();

    public Type Own(Type type) => Own(type.Assembly).ManifestModule.ResolveType(type.MetadataToken);

    protected override Assembly? Load(AssemblyName assemblyName)
    {
        var known = Default.LoadFromAssemblyName(assemblyName);
        return Owns(known) ? LoadFromAssemblyPath(known.Location) : null;
    }
}
