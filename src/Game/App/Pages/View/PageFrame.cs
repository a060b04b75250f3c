/*
 * Builds the fixed surroundings of a page on a canvas: the shade, the safe area, the title bar
 * with its progress line, and the loading and trouble panels inside the body. All the work is done
 * in the constructor, and the properties hand out the parts for their holder to fill, since title,
 * host and trouble texts start empty. Nothing here chooses between the two panels. The back, retry
 * and close actions run from the keys and buttons.
 */
using static LudoMivel.Game.PageLook;

namespace LudoMivel.Game;

/// <summary>What stands around every page: the title bar, and the states that show in place of a page.</summary>
sealed class PageFrame
{
    /// <summary>
    /// BarHeight is also the top inset of Body, so the page starts where the bar ends.
    /// </summary>
    const float BarHeight = 176, Key = CloseCross.CanvasSide;

    public PageFrame(Node canvas, Action back, Action retry, Action close)
    {
        // It fills the whole canvas, beyond the safe area, and takes hits so that taps do not
        // reach what lies behind.
        canvas.Backed().Filled("Shade").Tint(AppVisualPalette.NavyBottom.WithAlpha(0.55f), takesHits: true);
        Safe = canvas.Filled("Safe");
        Body = Safe.Filled("Body", top: BarHeight);
        var bar = Safe.Topped("TitleBar", BarHeight);
        // The inset of -600 carries the ground above the bar, over the strip outside the safe
        // area.
        bar.Filled("Ground", top: -600).Tint(AppVisualPalette.NavyBottom.WithAlpha(0.6f));
        bar.Footed("Line", LineWidth).Tint(Line);
        Progress = bar.Footed("Progress", 6, up: -2).Tint(AppVisualPalette.GoldRim).Box;
        // The two keys mirror each other, each 48 - 12 = 36 from its edge.
        Back = AddKey(bar.Hung("PageBackButton", Anchor.Left, new(Side - 12, 0), new(Key)), back);
        Back.Centred("Icon", 55, 55).PageSign(PageIcon.Kind.Back, AppVisualPalette.GoldRim);
        AddKey(bar.Hung("PageCloseButton", Anchor.Right, new(12 - Side, 0), new(Key)), close).Crossed();
        Title = OneLine(bar.Topped("PageTitle", 60, down: 32, sides: 170), 44, Font.Bold, AppVisualPalette.Text);
        var site = bar.Topped("Site", 44, down: 98, sides: 170).Row(10);
        site.Square("Secure", 32).PageSign(PageIcon.Kind.Shield, Green);
        Host = OneLine(site.Item("PageHost"), 31, Font.Regular, Faint);

        Loading = Body.Centred("PageLoading", 800, 300, up: 120);
        DotSpinner.Build(Loading, "Spinner", up: 60);
        // PageLook.Body is spelled out because plain Body means this class's own node here.
        Loading.Centred("Words", 800, 60, up: -70).Say("Loading...", PageLook.Body, Font.Medium, Faint);

        Trouble = Body.Filled("PageTrouble", Side, Side, Side).Column(Gap, Alignment.Center).Padded(bottom: 80);
        Trouble.Item("MrMivel").High(440).Filled("Picture").Show("Brand/mivelSad");
        TroubleTitle = Trouble.Item("Title").PageProse("", 60, Font.Bold, AppVisualPalette.Text, TextAlign.Top);
        TroubleAdvice = Trouble.Item("Words").Column().Padded(Inset, Gap, Inset).Item("Advice")
            .PageProse("", PageLook.Body, Font.Regular, AppVisualPalette.Muted, TextAlign.Top);
        Retry = Trouble.Item("PageRetryButton").WideButton("Retry", isQuiet: false, retry).Node;
        Trouble.Item("PageLeaveButton").WideButton("Close", isQuiet: true, close);
    }

    public Node Safe { get; }
    public Node Body { get; }
    public Node Back { get; }
    public Label Title { get; }
    public Label Host { get; }
    public Box Progress { get; }
    public Node Loading { get; }
    public Node Trouble { get; }
    public Label TroubleTitle { get; }
    public Label TroubleAdvice { get; }
    public Node Retry { get; }

    static Node AddKey(Node key, Action tapped)
    {
        key.Surface(SurfaceLook.NavyButton with { Radius = 32 });
        return key.Does(tapped).Node;
    }

    /// <summary>
    /// The text may come from a page, so markup is off, and what is too long ends in an ellipsis
    /// instead of running under the keys.
    /// </summary>
    static Label OneLine(Node node, float size, Font font, Color color)
    {
        var label = node.Write("", size, font, color);
        (label.Markup, label.Verbatim, label.Overflow) = (false, true, TextOverflow.Ellipsis);
        return label;
    }
}
