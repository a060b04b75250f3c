/*
 * Places the history page anew on each late update, because other code may move its parts in
 * between. With an enabled prototype the work goes to Prototype.Apply; otherwise the blocks are
 * pinned to the top, footer and pager to the bottom, and the scroll view takes the room between.
 * FitCards then sizes the cards to that room. BeforeDraw, joined while the component is enabled,
 * hides the pager under an open sheet and sets the colours of the dims.
 */
namespace LudoMivel.Game;

/// <summary>
/// Lays the history page out: by its prototype record or, without one, as fixed blocks over a list that fills the
/// screen. The second is shown in "Legacy.History.Comfort".
/// </summary>
[Single, Order(65640)]
public sealed class HistoryComfortLayout : Component, IActivityPage, IBeforeDraw
{
    const float Side = 32, LeastCard = 224, DividerHeight = 28, Gap = 16;

    static readonly (string Name, float Top, float Height)[] Blocks =
    [
        ("HistoryHeroStats", 248, 164), ("HistorySearchRow", 436, 128), ("HistoryTabs", 588, 112),
        ("HistorySectionHead", 724, 88),
    ];

    [MayBeEmpty] public ActivityPrototypeLayout? Prototype { get; set; }

    bool IsPrototype => Prototype is { Enabled: true };

    Node? Pager => Node.MaybeBelow("HistoryPager");

    Node? Detail => Node.MaybeBelow("HistoryDetailBackdrop");

    Node? Filter => Node.MaybeBelow("HistoryFilterBackdrop");

    public void BeforeDraw()
    {
        if (IsPrototype) return;
        // A backdrop that does not exist counts as closed, so the pager stays visible.
        ShowPager(Detail is not { IsActive: true } && Filter is not { IsActive: true });
        Dim(Detail, "HistoryDetailDimButton");
        Dim(Filter, "HistoryFilterDimButton");
    }

    protected override void OnEnable() => BeforeDrawPass.Join(this);

    protected override void OnDisable()
    {
        BeforeDrawPass.Leave(this);
        // The fade group is looked for first so that disabling does not add one to a pager that
        // was never faded.
        if (Pager?.Get<FadeGroup>() is not null) ShowPager(true);
    }

    protected override void OnLateUpdate()
    {
        if (IsPrototype)
        {
            Prototype!.Apply();
            return;
        }
        // Tops are measured downwards from the upper edge, so they turn negative: the stats, with
        // top 248 and height 164, reach from -412 to -248.
        foreach (var (name, top, height) in Blocks) Strip(Node.MaybeBelow(name), edge: 1, -top - height, height);
        Strip(Node.MaybeBelow("HistoryResponsibleFooter"), edge: 0, 64, 40);
        if (Pager is { } pager)
        {
            // The pager must be a direct child of the page, both for its place at the page's
            // bottom edge and for KeepUnder, which compares siblings.
            pager.SetParent(Node);
            Strip(pager, edge: 0, 132, 88);
            KeepUnder(pager, Detail);
            KeepUnder(pager, Filter);
        }
        if (Node.Maybe<ScrollView>("HistoryMainScroll") is not { } scroll) return;
        // 824 clears the section head, which ends at 724 + 88 = 812, and 256 clears the pager,
        // which ends at 132 + 88 = 220.
        scroll.Box.Stretch(Side, 256, Side, 824);
        if (scroll.Content?.Node.Get<ColumnGroup>() is { } content) (content.Padding, content.Spacing) = (default, 0);
        if (Node.Maybe<ColumnGroup>("HistoryTimeline") is { } list && scroll.Viewport is not null)
            FitCards(list, scroll);
    }

    static void FitCards(ColumnGroup list, ScrollView scroll)
    {
        (list.Padding, list.Spacing, list.ExpandHeight) = (new(12, 12, 14, 14), Gap, false);
        var (cards, dividers, room) = (0, 0, scroll.Viewport!.Height);
        foreach (var child in list.Node.Children)
            if (IsShown(child, "HistoryVisible_")) cards++;
            else if (IsShown(child, "HistoryDateDivider_")) dividers++;
        // Up to three cards may share the room if each gets at least LeastCard. For three cards
        // and one divider the limit is 720 + 44 + 16 = 780, and the share below is then (780 - 32
        // - 28 - 48) / 3 = 224.
        var fits = cards <= 3 && room >= 240 * cards + 44 * dividers + 16;
        scroll.Vertical = cards > 0 && !fits;
        if (fits && scroll.Content is { } content)
        {
            scroll.Stop();
            // A list that fits has no share of the way to stand at, but may have been left on its way by a longer one.
            content.Position = content.Position with { Y = 0 };
        }
        // Without cards there is nothing to share the room among, and the division below would be
        // by zero.
        if (cards == 0) return;
        // Paddings, dividers and the gaps between items come off first. With a room of 800, two
        // cards and one divider, each card gets (800 - 32 - 28 - 32) / 2 = 354.
        var share = (room - 32 - DividerHeight * dividers - Gap * (cards + dividers - 1)) / cards;
        foreach (var child in list.Node.Children)
            if (IsShown(child, "HistoryDateDivider_")) child.FixedHeight(DividerHeight);
            else if (IsShown(child, "HistoryVisible_")
                && child.FixedHeight(fits ? Math.Max(LeastCard, share) : LeastCard).Get<RowGroup>() is { } row)
                (row.Padding, row.Spacing) = (new(28, 28, 20, 20), 24);
    }

    static bool IsShown(Node child, string prefix) =>
        child.Active && child.Name.StartsWith(prefix, StringComparison.Ordinal);

    /// <summary>
    /// An edge of 1 pins the strip to the parent's top and 0 to its bottom; bottom is the distance
    /// upwards from that edge. The width follows the parent, less Side on both sides.
    /// </summary>
    static void Strip(Node? node, float edge, float bottom, float height)
    {
        if (node?.Box is not { } box) return;
        (box.AnchorMin, box.AnchorMax) = (new(0, edge), new(1, edge));
        (box.OffsetMin, box.OffsetMax) = (new(Side, bottom), new(-Side, bottom + height));
    }

    static void KeepUnder(Node pager, Node? backdrop)
    {
        // Nothing moves if the pager already lies lower. With the backdrop at 3 and the pager at
        // 5, the pager takes 3 and is drawn beneath the backdrop.
        if (backdrop?.Parent == pager.Parent && backdrop!.SiblingIndex < pager.SiblingIndex)
            pager.SiblingIndex = backdrop.SiblingIndex;
    }

    static void Dim(Node? backdrop, string dimName)
    {
        // The backdrop itself turns clear so that the shade comes from the dim button alone and is
        // not laid on twice.
        backdrop?.Get<Graphic>()?.Color = Color.Clear;
        if (backdrop?.Maybe<Graphic>(dimName) is { } dim)
            (dim.Color, dim.Tint) = (new(0.015f, 0.03f, 0.07f, 0.3f), Color.White);
    }

    void ShowPager(bool isShown)
    {
        if (Pager?.GetOrAdd<FadeGroup>() is { } group)
            group.SetShown(isShown);
    }
}
