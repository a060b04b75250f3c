/*
 * Checks the order in which a frame calls components, routines and drawing events. Noted
 * components write each callback into one static list; a test steps the app and compares the whole
 * list as text, so a missing, extra or misplaced call fails. Noted.Take also empties the list,
 * which is why it is called before the part under test.
 */
namespace LudoMivel.Engine.Tests;

public sealed class FrameOrderTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// The list is static and outlives a test, so leftovers from an earlier one must go first.
    /// </summary>
    public FrameOrderTests() => Noted.Take();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_scene_wakes_and_is_enabled_before_anything_starts()
    {
        TestApp.Show(_ =>
        {
            new Node("A").Add<Noted>(c => c.Tag = "a");
            new Node("B").Add<EarlyNoted>(c => c.Tag = "b");
        });
        // All wake before any is enabled, and starting waits for the first step. b comes first
        // though it was added second, because EarlyNoted has the lower order.
        Assert.Equal("b wake, a wake, b enable, a enable", Noted.Take());
        app.Step();
        Assert.Equal("b start, a start, b update, a update, b late, a late", Noted.Take());
    }

    [Fact]
    public void A_frame_runs_updates_routines_late_updates_and_the_last_words_before_drawing()
    {
        var node = new Node("A");
        var noted = node.Add<Noted>(c => c.Tag = "a");
        App.Frame.BeforeDraw += () => Noted.Notes.Add("before");
        App.Frame.LastBeforeDraw += () => Noted.Notes.Add("last");
        // Run itself goes to the first yield and the first step to the second, so "routine" is
        // noted in the second step, the one compared below.
        noted.Run(Steps());
        app.Step();
        Noted.Take();
        node.Destroy();
        // Destroy waits for the end of the frame: the component still gets its whole frame, and
        // the node equals null only afterwards.
        Assert.False(node == null);
        app.Step();
        Assert.Equal("a update, routine, a late, before, last, end of frame, a disable, a destroy", Noted.Take());
        Assert.True(node == null);

        static System.Collections.IEnumerator Steps()
        {
            yield return null;
            yield return null;
            Noted.Notes.Add("routine");
            yield return Wait.EndOfFrame;
            Noted.Notes.Add("end of frame");
        }
    }

    [Fact]
    public void A_component_switched_off_before_it_woke_still_wakes()
    {
        var node = new Node("A") { Active = false };
        var noted = node.Add<Noted>(c => c.Enabled = false);
        node.Active = true;
        app.Step();
        Assert.Equal(" wake", Noted.Take());
        noted.Enabled = true;
        app.Step();
        Assert.Equal(" enable,  start,  update,  late", Noted.Take());
    }

    [Fact]
    public void A_component_added_in_the_middle_of_a_frame_starts_before_it_is_updated_late()
    {
        new Node("A").Add<Camera>().Run(AddLater());
        app.Step();
        // Routines resume after the updates, so the new component has missed this frame's update
        // but still starts ahead of its late update. The notes begin with a space because Tag is
        // empty.
        Assert.Equal(" wake,  enable,  start,  late", Noted.Take());

        static System.Collections.IEnumerator AddLater()
        {
            yield return null;
            new Node("B").Add<Noted>();
        }
    }

    [Fact]
    public void An_error_in_one_callback_is_logged_with_the_path_and_stops_nothing()
    {
        var top = new Node("Top");
        new Node("Bad", top).Add<Failing>();
        new Node("Good", top).Add<Noted>(c => c.Tag = "good");
        Noted.Take();
        app.Step();
        Assert.Equal("good start, good update, good late", Noted.Take());
        Assert.True(app.Log.Has(LogLevel.Error, "Top/Bad"));
    }

    sealed class Failing : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("on purpose");
    }
}
