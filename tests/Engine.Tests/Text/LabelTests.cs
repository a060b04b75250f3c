/*
 * Checks the text components on real nodes: when a label typesets anew, how it maps screen points
 * to characters and links, and when it shows a text that tells of a wait. Each test makes a
 * TestApp first, since nodes and frames belong to it. Typeset is read straight after a write,
 * without a frame in between, so it has to be up to date whenever it is asked for.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public class LabelTests
{
    [Fact]
    public void Equal_writes_cost_nothing()
    {
        using var app = new TestApp();
        var label = new Node("Title").Add<Label>();
        var look = new TextLook { OutlineWidth = 0.1f };
        Write("Ludo", 30);
        var typeset = label.Typeset;
        // The first write and the reading of Typeset have paid for the layout, so the count starts
        // here. The second write sets the same values and must neither allocate nor replace the
        // typeset text.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Write("Ludo", 30);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Same(typeset, label.Typeset);
        Write("Ludo", 31);
        Assert.Equal(31, label.Typeset.Size);

        void Write(string text, float size)
        {
            label.Text = text;
            label.Font = Font.Bold;
            label.Look = look;
            label.Size = label.MaxSize = size;
            label.AutoSize = true;
            label.Align = TextAlign.Center;
            label.Margins = new Margins(4, 4, 4, 4);
            label.HasGradient = false;
            label.Color = Color.White;
        }
    }

    [Fact]
    public void Follows_its_rectangle_and_answers_points_of_the_screen()
    {
        using var app = new TestApp();
        var label = new Node("Legal").Add<Label>();
        label.Text = "Read the <link=terms>Terms</link>";
        label.Box.At(Vector2.Zero, new Vector2(100, 200), new Vector2(400, 50));
        Assert.Equal(1, label.Typeset.LineCount);
        // Tags do not count: in "Read the Terms" the T is character 9, so 11 is the first r of the
        // link.
        var caret = label.Typeset.CaretAt(11);
        // A layout measures down from the top and a box measures up, so the box height of 50 less
        // half a line is the middle of the first line.
        var point = label.Box.ToScreen(new Vector2(caret.X, 50 - caret.Height / 2));
        Assert.Equal(("terms", 11), (label.LinkAt(point), label.CharacterAt(point)));
        label.Box.SetWidth(150);
        Assert.Equal(2, label.Typeset.LineCount);
        Assert.Equal(label.HeightAt(150), label.PreferredHeight);
    }

    /// <summary>A text is written, so many frames pass, and this is read.</summary>
    [Theory]
    [InlineData("Loading…", 1, "")]
    [InlineData("Loading…", 10, "Loading…")]
    [InlineData("D 10", 1, "D 10", "Loading…", 5, "D 10", "D 20", 1, "D 20")]
    [InlineData("D 10", 1, "D 10", "Loading…", 10, "Loading…", "D 10", 1, "D 10")]
    [InlineData("D 10", 1, "D 10", "Loading…", 5, "D 10", "Counting…", 5, "Counting…")]
    [InlineData("D 10", 1, "D 10", "Loading…", 5, "D 10", "D 10", 1, "D 10", "Loading…", 5, "D 10")]
    [InlineData("Loading…", 10, "Loading…", "None…", 1, "None…")]
    [InlineData("D 10", 0, "D 10", "Loading…", 1, "")]
    [InlineData("Another's", 9, "Another's", "hide", 1, "Another's", "show", 0, "Another's", "Loading…", 1, "")]
    [InlineData("keep", 1, "", "Loading…", 99, "", "bring", 5, "", "D 10", 1, "D 10")]
    [InlineData("keep", 1, "", "Never seen", 9, "Never seen", "bring", 0, "Never seen", "Loading…", 1, "")]
    [InlineData("Another's", 9, "Another's", "And so on…", 0, "Another's", "quote", 0, "And so on…")]
    public void Tells_of_a_wait_only_when_it_lasts(params object[] story)
    {
        using var app = new TestApp();
        // Here a text tells of a wait when it ends in an ellipsis sign; all others are shown at
        // once.
        App.Wording.TellsOfWait = text => text.EndsWith('…');
        var canvas = new Node("Page").Add<Canvas>();
        var label = new Node("Balance", canvas.Node).Add<Label>();
        // Each triple is a step, a number of frames and the text then shown. After "D 10", five
        // frames of "Loading…" still show "D 10", and five more of "Counting…" reach ten and show
        // it, so a change of waiting text does not restart the count. Writing "D 10" in between
        // does. Frames with the canvas off do not count either.
        foreach (var step in story.Chunk(3))
        {
            if (step[0] is "hide" or "show") label.Node.Active = step[0] is "show";
            else if (step[0] is "keep" or "bring") canvas.Enabled = step[0] is "bring";
            else if (step[0] is "quote") label.Verbatim = true;
            else label.Text = (string)step[0];
            app.Step((int)step[1]);
            // With no frames there is no picture, so Shown is read right after the write. A text
            // that was never drawn is not kept while waiting: "D 10" with 0 frames gives way to an
            // empty label.
            if (step[1] is not 0) Snapshot.Take(20).Destroy();
            Assert.Equal(step[2], label.Shown);
        }
    }

    [Fact]
    public void The_older_kind_fits_wraps_and_cuts()
    {
        using var app = new TestApp();
        var label = new Node("Old").Add<PlainLabel>();
        label.Box.SizeDelta = new Vector2(100, 50);
        label.Text = "Several words that need more room than there is in this box";
        Assert.True(label.Typeset.IsCut);
        label.BestFit = true;
        label.MinSize = 5;
        // The same words fit now because the size may shrink, down to 5 at the least.
        Assert.False(label.Typeset.IsCut);
        label.Wrap = false;
        Assert.Equal(1, label.Typeset.LineCount);
        Assert.Empty(label.Node.AllBelow<Label>());
    }
}
