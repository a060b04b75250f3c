/*
 * Checks how App.Scenes loads, delays, holds and unloads scenes, and in which order their
 * components hear of it. The constructor registers two scenes and brings up One, so every test
 * starts with it standing. Components of type Noted write their life cycle to a shared record that
 * Noted.Take reads and empties, while the notes list gathers the Loaded and Unloaded events. A
 * load does not act at once: tests step the app before they look.
 */
namespace LudoMivel.Engine.Tests;

public sealed class ScenesTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> notes = [];

    public ScenesTests()
    {
        App.Scenes.Register(
            new SceneEntry("One", _ => new Node("OneRoot").Add<Noted>(c => c.Tag = "one")),
            new SceneEntry("Two", _ => new Node("TwoRoot").Add<Noted>(c => c.Tag = "two")));
        // The handlers are attached before One is loaded, so "+One Single" is the first note in
        // every test.
        App.Scenes.Loaded += (scene, mode) => notes.Add($"+{scene} {mode}");
        App.Scenes.Unloaded += scene => notes.Add($"-{scene}");
        App.Scenes.Load("One");
        app.Step();
        // Throws away what One noted while it came up, so that a test reads only what it causes
        // itself.
        Noted.Take();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_single_load_destroys_the_old_scene_before_the_new_one_wakes_and_spares_what_is_kept()
    {
        var kept = new Node("Kept");
        kept.KeepAcrossLoads();
        App.Scenes.Load("Two");
        app.Step();
        // The frame runs in full for One, its first start included, and the scenes change after
        // its late update. Two therefore wakes in this frame but has not started yet.
        Assert.Equal("one start, one update, one late, one disable, one destroy, two wake, two enable", Noted.Take());
        Assert.Equal(["+One Single", "-One", "+Two Single"], notes);
        Assert.Same(kept, Find.Any("Kept"));
        Assert.Equal("Two", App.Scenes.Active!.Name);
    }

    [Fact]
    public void A_scene_that_a_tap_asks_for_is_there_for_this_frames_picture()
    {
        var page = TestApp.Show(_ => new Node("Page").Add<Canvas>());
        page.Add<HitTester>();
        page.Add<InputRouter>();
        var button = new Node("Open", page).Add<Picture>().Node.Add<Button>();
        button.Clicked.Add(() => App.Scenes.Load("Two"));
        Hand.Tap("Open");
        // Only what follows the last destroy is compared. No Step comes after the tap, so Two has
        // to get through its start, update and late update before Tap returns.
        Assert.Equal("two wake, two enable, two start, two update, two late", Noted.Take().Split("destroy, ")[^1]);
    }

    [Fact]
    public void A_slow_or_failing_load_leaves_the_old_scene_standing()
    {
        // A load that fails is refused straight away with null, so there is nothing to wait for
        // and One stays.
        App.Scenes.Failing.Add("Two");
        Assert.Null(App.Scenes.Load("Two"));
        App.Scenes.Failing.Clear();
        App.Scenes.Delays["Two"] = 1;
        App.Scenes.Load("Two");
        // 55 frames are about 0.92 seconds, short of the delay of one second; ten more make about
        // 1.08.
        app.Step(55);
        Assert.Equal("One", App.Scenes.Active!.Name);
        app.Step(10);
        Assert.Equal("Two", App.Scenes.Active!.Name);
    }

    [Fact]
    public void A_held_load_waits_at_nine_tenths_and_blocks_no_other()
    {
        var held = App.Scenes.LoadInBackground("Two")!;
        held.MayAppear = false;
        app.Step(5);
        Assert.Equal(0.9f, held.Progress);
        Assert.Null(Find.Any("TwoRoot"));
        // The same scene is loaded a second time while the first load is held, and has to arrive
        // beside One without becoming the active scene.
        App.Scenes.Load("Two", SceneMode.Additive);
        app.Step();
        Assert.Equal("One", App.Scenes.Active!.Name);
        Assert.NotNull(Find.Any("OneRoot"));
        Assert.NotNull(Find.Any("TwoRoot"));
        // The held load is cancelled before the other copy is unloaded, so the last check also
        // shows that the cancelled one never appears.
        held.Cancel();
        app.Step();
        App.Scenes.Unload(App.Scenes.Find("Two")!);
        app.Step();
        Assert.Null(Find.Any("TwoRoot"));
    }

    [Fact]
    public void An_unknown_scene_is_logged_and_nothing_happens()
    {
        Assert.Null(App.Scenes.Load("Nowhere"));
        app.Step();
        Assert.True(app.Log.Has(LogLevel.Error, "Nowhere"));
        Assert.NotNull(Find.Any("OneRoot"));
    }

    [Fact]
    public void References_that_a_scene_left_empty_are_listed()
    {
        var root = TestApp.Show(_ =>
        {
            var panel = new Node("Panel", new Node("Screen"));
            panel.Add<Wired>(w => (w.Title, w.Rows) = (panel, [panel, null!]));
        });
        // The list is sorted, so the test does not depend on the order in which members are looked
        // through. Title and Rows[0] are filled and therefore absent.
        Assert.Equal(["Screen/Panel: Wired.Frame", "Screen/Panel: Wired.Rows[1]", "Screen/Panel: Wired.Tabs"],
            root.Scene!.EmptyReferences.Select(e => e.ToString()).Order());
    }

    /// <summary>
    /// Has one member for each case the search must tell apart: filled, empty, an array with a gap,
    /// an empty list, a plain text and one that is excused.
    /// </summary>
    sealed class Wired : Component
    {
        public Node? Title;
        public Box? Frame;
        public Node[] Rows = [];
        /// <summary>
        /// Stays null and is not reported, since a string is no reference into the scene.
        /// </summary>
        public string? Caption;
        [MayBeEmpty] public Node? Badge;

        /// <summary>
        /// Shows that properties are searched too, and that a list without entries is reported
        /// under its bare name.
        /// </summary>
        public List<Picture> Tabs { get; set; } = [];
    }
}
