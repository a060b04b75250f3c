/*
 * Changes a tree at random and compares each kind of look-up with a slow walk that remembers
 * nothing. The nodes list holds the living nodes; Grow fills it, Change alters one of them, and
 * CheckBelow and CheckScenes then compare the answers. All choices come from one seeded Random, so
 * a failing seed can be run again, but an added or reordered draw changes the whole story. Two
 * further tests cover sweeps during changes and look-ups without allocation.
 */
namespace LudoMivel.Engine.Tests;

/// <summary>Look-ups use an index and remembered answers; a plain walk says what they must find.</summary>
public sealed class ChangingTreeTests : IDisposable
{
    interface IMarked;

    class Common : Component;

    sealed class Rare : Common, IMarked;

    sealed class Middling : Component;

    /// <summary>
    /// Repeats are weights: half of these draws are "Row". "Old_Skip" is there for the look-up that
    /// leaves out branches by the end of their name.
    /// </summary>
    static readonly string[] Names = ["Row", "Row", "Row", "Row", "Text", "Text", "Icon", "Old_Skip"];
    readonly TestApp app = new();
    readonly List<Node> nodes = [];
    Random random = new(0);

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_look_up_finds_what_a_plain_walk_finds(int seed)
    {
        random = new Random(seed);
        var scene = App.Scenes.Show("Test", _ => nodes.Add(new Node("Top")));
        for (var step = 0; step < 1500; step++)
        {
            while (nodes.Count < 250) Grow();
            // Index 0, the top node, is left out of the draw, so it is not destroyed and there is
            // always something to grow from.
            Change(nodes[random.Next(1, nodes.Count)], scene);
            // A destroyed branch must leave the list before anything in it is asked or changed.
            nodes.RemoveAll(node => node.IsDestroyed);
            // The oldest objects are asked again and again, so that they answer from memory.
            foreach (var top in nodes.Take(5).Append(Any())) CheckBelow(top);
            if (step % 10 == 0) CheckScenes(scene);
        }
    }

    [Fact]
    public void A_sweep_may_change_the_tree_and_hold_another_sweep()
    {
        var top = new Node("Top");
        var parts = Enumerable.Range(0, 3).Select(_ => new Node("Part", top).Add<Common>()).ToList();
        var met = new List<Common>();
        // The first round destroys the second part and adds a new one, through a sweep inside this
        // one. The outer sweep must skip the destroyed part, must not meet the new ones, and must
        // still reach the third.
        foreach (var part in Find.Each<Common>())
        {
            met.Add(part);
            parts[1].Node.DestroyNow();
            foreach (var node in Find.Named("Top")) new Node("New", node).Add<Common>();
        }
        Assert.Equal([parts[0], parts[2]], met);
    }

