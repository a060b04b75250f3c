namespace LudoMivel.Game.Legacy;

/// <summary>
/// Dresses a centre without a prototype layout, which replaced this look; shown in "Legacy.Notifications.Bands" and
/// "Legacy.Notifications.Reference".
/// </summary>
[Order(35000)]
public sealed class NotificationReferenceTheme : Component, INoticeScrolls
{
    const string Glyph = "ReferenceLineGlyph";
    const float RoomForThree = 836;

    public static readonly Color Muted = AppVisualPalette.Muted, Gold = Color.Bytes(255, 218, 121);

    static readonly string[] CategoryButtons = Array.ConvertAll(LudoMivelAAANotificationCenterAAAController.Tabs,
        tab => LudoMivelAAANotificationCenterAAAController.TabStem + tab);

    /// <summary>The face of a card.</summary>
    [MayBeEmpty] public Sprite? rounded;

    /// <summary>The six categories in two rows.</summary>
    public bool roomyLayout;

    Node? Outer => Node.MaybeBelow("NotificationCenterV3OuterScroll");

    public static void Font(Label? text, float size, Color color)
    {
        if (text is null || text.Get<AppTextStyle>() is { Enabled: true }) return;
        AppVisualTypography.Apply(text);
        text.InkedPlainly(size, color).AutoSize = text.TakesHits = false;
    }

    public static void Icon(Node? holder, HistoryLineIcon.Kind kind, Color color)
    {
        if (holder is null) return;
        foreach (var graphic in holder.EachBelow<Graphic>(inactive: true))
            if (graphic.Node != holder && graphic.Node.Name != Glyph) graphic.Enabled = false;
        var icon = holder.EnsureChild(Glyph).PinnedAt(0.2f, 0.2f, 0.6f, 0.6f).GetOrAdd<NotificationLineIcon>();
        (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false);
    }

    protected override void OnLateUpdate()
    {
        if (roomyLayout) Roomy();
        ActivityPrototypeLayout.Safe(Node.MaybeBelow("NotificationCenterSafeArea")?.Box);
        RefreshEmptyState();
        var isCovered = Node.MaybeBelow(NoticeWords.DetailName) is { Active: true }
            || Node.MaybeBelow("HistoryFilterBackdrop") is { Active: true };
        if (Node.MaybeBelow("NotificationsPager")?.GetOrAdd<FadeGroup>() is { } pager)
            (pager.Alpha, pager.Interactable, pager.TakesHits) = (isCovered ? 0 : 1, !isCovered, !isCovered);
        if (Node.MaybeBelow(NoticeWords.GridName) is { } grid) FitCards(grid);
    }

    void Roomy()
    {
        var categories = Node.MaybeBelow("NotificationCategoryScroll")?.AtShares(0.03f, 0.51f, 0.94f, 0.115f);
        Node.MaybeBelow("NotificationCenterSectionHeader")?.AtShares(0.03f, 0.455f, 0.94f, 0.045f);
        Outer?.AtShares(0.03f, 0.12f, 0.94f, 0.32f);
        if (categories?.Get<ScrollView>() is { } scroll) scroll.Horizontal = scroll.Vertical = false;
        Node.MaybeBelow("Tabs")?.PinnedAt(0, 0, 1, 1);
        for (var i = 0; i < CategoryButtons.Length; i++)
            Node.MaybeBelow(CategoryButtons[i])?.AtShares(i % 3 * 0.34f, i < 3 ? 0.535f : 0, 0.32f, 0.465f);
    }

    void RefreshEmptyState()
    {
        if (Node.Maybe<Label>(NoticeWords.EmptyStateName) is not { } text
            || Outer?.Get<ScrollView>()?.Viewport is not { } viewport) return;
        text.Node.Loose().MovedUnder(viewport.Node).Spanning(0.08f, 0.3f, 0.92f, 0.8f);
        (text.SizedBetween(27, 32).Align, text.Wrap, text.Color) = (TextAlign.Center, true, Muted);
    }

    void FitCards(Node grid)
    {
        var scroll = grid.GetAbove<ScrollView>(inactive: true);
        var (room, shown) = (scroll?.Viewport?.Height, 0);
        foreach (var card in grid.Children)
        {
            if (!card.Name.StartsWith(LudoMivelAAANotificationsPanelBackendBinder.CardPrefix, StringComparison.Ordinal))
                continue;
            if (card.Active) shown++;
            if (card.Get<NotificationReferenceCard>() is null) card.Add<NotificationReferenceCard>().Apply(this);
            if (room is { } height) card.Get<LayoutHint>()?.Node.FixedHeight(Math.Max(260, (height - 56) / 3));
        }
        if (scroll is null) return;
        scroll.Vertical = shown >= 4 || room < RoomForThree;
        if (scroll.Vertical) return;
        scroll.Stop();
        scroll.VerticalPosition = 1;
    }
}
