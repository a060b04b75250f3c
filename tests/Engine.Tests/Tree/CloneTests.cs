/*
 * Checks what a clone takes along from a node and its components. The constructor builds a row
 * with an icon, a switched-off label and a RowView whose members cover the kinds of values a
 * component may hold. Each test clones the row and compares. The rules they pin down are that
 * references within the branch move to the copy, outside ones stay, settings are copied, run-time
 * state starts afresh, and a component wakes after its members are set.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public sealed class CloneTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node outside = new("Outside");
    readonly Node row = new("Row");
    readonly Node icon, label;
    readonly RowView view;

    public CloneTests()
    {
        icon = new Node("Icon", row);
        label = new Node("Label", row) { Active = false };
        view = row.Add<RowView>();
        (view.Icon, view.IconBox, view.Outside) = (icon, icon.Box, outside);
        (view.Parts, view.More, view.Self) = ([icon, outside, label], [row], view);
        view.Spots = [new Spot(icon, 3), new Spot(null, 4)];
        (view.Limit, view.Value, view.Prices) = (50, 40, [1, 2]);
        view.Tapped = new Handlers { Target = view, AddedLater = 3 };
        view.Seen = new Dictionary<string, int> { ["a"] = 1 };
        view.Heard = () => { };
        view.Rounds = 7;
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void References_inside_point_to_the_copy_and_others_stay()
    {
        var copy = row.Clone(outside).Get<RowView>()!;
        var (node, newIcon, newLabel) = (copy.Node, copy.Node.Child(0), copy.Node.Child(1));
        Assert.Equal(("Row", "Icon", "Label"), (node.Name, newIcon.Name, newLabel.Name));
        Assert.Same(outside, node.Parent);
        Assert.Same(newIcon, copy.Icon);
        Assert.Same(newIcon.Box, copy.IconBox);
        Assert.Same(outside, copy.Outside);
        // Within one array the two inner nodes are swapped for their copies, while the outside one
        // between them stays.
        Assert.Equal([newIcon, outside, newLabel], copy.Parts);
        Assert.Equal([node], copy.More);
        Assert.Same(copy, copy.Self);
        // A Spot compares by its values, so this shows that references inside records are moved
        // too, with the other values kept.
        Assert.Equal([new Spot(newIcon, 3), new Spot(null, 4)], copy.Spots);
        // The original's records must not have been altered on the way.
        Assert.Equal(new Spot(icon, 3), view.Spots[0]);
    }

    [Fact]
    public void Settings_are_copied_and_run_time_state_is_not()
    {
        row.Box.At(new Vector2(0, 1), new Vector2(5, -6), new Vector2(70, 80));
        row.Box.Turn = 30;
        var copy = row.Clone().Get<RowView>()!;
        Assert.Equal(row.Box.Place, copy.Box.Place);
        Assert.Equal((50, 40), (copy.Limit, copy.Value));
        // Writing into the copy's array must leave the original's alone, so the array itself is
        // copied, not shared.
        copy.Prices![0] = 9;
        Assert.Equal(1, view.Prices![0]);
        Assert.Equal((copy, 0), (copy.Tapped!.Target, copy.Tapped.AddedLater));
        // A dictionary and a delegate are not carried over, and neither is the member marked
        // NotCloned, so all three have their initial values.
        Assert.Null(copy.Seen);
        Assert.Null(copy.Heard);
        Assert.Equal(0, copy.Rounds);
    }

    [Fact]
    public void Wakes_in_the_call_with_its_fields_set_unless_it_is_switched_off()
    {
        // The clone is made first, as arguments run from left to right. Without a parent it
        // becomes the last of the kept roots.
        Assert.Same(row.Clone().Child(0), App.Scenes.Kept.Roots[^1].Get<RowView>()!.IconAtWake);
        // A copy of a switched-off node is off too, so its waking waits until Active is set.
        row.Active = false;
        var copy = row.Clone(outside);
        Assert.Null(copy.Get<RowView>()!.IconAtWake);
        copy.Active = true;
        Assert.Same(copy.Child(0), copy.Get<RowView>()!.IconAtWake);
        // The label was off by its own switch, which the copy keeps when its parent goes on.
        Assert.False(copy.Child(1).IsActive);
        Assert.Contains(copy, Find.All<RowView>().Select(v => v.Node));
    }

    [Fact]
    public void A_template_is_never_found_and_its_copy_is()
    {
        var template = Node.Template("Card");
        template.Add<RowView>();
        Assert.Null(Find.Any("Card"));
        var copy = template.Clone(outside);
        Assert.Same(copy, Find.Active("Card"));
        Assert.True(copy.Get<RowView>()!.IsActiveAndEnabled);
    }

    [Fact]
    public void Every_component_of_the_engine_can_be_cloned_before_it_has_woken()
    {
        // Takes in each concrete component of the engine's assembly that has a public constructor
        // without parameters, so a new one is tested without being listed here.
        var types = typeof(Component).Assembly.GetTypes()
            .Where(t => t.IsSubclassOf(typeof(Component)) && !t.IsAbstract && t.GetConstructor([]) is not null)
            .ToList();
        Assert.NotEmpty(types);
        foreach (var type in types)
        {
            // The node is off, so the component has not woken and may lack what it sets up on
            // waking; cloning must cope with that.
            var node = new Node(type.Name) { Active = false };
            node.Add(type);
            Assert.NotNull(node.Clone().Get(type));
        }
        Assert.False(app.Log.Has(LogLevel.Error, ""));
    }

    sealed record Spot(Node? Place, int Size);

    sealed class Handlers : ICloned
    {
        public Component? Target { get; init; }

        public int AddedLater { get; init; }

        /// <summary>
        /// A class that clones itself decides what goes along: Target is looked up in the map,
        /// which gives its counterpart in the copy, and AddedLater is left out and falls back to 0.
        /// </summary>
        public object CloneFor(CloneMap map) => new Handlers { Target = map.Of(Target) };
    }

    sealed class RowView : Component
    {
        public Node? Icon, Outside;
        public Box? IconBox;
        public Node[]? Parts;
        public List<Node>? More;
        public int[]? Prices;
        public Dictionary<string, int>? Seen;
        public Action? Heard;

        public RowView? Self { get; set; }

        public Spot[] Spots { get; set; } = [];

        public Handlers? Tapped { get; set; }

        public int Limit { get; set; } = 10;

        /// <summary>
        /// A value above Limit is cut down to it. Limit starts at 10, so 40 set before Limit became
        /// 50 would end as 10; whoever writes both through the setters must write Limit first.
        /// </summary>
        public int Value { get; set => field = Math.Min(value, Limit); }

        [NotCloned] public int Rounds { get; set; }

        public Node? IconAtWake { get; private set; }

        /// <summary>
        /// Keeps what Icon was at the moment of waking, so a test can tell whether members were set
        /// before or after.
        /// </summary>
        protected override void OnWake() => IconAtWake = Icon;
    }
}
