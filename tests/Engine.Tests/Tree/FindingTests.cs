/*
 * Checks the look-ups by name and by component type on small node trees that each test builds for
 * itself. A TestApp lives as long as the test object, and xUnit makes a new one for every case, so
 * no nodes are shared.
 */
namespace LudoMivel.Engine.Tests;

public sealed class FindingTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Names_are_found_by_each_look_up_through_renames_and_moves()
    {
        var top = new Node("Top");
        var left = new Node("Left", top);
        var late = new Node("Leaf", top);
        // Made last but hung under Left, which comes before late, so a search in depth meets it
        // first; being inactive, it is passed over by Find.Active.
        var early = new Node("Leaf", left) { Active = false };

        Assert.Same(early, top.FindBelow("Leaf"));
        Assert.Same(late, top.Child("Leaf"));
        Assert.Same(early, top.Find("Left/Leaf"));
        Assert.Same(late, Find.Active("Leaf"));
        Assert.Same(late, top.FindBelowSkipping("Leaf", "eft"));

        early.Name = "Renamed";
        Assert.Same(late, top.FindBelow("Leaf"));
        Assert.Same(early, Find.Any("Renamed"));
        late.SetParent(left);
        late.MoveFirst();
        Assert.Same(late, left.Child(0));
        Assert.Null(Find.Any("Nothing"));
        left.DestroyNow();
        Assert.Null(Find.Any("Leaf"));
        // The variable still holds an object, but a destroyed node compares equal to null; OrNull
        // makes that a real null for the ?. to stop at.
        Assert.True(late == null);
        Assert.Null(late.OrNull()?.Name);
    }

    [Fact]
    public void Templates_are_never_found()
    {
        var template = Node.Template("Row");
        new Node("Inside", template).Add<Noted>();
        Assert.Null(Find.Any("Inside"));
        Assert.Null(Find.First<Noted>(inactive: true));
        Assert.NotNull(template.FindBelow("Inside"));
    }

    [Fact]
    public void Components_are_found_by_type_base_type_and_activity()
    {
        var a = new Node("A") { Active = false };
        var early = a.Add<EarlyNoted>();
        Assert.Null(Find.First<Noted>());
        Assert.Same(early, Find.First<Noted>(inactive: true));
        var b = new Node("B", new Node("C"));
        var plain = b.Parent!.Add<Noted>();
        // C is B's parent here, so the look-up climbs one step.
        Assert.Same(plain, b.GetAbove<Noted>());
        Assert.Same(plain, Find.First<Noted>());
    }
}
