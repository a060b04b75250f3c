/*
 * Moves the sheet's existing header, option groups and buttons to fixed shares of it, then
 * recolours and rewords them. OnEnable finds the theme and lets Build run a single time. Build
 * places the nodes from a table first and then styles header, groups and actions by name. A name
 * that is not found is passed over, so an incomplete sheet still gets the rest.
 */
using static LudoMivel.Game.Legacy.ReceiptWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Rebuilds the filter sheet once, around its own buttons. The prototype's sheet replaced it; shown in
/// "Legacy.History.Comfort".
/// </summary>
[Single, Order(35000)]
public sealed class HistoryFilterPanelPolish : Component
{
    const string Sheet = "HistoryFilterSheet";

    /// <summary>
    /// The numbers are shares of the parent, with y counted from the bottom. Reset ends at 0.4 and
    /// Apply runs from 0.44 to 1, which leaves a gap of 0.04 between them.
    /// </summary>
    static readonly (string Name, string Parent, float X, float Y, float Width, float Height)[] Places =
    [
        ("FilterHead", Sheet, 0.055f, 0.77f, 0.89f, 0.14f),
        ("FilterHeadCopy", "FilterHead", 0, 0, 0.82f, 1),
        ("HistoryFilterCloseButton", "FilterHead", 0.87f, 0.37f, 0.13f, 0.6f),
        ("HandleWrap", Sheet, 0.42f, 0.956f, 0.16f, 0.009f),
        ("HistoryFilterGroup_STATUS", Sheet, 0.055f, 0.47f, 0.89f, 0.21f),
        ("HistoryFilterGroup_DATERANGE", Sheet, 0.055f, 0.23f, 0.89f, 0.21f),
        ("FilterActions", Sheet, 0.055f, 0.065f, 0.89f, 0.1f),
        ("HistoryFilterResetButton", "FilterActions", 0, 0, 0.4f, 1),
        ("HistoryFilterApplyButton", "FilterActions", 0.44f, 0, 0.56f, 1),
    ];

    HistoryReferenceTheme? theme;
    bool built;

    protected override void OnEnable()
    {
        theme = Node.GetAbove<HistoryReferenceTheme>(inactive: true);
        // The flag is set after these checks, so a sheet that had no font yet is tried again at
        // its next enabling.
        if (built || theme?.countryFont is null || ActivityPrototypeLayout.Owns(Node)) return;
        built = true;
        Build();
    }

    void Build()
    {
        Node.HideGradients();
        // A picture with a button above it keeps its colour here; the two action buttons get new
        // faces further down.
        foreach (var picture in Node.AllBelow<Picture>(inactive: true))
            if (picture.Node.GetAbove<Button>(inactive: true) is null) picture.Color = Color.Bytes(18, 39, 65);
        Node.PinnedAt(0.02f, 0.015f, 0.96f, 0.6f).Get<Picture>()?.Color = Navy;
        foreach (var (name, parent, x, y, width, height) in Places)
            if (Node.MaybeBelow(parent) is { } holder)
                Node.MaybeBelow(name)?.MovedUnder(holder).PinnedAt(x, y, width, height);

        foreach (var handle in Node.MaybeBelow("HandleWrap")?.AllBelow<Picture>(inactive: true) ?? [])
            handle.Color = Color.Hex("#6984AA");
        var head = Node.MaybeBelow("FilterHeadCopy");
        Style(head?.MaybeChild("Title")?.PinnedAt(0, 0.5f, 1, 0.5f), 46, Color.White, "Filter activity");
        Style(head?.MaybeChild("Subtitle")?.PinnedAt(0, 0, 1, 0.43f), 30, Muted,
            "Choose the records you want to display.");
        Group("STATUS", "Status", "HistoryStatus",
            ("All", "All"), ("Completed", "Completed"), ("Pending", "Pending"), ("Failed", "Failed"));
        Group("DATERANGE", "Date range", "HistoryDate",
            ("All", "All time"), ("Today", "Today"), ("Week", "This week"), ("Month", "This month"));
        Action("HistoryFilterResetButton", Secondary, Color.White, "Reset");
        Action("HistoryFilterApplyButton", Primary, OnGold, "Apply filters");

        if (Node.MaybeBelow("HistoryFilterCloseButton") is { } close)
        {
            // The old glyph's labels go off first, or they would show together with the drawn
            // cross.
            foreach (var text in close.AllBelow<Label>(inactive: true)) text.Enabled = false;
            close.Between("FilterCloseIcon", 0.25f, 0.25f, 0.75f, 0.75f).Add<HistoryLineIcon>(icon =>
                (icon.Shows, icon.Color, icon.TakesHits) = (HistoryLineIcon.Kind.Close, Muted, false));
        }
        Node.Hide("HistoryFilterSheetBorderV14");
        ActivityRaisedFace.Attach(Node, follow: false);
        LudoMivelPopupBorder.Attach(Box);
    }

    void Group(string name, string caption, string stem, params (string Name, string Text)[] options)
    {
        // An option's name is put together from stem and option: "HistoryStatus" and "Pending"
        // give "HistoryStatusPending". The option is looked for in the whole sheet and then moved
        // into this group's grid.
        if (Node.MaybeBelow("HistoryFilterGroup_" + name) is not { } group) return;
        group.Get<Picture>()?.Color = Color.Hex("#11253E");
        Style(group.MaybeChild("Label")?.PinnedAt(0.03f, 0.72f, 0.94f, 0.22f), 30, Muted, caption);
        if (group.MaybeChild("Grid")?.PinnedAt(0.025f, 0.1f, 0.95f, 0.48f) is not { } grid) return;
        // Four columns of 0.235 at steps of 0.255 fill the grid exactly, since the last runs from
        // 0.765 to 1. A fifth option would need other numbers.
        foreach (var (i, (option, text)) in options.Index())
            Style(Node.MaybeBelow(stem + option)?.MovedUnder(grid).PinnedAt(0.255f * i, 0, 0.235f, 1), 28, null, text);
    }

    void Action(string name, SurfaceLook look, Color ink, string text)
    {
        // Both actions get a shadow of 0.4, so the 0.8 that Primary brings does not apply here.
        Style(Node.MaybeBelow(name), 32, ink, text);
        Node.Maybe<Button>(name)?.Refaced("FilterActionSurface", look with { Shadow = 0.4f });
    }

    void Style(Node? holder, float size, Color? color, string words)
    {
        // The same words go into each label below the holder, so a holder has to stand for one
        // caption and not for a group of them. Without a colour a label keeps its own, and a null
        // holder does nothing.
        foreach (var text in holder?.AllBelow<Label>(inactive: true) ?? [])
            text.Themed(theme, size, color ?? text.Color, least: 0.85f).Text = words;
    }
}
