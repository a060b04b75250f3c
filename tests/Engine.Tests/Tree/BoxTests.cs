/*
 * Checks how a box finds its size and place from its parent, and how points pass between it and
 * the screen. The constructor hangs a child below a parent of 400 by 200, afresh for each test. No
 * frame passes in these tests, so a change to the parent must show in the child at the next read.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public sealed class BoxTests : IDisposable
{
    readonly TestApp app = new();
    readonly Box parent;
    readonly Box child;

    public BoxTests()
    {
        var top = new Node("Top");
        parent = top.Box;
        parent.SizeDelta = new Vector2(400, 200);
        child = new Node("Child", top).Box;
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void Sizes_are_right_the_moment_they_are_read()
    {
        child.Stretch(left: 10, bottom: 20, right: 30, top: 40);
        // The width is 400 - 10 - 30 and the height 200 - 20 - 40. The rectangle is measured from
        // the pivot in the middle, so it begins at minus half of each.
        Assert.Equal(new Rect(-180, -70, 360, 140), child.Rect);
        parent.SizeDelta = new Vector2(500, 300);
        Assert.Equal(new Vector2(460, 240), child.Size);
        // Unequal edges shift the middle: (10 - 30) / 2 and (20 - 40) / 2 are both -10, whatever
        // the parent's size.
        Assert.Equal(new Vector2(-10, -10), child.LocalPosition);
        Assert.Equal(new Vector2(10, 20), child.OffsetMin);
        child.SetWidth(100);
        Assert.Equal(100, child.Width);
    }

    [Fact]
    public void Points_go_to_the_screen_and_back_under_rotation()
    {
        parent.ScreenPosition = new Vector2(300, 500);
        parent.Turn = 90;
        child.At(new Vector2(1, 0.5f), new Vector2(-50, 0), new Vector2(20, 20), new Vector2(0.5f));
        // The child's middle is 200 - 50 = 150 right of the parent's, and the point 10 further. A
        // quarter turn makes that 160 upwards, so 500 becomes 660.
        var corner = child.ToScreen(new Vector2(10, 0));
        Assert.Equal(300, corner.X, 3);
        Assert.Equal(660, corner.Y, 3);
        Assert.Equal(10, child.FromScreen(corner).X, 3);
        Assert.True(child.Holds(new Vector2(305, 655)));
        Assert.False(child.Holds(new Vector2(355, 605)));
    }

    [Fact]
    public void Hanging_elsewhere_can_keep_the_place_on_the_screen()
    {
        var other = new Node("Other").Box;
        // Scale, turn and offset all differ from the old parent's, so keeping just the position
        // would move the point.
        other.Scale = new Vector2(2);
        other.Turn = 30;
        other.Position = new Vector2(70, -20);
        child.Position = new Vector2(30, 40);
        var before = child.ToScreen(new Vector2(5, 5));
        child.Node.SetParent(other.Node, keepPlace: true);
        var after = child.ToScreen(new Vector2(5, 5));
        Assert.Equal(before.X, after.X, 2);
        Assert.Equal(before.Y, after.Y, 2);
    }
}
