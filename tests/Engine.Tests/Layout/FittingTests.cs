/*
 * Checks sizes that follow from content: groups with wrapping texts, FitContent, KeepAspect and
 * the priority of LayoutHint. Each test builds a small tree, lets app.Step run the layout and
 * compares places given as x, y, width and height. The expected numbers rest on Letters taking 10
 * in width for each letter and 20 in height for each line.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public sealed class FittingTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_scrolled_column_grows_with_texts_that_wrap()
    {
        var content = Bench.Box(0, 0, Bench.Box(200, 500));
        // The anchors span the parent's full width along its top edge, and the pivot sits on top,
        // so the content grows downwards.
        content.Box.AnchorMin = new Vector2(0, 1);
        content.Box.AnchorMax = Vector2.One;
        content.Box.Pivot = new Vector2(0.5f, 1);
        content.Add<ColumnGroup>(g => (g.Padding, g.Spacing, g.ExpandHeight) = (new Padding(10), 5, false));
        content.Add<FitContent>(f => f.Height = Fit.Preferred);
        var card = new Node("Card", content);
        card.Add<RowGroup>(g => (g.Spacing, g.ExpandWidth, g.ExpandHeight) = (20, false, false));
        card.Hinted(h => (h.MinWidth, h.PreferredWidth, h.PreferredHeight) = (40, 40, 40));
        var text = new Node("Text", card);
        text.Add<Letters>(l => l.Count = 30);
        text.Add<LayoutHint>(h => h.FlexibleWidth = 1);
        new Node("Footer", content).Add<Letters>(l => l.Count = 5);
        app.Step();
        // 180 inside, 120 beside the icon: 30 letters need three lines.
        Assert.Equal("0 0 40 40 | 60 0 120 60", card.Places());
        Assert.Equal("10 10 180 60 | 10 75 180 20", content.Places());
        // The height is 10 + 60 + 5 + 20 + 10: the padding, the card, the spacing, the footer and
        // the padding again.
        Assert.Equal("0 0 200 105", content.Place());

        // 13 letters need 130, exactly what a width of 210 leaves after 20 of padding, the icon's
        // 40 and the spacing of 20.
        text.Get<Letters>()!.Count = 13;
        content.Parent!.Box.SizeDelta = new Vector2(210, 500);
        app.Step();
        // 190 inside, 130 beside the icon: one line, so the icon is higher.
        Assert.Equal("10 10 190 40 | 10 55 190 20", content.Places());
        // The sum is now 10 + 40 + 5 + 20 + 10, so the content also shrinks again.
        Assert.Equal(85, content.Box.Height);
    }

    [Fact]
    public void A_fitted_child_keeps_its_own_size_in_a_group()
    {
        var column = Bench.Box(300, 100);
        column.Add<ColumnGroup>(g => (g.ChildAlignment, g.ExpandHeight) = (Alignment.Top, false));
        var pill = new Node("Pill", column);
        pill.Add<Letters>(l => l.Count = 6);
        pill.Add<FitContent>(f => f.Width = Fit.Preferred);
        app.Step();
        // Alignment.Top centres sideways: six letters are 60 wide, and (300 - 60) / 2 is 120. With
        // ten letters it is (300 - 100) / 2.
        Assert.Equal("120 0 60 20", column.Places());
        pill.Get<Letters>()!.Count = 10;
        app.Step();
        Assert.Equal("100 0 100 20", column.Places());
    }

    [Fact]
    public void A_stretched_background_makes_no_card_higher_than_its_text()
    {
        var card = new Node("Card");
        var texture = Texture.Paint(64, 64, (_, _) => Color.White);
        // A sliced picture can be stretched, so its 64 units do not count and the one line of text
        // decides. In Simple mode the picture asks for its full height.
        card.Add<Picture>(p => (p.Sprite, p.Mode) = (new Sprite(texture, new Border(5)), PictureMode.Sliced));
        card.Add<ColumnGroup>();
        card.Add<FitContent>(f => f.Height = Fit.Preferred);
        new Node("Text", card).Add<Letters>(l => l.Count = 3);
        app.Step();
        Assert.Equal(20, card.Box.Height);
        card.Get<Picture>()!.Mode = PictureMode.Simple;
        app.Step();
        Assert.Equal(64, card.Box.Height);
    }

    [Theory]
    [InlineData(AspectMode.WidthControlsHeight, 80, 40)]
    [InlineData(AspectMode.HeightControlsWidth, 60, 30)]
    [InlineData(AspectMode.FitInParent, 200, 100)]
    [InlineData(AspectMode.EnvelopeParent, 600, 300)]
    public void Keeps_a_ratio_of_two_to_one(AspectMode mode, float width, float height)
    {
        // The box starts at 80 by 30 in a parent of 200 by 300. Its own width gives 80 / 2 = 40,
        // and its own height 30 * 2 = 60. Fitting is limited by the parent's width of 200, and
        // enveloping has to cover its height of 300, which takes a width of 600.
        var picture = Bench.Box(80, 30, Bench.Box(200, 300));
        picture.Add<KeepAspect>(a => (a.Mode, a.Ratio) = (mode, 2));
        app.Step();
        Assert.Equal(new Vector2(width, height), picture.Box.Size);
    }

    [Fact]
    public void A_square_in_a_row_moves_its_neighbour()
    {
        var row = Bench.Box(400, 120);
        row.Add<RowGroup>(g => g.ExpandWidth = false);
        // The row stretches the square from its preferred 50 to the full 120. The width has to
        // follow that final height, and only then can the neighbour be placed, at 120.
        var square = row.Hinted(h => h.PreferredHeight = 50);
        square.Add<KeepAspect>(a => a.Mode = AspectMode.HeightControlsWidth);
        row.Hinted(h => h.PreferredWidth = 30);
        app.Step();
        Assert.Equal("0 0 120 120 | 120 0 30 120", row.Places());
    }

    [Fact]
    public void The_highest_priority_decides_and_its_silence_does_not()
    {
        var node = Bench.Box(100, 100);
        node.Add<Letters>(l => l.Count = 7);
        var hint = node.Add<LayoutHint>(h => h.MinWidth = 90);
        // The letters want a width of 70, but the hint's minimum of 90 lifts it. The hint says
        // nothing about height, so the 20 of the letters remains.
        Assert.Equal((90, 90, 20), Wants(node));
        hint.PreferredWidth = 120;
        hint.PreferredHeight = 5;
        Assert.Equal((90, 120, 5), Wants(node));
        // Below the letters in priority, the hint loses its 120 and its 5. Its minimum still
        // holds, as the letters set none, and lifts 70 to 90 again.
        hint.Priority = -1;
        Assert.Equal((90, 90, 20), Wants(node));
        hint.Enabled = false;
        Assert.Equal((0, 70, 20), Wants(node));
    }

    static (float, float, float) Wants(Node node) =>
        (Layout.MinWidth(node.Box), Layout.PreferredWidth(node.Box), Layout.PreferredHeight(node.Box));
}
