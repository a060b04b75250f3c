using System.Reflection;
using System.Runtime.Loader;

namespace LudoMivel.Engine;

/// <summary>
/// Loads the app a second time beside itself: whatever is built on the engine comes with statics of its own, everything
/// else is shared.
/// </summary>
public sealed class AppCopy(string name) : AssemblyLoadContext(name)
{
    static readonly string Engine = typeof(AppCopy).Assembly.GetName().Name!;
    static readonly string Ours = Engine[..(Engine.IndexOf('.') + 1)];

    protected override Assembly? Load(AssemblyName assemblyName) => IsBuiltOnEngine(assemblyName)
        ? LoadFromAssemblyPath(Default.LoadFromAssemblyName(assemblyName).Location)
        : null;

    static bool IsBuiltOnEngine(AssemblyName assembly) => assembly.Name == Engine
        || assembly.Name!.StartsWith(Ours, StringComparison.Ordinal)
        && Default.LoadFromAssemblyName(assembly).GetReferencedAssemblies().Any(IsBuiltOnEngine);
}
