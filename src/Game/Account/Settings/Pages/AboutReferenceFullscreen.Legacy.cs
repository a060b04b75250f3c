/*
 * Lays out the About page while no enabled prototype does so. FitContent first puts the version
 * and company values on one line each, then hands the rows and their preferred heights to Fitting.
 * FitCommunityButton stands apart from that path: RefreshCommunityLinks calls it to place the two
 * link buttons.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// Without a design of its own, the page fits its rows to the screen.
public sealed partial class AboutReferenceFullscreen
{
    static readonly RowFitting Fitting = new(Bottom: 24, GapShare: 0.018f, WidestGap: 36, LargestScale: 1.25f);

    public static void FitCommunityButton(Box button, bool right, bool paired)
    {
        // Paired, the left button spans 0 to 0.5 with offsets 40 and -12, the right one 0.5 to 1
        // with 12 and -40, which leaves 24 units between them. Alone, either takes the full width.
        var (from, to) = (paired && right, paired && !right);
        button.AnchorMin = button.AnchorMin with { X = from ? 0.5f : 0 };
        button.AnchorMax = button.AnchorMax with { X = to ? 0.5f : 1 };
        button.OffsetMin = button.OffsetMin with { X = from ? 12 : 40 };
        button.OffsetMax = button.OffsetMax with { X = to ? -12 : -40 };
    }

    public void FitContent()
    {
        if (HasPrototype) return;
        FitInfoValues();
        Fitting.Fit(pageScroll, rows, preferredRowHeights);
    }

    public void FitInfoValues()
    {
        foreach (var text in Node.EachBelow<Label>(inactive: true))
        {
            if (text.Node.Name is not ("SettingsV3AboutVersionText" or "CompanyValue")) continue;
            var box = text.Box;
            (box.AnchorMin, box.AnchorMax) = (box.AnchorMin with { X = 0.38f }, box.AnchorMax with { X = 0.96f });
            (box.Position, box.SizeDelta) = (box.Position with { X = 0 }, box.SizeDelta with { X = 0 });
            (text.AutoSize, text.MinSize, text.MaxSize, text.MaxLines) = (true, 23, 34, 1);
            (text.Wrap, text.Overflow, text.Align) = (false, TextOverflow.Ellipsis, TextAlign.Right);
        }
    }
}