    [Fact]
    public void Look_ups_and_sweeps_allocate_nothing()
    {
        nodes.Add(new Node("Top"));
        while (nodes.Count < 500) Grow();
        // The first round may build the index and the remembered answers; the same questions again
        // must cost nothing.
        LookEverywhere(nodes[0]);
        var before = GC.GetAllocatedBytesForCurrentThread();
        LookEverywhere(nodes[0]);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    static void LookEverywhere(Node top)
    {
        top.FindBelow("Icon");
        top.GetBelow<Middling>();
        foreach (var _ in Find.Each<Common>(inactive: true)) { }
        foreach (var _ in Find.Each<IMarked>()) { }
        // A lambda that captured something would allocate by itself and spoil the count, hence
        // static.
        foreach (var _ in Find.ByClassName(static name => name.EndsWith("ing", StringComparison.Ordinal))) { }
        foreach (var _ in top.EachBelow<Rare>()) { }
        foreach (var node in top.SelfAndBelow())
            foreach (var _ in node.All<Component>()) { }
    }

    Node Any() => nodes[random.Next(nodes.Count)];

    /// <summary>
    /// "Seldom" comes up once in twelve draws, so look-ups often have to answer that there is none,
    /// and later that there is one.
    /// </summary>
    string AnyName() => random.Next(12) == 0 ? "Seldom" : Names[random.Next(Names.Length)];

    void Grow()
    {
        var node = new Node(AnyName(), Any());
        nodes.Add(node);
        AddSomething(node);
    }

    void AddSomething(Node node)
    {
        // Out of 50, one roll gives a Rare, four a Middling, fifteen a Common, and the other
        // thirty nothing.
        var roll = random.Next(50);
        if (roll == 0) node.Add<Rare>();
        else if (roll < 5) node.Add<Middling>();
        else if (roll < 20) node.Add<Common>();
    }

    void Change(Node node, Scene scene)
    {
        // A case whose guard fails falls through to the default, which reorders siblings, so each
        // step still tries a change.
        switch (random.Next(12))
        {
            case 0: node.Name = AnyName(); break;
            // A node that is off is always switched on, and one that is on goes off once in three
            // times, so the tree does not go dark.
            case 1: node.Active = !node.Active || random.Next(3) > 0; break;
            case 2: node.DestroyNow(); break;
            case 3: node.Get<Component>()?.DestroyNow(); break;
            case 4: AddSomething(node); break;
            // Only branches under 20 nodes are cloned, to bound the growth. The copies below the
            // clone join the list too, or later steps could not pick them.
            case 5 when Walk(node).Count() < 20: nodes.AddRange(Walk(node.Clone(Any()))); break;
            // A parent from below the node is refused, as it would close the tree into a ring.
            case 6 or 7 when Any() is var parent && !parent.IsBelow(node): node.SetParent(parent); break;
            case 8 when random.Next(8) == 0: node.KeepAcrossLoads(); break;
            case 9: node.Root.MoveTo(scene); break;
            default: nodes[random.Next(1, Math.Min(30, nodes.Count))].SiblingIndex = random.Next(4); break;
        }
    }

    static void CheckBelow(Node top)
    {
        var all = Walk(top).ToList();
        foreach (var name in (string[])["Row", "Icon", "Seldom", "Nobody"])
        {
            // Both sides give null when there is no such name, as with "Nobody". With several, the
            // first in walking order must be found.
            Assert.Same(all.Find(node => node.Name == name), top.FindBelow(name));
            Assert.Same(Walk(top, "_Skip").FirstOrDefault(n => n.Name == name), top.FindBelowSkipping(name, "_Skip"));
        }
        foreach (var inactive in (bool[])[false, true])
        {
            var components = ComponentsOf(all, inactive);
            Check<Common>();
            Check<Middling>();
            Check<Rare>();
            Check<IMarked>();

            void Check<T>() where T : class
            {
                Assert.Same(components.OfType<T>().FirstOrDefault(), top.GetBelow<T>(inactive));
                Assert.True(components.OfType<T>().SequenceEqual(top.EachBelow<T>(inactive)));
            }
        }
    }

    static void CheckScenes(Scene scene)
    {
        var here = scene.Roots.SelectMany(root => Walk(root)).ToList();
        // Kept roots come before those of the shown scene, and some checks below compare this very
        // order.
        var all = App.Scenes.Kept.Roots.SelectMany(root => Walk(root)).Concat(here).ToList();
        Assert.Same(here.Find(node => node.Name == "Icon"), Find.In(scene, "Icon"));
        foreach (var inactive in (bool[])[false, true])
        {
            var seen = all.FindAll(node => inactive || node.IsActive);
            var components = ComponentsOf(all, inactive);
            Assert.Equal(seen, Find.Nodes(inactive));
            // For names and for All the ids are sorted first, so only the set is compared. Nodes,
            // Each and ByClassName must also agree in order.
            Assert.Equal(Ids(seen.Where(node => node.Name == "Row")), Ids(Find.Named("Row", inactive)));
            Assert.Equal(Ids(components.OfType<Common>()), Ids(Find.All<Common>(inactive)));
            Assert.Equal(components, Find.Each<Component>(inactive));
            Assert.Equal(components.Where(c => c is not Rare), Find.ByClassName(name => name != "Rare", inactive));
        }
    }

    static IEnumerable<int> Ids(IEnumerable<Entity> entities) => entities.Select(entity => entity.Id).Order();

    static List<Component> ComponentsOf(List<Node> all, bool inactive) =>
        [.. all.Where(node => inactive || node.IsActive).SelectMany(node => node.Components)];

    /// <summary>
    /// Gives a node before its children and those in their order, which is the order look-ups are
    /// held to. A skipped name drops the child's whole branch but never the top itself. No name
    /// used here ends in "never", so the default skips nothing.
    /// </summary>
    static IEnumerable<Node> Walk(Node top, string skipped = "never") => top.Children
        .Where(child => !child.Name.EndsWith(skipped, StringComparison.Ordinal))
        .SelectMany(child => Walk(child, skipped)).Prepend(top);
}
