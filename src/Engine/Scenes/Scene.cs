namespace LudoMivel.Engine;

/// <summary>One load of a scene; each load has a new one.</summary>
public sealed class Scene(string name, int number)
{
    internal readonly List<Node> RootList = [];
    internal readonly TreeIndex Index = new();
    HashSet<string>? missed;

    public string Name { get; } = name;

    /// <summary>The place in the list of scenes, -1 for the one of objects that outlive scenes.</summary>
    public int Number { get; } = number;

    public bool IsValid { get; internal set; } = true;

    public bool IsLoaded { get; internal set; }

    /// <summary>Its builder failed, so it lacks objects.</summary>
    internal bool IsBroken { get; set; }

    /// <summary>In game time.</summary>
    public double LoadedAt { get; internal set; }

    internal bool IsAwake { get; set; }

    public NodeList Roots => new(RootList);

    /// <summary>Names that were looked up here and never found, when <see cref="Scenes.RecordMisses"/> is on.</summary>
    public IReadOnlyCollection<string> MissedNames =>
        missed is null ? [] : [.. missed.Where(n => Index.Named(n) is not { Count: > 0 })];

    /// <summary>References that the scene's builder forgot, or whose object is gone; slow, meant for tests.</summary>
    public IReadOnlyList<EmptyReference> EmptyReferences => EmptyReference.In(this);

    internal void Missed(string wanted)
    {
        if (Scenes.RecordMisses) (missed ??= []).Add(wanted);
    }

    public override string ToString() => Name;
}
