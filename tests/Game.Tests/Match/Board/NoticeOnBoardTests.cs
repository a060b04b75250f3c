namespace LudoMivel.Game.Tests.MatchArea;

public sealed class NoticeOnBoardTests
{
    [Theory, InlineData(360, 640), InlineData(540, 1080), InlineData(360, 800)]
    public void A_short_notice_leaves_the_line_that_names_the_turn_free(int width, int height)
    {
        using var screen = new MatchOnScreen(1, phone: new(width, height));
        PageToast.Show("Turn missed. 2 left.");
        screen.Pass(0.1);

        var root = Find.First<PageToast>()!.Node;
        var notice = root.Find("Pill")!.Box.BoundsIn(root.Box);
        var turn = Find.First<GameplayReferenceView>()!.Status!.Node.Box.BoundsIn(root.Box);
        Assert.InRange(notice.Max.Y, root.Box.Rect.Min.Y + 60, turn.Min.Y);
    }
}
