/*
 * Checks who is told when a Listeners list is raised, both for handlers added in code and for
 * operations of a component that the scene names. Handlers write a word into the shared list
 * heard, and the Hearer component is given that same list, so one comparison shows who was called
 * and in what order. Each test runs its own TestApp and disposes it at the end.
 */
namespace LudoMivel.Engine.Tests.Controls;

public class ListenersTests
{
    readonly List<string> heard = [];

    /// <summary>
    /// Each word is one change: + and - add and remove a handler, "scene" names an operation that
    /// says "s", "off" disables it, "0" removes all and "new" replaces the list. "+a +b +a -a"
    /// leaves only b, as removing takes out both entries of a. "+a scene 0" leaves s, as RemoveAll
    /// spares the scene's listeners. A handler that throws must not keep the later ones from being
    /// told.
    /// </summary>
    [Theory]
    [InlineData("+a +b", "a b")]
    [InlineData("+b +a", "b a")]
    [InlineData("+a -a +a", "a")]
    [InlineData("+a +a", "a a")]
    [InlineData("+a +b +a -a", "b")]
    [InlineData("-a +b", "b")]
    [InlineData("+a +b 0 +b", "b")]
    [InlineData("scene +a", "s a")]
    [InlineData("+a scene 0", "s")]
    [InlineData("scene +a off", "a")]
    [InlineData("scene +a new +b", "b")]
    [InlineData("+fail scene +a", "s a")]
    public void Every_change_leaves_the_right_ones(string changes, string wanted)
    {
        using var app = new TestApp();
        var button = new Node("Play").Add<Button>();
        var hearer = button.Node.Add<Hearer>();
        hearer.Heard = heard;
        foreach (var change in changes.Split(' '))
        {
            if (change == "scene") button.Clicked.AddInScene(hearer, nameof(Hearer.Hear));
            else if (change == "off") button.Clicked.InScene[0].Enabled = false;
            else if (change == "new") button.Clicked = new Listeners();
            else if (change == "0") button.Clicked.RemoveAll();
            else if (change[0] == '+') button.Clicked.Add(Handler(change[1..]));
            else button.Clicked.Remove(Handler(change[1..]));
        }
        button.Clicked.Raise();
        Assert.Equal(wanted, string.Join(' ', heard));
    }

    [Fact]
    public void Lists_may_change_while_they_are_told()
    {
        using var app = new TestApp();
        var listeners = new Listeners();
        listeners.Add(Once);
        listeners.Add(B);
        listeners.Raise();
        listeners.Raise();
        // The first raise tells B although Once has just emptied the list, and does not yet tell
        // A, which was added meanwhile. The second raise finds only A.
        Assert.Equal(["once", "b", "a"], heard);

        void Once()
        {
            heard.Add("once");
            listeners.RemoveAll();
            listeners.Add(A);
        }
    }

    [Fact]
    public void The_scene_can_name_operations_that_take_a_value()
    {
        using var app = new TestApp();
        var hearer = new Node("View").Add<Hearer>();
        hearer.Heard = heard;
        var changed = new Listeners<bool>();
        // The operation's parameter decides what it gets: Switch takes the raised value, Choose
        // the fixed 3 given here, and Hear nothing. A name that does not exist is logged and does
        // not stop the raise.
        changed.AddInScene(hearer, nameof(Hearer.Switch));
        changed.AddInScene(hearer, nameof(Hearer.Choose), 3);
        changed.AddInScene(hearer, nameof(Hearer.Hear));
        changed.AddInScene(hearer, "Missing");
        changed.Raise(true);
        Assert.Equal(["True", "3", "s"], heard);
        Assert.Contains(app.Log.Lines, line => line.Text.Contains("Missing"));
        hearer.DestroyNow();
        // A destroyed target is passed over, so the count stays at 3.
        changed.Raise(true);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void A_clone_keeps_the_scenes_listeners_and_points_them_at_its_own_parts()
    {
        using var app = new TestApp();
        var row = new Node("Row");
        var button = new Node("Button", row).Add<Button>();
        var hearer = row.Add<Hearer>();
        hearer.Heard = heard;
        button.Clicked.AddInScene(hearer, nameof(Hearer.Hear));
        button.Clicked.Add(A);
        var copy = row.Clone();
        copy.GetBelow<Button>()!.Clicked.Raise();
        // The copy's hearer has a list of its own. If the handler A had been cloned, or the
        // listener still pointed at the first row, a word would have landed in heard.
        Assert.Equal(["s"], copy.Get<Hearer>()!.Heard);
        Assert.Empty(heard);
        var listener = Assert.Single(copy.GetBelow<Button>()!.Clicked.InScene);
        Assert.Same(copy.Get<Hearer>(), listener.Target);
    }

    /// <summary>
    /// Delegates of the same method on the same object are equal, so Remove finds a handler even
    /// though it is handed out anew here.
    /// </summary>
    Action Handler(string name) => name switch
    {
        "a" => A,
        "b" => B,
        _ => Fail,
    };

    void A() => heard.Add("a");

    void B() => heard.Add("b");

    void Fail() => throw new InvalidOperationException("It fails");

    public sealed class Hearer : Component
    {
        public List<string> Heard = [];

        public void Hear() => Heard.Add("s");

        public void Switch(bool on) => Heard.Add($"{on}");

        /// <summary>
        /// Not public, and still found by its name.
        /// </summary>
        internal void Choose(int row) => Heard.Add($"{row}");
    }
}
