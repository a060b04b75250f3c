namespace LudoMivel.Game;

/// <summary>A row of a theme: which objects below one it means, and what it sets on those that it finds.</summary>
sealed record ThemeRule(Func<Node, IEnumerable<Node?>> Pick)
{
    public static readonly ThemeRule Itself = new(node => [node]);

    public Color? Fill { get; init; }
    public Color? Border { get; init; }

    /// <summary>The colour of the object's own text.</summary>
    public Color? Ink { get; init; }

    /// <summary>The colour of the first text on it or below it.</summary>
    public Color? Caption { get; init; }

    public float? Size { get; init; }
    public float? Spacing { get; init; }
    public bool? Active { get; init; }

    /// <summary>For what depends on how the object looks now.</summary>
    public Action<Node>? Then { get; init; }

    /// <summary>Applied to each object in turn, after the settings above.</summary>
    public ThemeRule[] Below { get; init; } = [];

    /// <summary>The first of these paths of direct children that is there.</summary>
    public static ThemeRule At(params string[] paths) =>
        new(node => paths.Select(path => node.MaybeAt(path)).OfType<Node>().Take(1));

    /// <summary>The first of these names that is there, at any depth.</summary>
    public static ThemeRule Deep(params string[] names) =>
        new(node => names.Select(node.MaybeBelow).OfType<Node>().Take(1));

    public static ThemeRule Each(params string[] names) => new(node => names.Select(node.MaybeBelow));

    public static ThemeRule All(Func<Node, bool> matches) => new(node =>
    {
        List<Node> found = [];
        foreach (var below in node.SelfAndBelow())
            if (matches(below)) found.Add(below);
        return found;
    });

    public static ThemeRule Ending(string end) => All(node => node.Name.EndsWith(end, StringComparison.Ordinal));

    /// <summary>Its first object, or else the other's first.</summary>
    public ThemeRule Or(ThemeRule other) =>
        this with { Pick = node => Pick(node).Concat(other.Pick(node)).OfType<Node>().Take(1) };

    public ThemeRule If(Func<Node, bool> holds) => this with { Pick = node => Pick(node).OfType<Node>().Where(holds) };

    public ThemeRule Holding(params ThemeRule[] rules) => this with { Below = rules };

    public void Apply(Node? root)
    {
        if (root == null) return;
        foreach (var node in Pick(root).OfType<Node>())
        {
            if (Fill is { } fill) node.Get<Picture>()?.Color = fill;
            if (Border is { } border) node.Get<Outline>()?.Color = border;
            if (Ink is { } ink) node.Get<Label>()?.Color = ink;
            if (Caption is { } caption) node.GetBelow<Label>(inactive: true)?.Color = caption;
            if (Size is { } size) node.Get<Label>()?.Size = size;
            if (Spacing is { } spacing) node.Get<Label>()?.CharacterSpacing = spacing;
            if (Active is { } active) node.Active = active;
            Then?.Invoke(node);
            foreach (var rule in Below) rule.Apply(node);
        }
    }
}
