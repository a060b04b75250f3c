namespace LudoMivel.Engine;

/// <summary>The lists that sweeps borrow.</summary>
internal static class SpareLists
{
    // Computer players make their matches on threads of their own.
    [ThreadStatic] static Stack<List<Entity>>? spare;

    public static List<Entity> Borrow() => spare is { Count: > 0 } ? spare.Pop() : [];

    public static void Return(List<Entity> list)
    {
        list.Clear();
        (spare ??= new()).Push(list);
    }
}
