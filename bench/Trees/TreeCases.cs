using LudoMivel.Engine;

namespace LudoMivel.Bench;

/// <summary>Looking up and starting in a large tree; nothing is drawn.</summary>
static class TreeCases
{
    sealed class Starter : Component
    {
        protected override void OnStart() { }
    }

    sealed class Rarity : Component;

    static readonly string[] Names =
    [
        "Row", "Icon", "Title", "Amount", "Badge", "Background", "Panel 7", "Panel 39", "Missing",
    ];

    public static readonly Case[] All =
    [
        Case.InTrees("look-ups", "40 components with 21 look-ups each, a frame", (_, tree) => LookUps(tree, false)),
        Case.InTrees("look-ups-changing", "the same while rows come and go", (_, tree) => LookUps(tree, true)),
        Case.InTrees("sweeps", "40 components go through all texts, inactive ones too", (_, _) => Cost.Of(Sweeps)),
        Case.InTrees("first-frame", "one OnStart for each object", (_, tree) => FirstFrame(tree)),
        Case.InTrees("switching", "the whole tree is switched off and on", (_, tree) => Switching(tree)),
    ];

    static Cost LookUps(BigTree tree, bool changes)
    {
        tree.Panels[^1].Add<Rarity>();
        var list = tree.Panels[0];
        return Cost.Of(() =>
        {
            if (changes)
            {
                list.Child(0).DestroyNow();
                BigTree.Row(list, default, new(130, 26), 0);
            }
            foreach (var panel in tree.Panels) LookUp(tree.Root, panel);
        });
    }

    static void LookUp(Node root, Node panel)
    {
        foreach (var name in Names)
        {
            root.FindBelow(name);
            panel.FindBelow(name);
        }
        root.GetBelow<Rarity>(inactive: true);
        panel.GetBelow<Label>();
        foreach (var _ in Find.ByClassName(static name => name == nameof(Rarity), inactive: true)) { }
    }

    static void Sweeps()
    {
        for (var i = 0; i < BigTree.PanelCount; i++)
            foreach (var _ in Find.Each<Label>(inactive: true)) { }
    }

    static Cost FirstFrame(BigTree tree)
    {
        foreach (var panel in tree.Panels) panel.Active = true;
        App.Frame.Step();
        return Enumerable.Range(0, 15).Select(_ =>
        {
            foreach (var node in tree.Root.SelfAndBelow()) node.Add<Starter>();
            return Cost.Once(App.Frame.Step);
        }).MinBy(cost => cost.Milliseconds);
    }

    static Cost Switching(BigTree tree)
    {
        foreach (var node in tree.Root.SelfAndBelow()) node.Add<Crowd>().Enabled = node.ChildCount == 0;
        return Cost.Of(turns: 5, turn: () =>
        {
            tree.Root.Active = false;
            tree.Root.Active = true;
            App.Frame.Step();
        });
    }
}
