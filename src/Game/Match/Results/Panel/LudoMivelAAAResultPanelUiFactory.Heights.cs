namespace LudoMivel.Game;

// Ways to fit a panel that is laid out by groups onto one screen.
public static partial class LudoMivelAAAResultPanelUiFactory
{
    const float PageWidth = 900, ActionsHeight = 100, LeastSpace = 22, UsualCardHeight = 250;
    const int RoomBelowActions = 74;

    /// <summary>Offered: makes the hero as high as its words, and its money card if there is one, need.</summary>
    public static void ApplyFlexibleAuthoredHeroHeight(UiRefs refs)
    {
        if (refs.HeroBackground?.Node is not { } hero) return;
        var card = refs.MoneyCardRoot is { Active: true } shown && shown.IsBelow(hero) ? shown : null;
        var group = hero.Get<ColumnGroup>();
        var height =
            (group?.Padding.Top ?? 0) + (group?.Padding.Bottom ?? 0) + MathF.Max(1, HeightOf(hero.Child("HeroCopy")));
        if (card is not null)
            height += (HeightOf(card) is > 0 and var known ? known : UsualCardHeight) + (group?.Spacing ?? 0);
        SetRowHeight(hero, MathF.Ceiling(height));
        hero.Box.SetHeight(MathF.Ceiling(height));

        static float HeightOf(Node? node)
        {
            if (node is null) return 0;
            Layout.Rebuild(node.Box);
            return Layout.PreferredHeight(node.Box);
        }
    }

    /// <summary>Offered: gives the panel the height of the screen and nothing to scroll.</summary>
    public static void ConfigureOnePageViewport(UiRefs refs)
    {
        if (refs.Root.Find(PanelPath) is not { Parent: { Parent: { } viewport } content } panel) return;
        var height = viewport.Box.Height < 100 ? RefHeight : viewport.Box.Height;
        foreach (var page in (Node[])[content, panel])
        {
            page.Get<FitContent>()?.Enabled = false;
            page.Box.At(new(0.5f), Vector2.Zero, new(PageWidth, height));
            var hint = page.GetOrAdd<LayoutHint>();
            (hint.Ignore, hint.MinHeight, hint.PreferredHeight) = (true, height, height);
        }
        if (refs.Root.Child("Scroll")?.Get<ScrollView>() is not { } scroll) return;
        scroll.Stop();
        (scroll.Horizontal, scroll.Vertical, scroll.Inertia, scroll.Movement) =
            (false, false, false, ScrollMovement.Clamped);
    }

    /// <summary>Offered: lets the space that is left over stand above the buttons.</summary>
    public static void ApplyBottomActionsBalance(Node panel)
    {
        if (panel.Child("Actions") is not { } actions) return;
        if (panel.Parent?.GetOrAdd<LayoutHint>() is { } around)
            (around.MinHeight, around.PreferredHeight, around.FlexibleHeight) = (-1, -1, 1);
        var spacer = panel.Child("ResultBottomFlexibleSpacer") ?? new Node("ResultBottomFlexibleSpacer", panel);
        var hint = spacer.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (LeastSpace, LeastSpace, 1);
        spacer.MoveLast();
        spacer.SiblingIndex = actions.SiblingIndex;
        SetRowHeight(actions, ActionsHeight);
        if (panel.Get<ColumnGroup>() is { } column) column.Padding = column.Padding with { Bottom = RoomBelowActions };
    }

    /// <summary>Offered: makes all rows that are shown equally high. Answers how many they are.</summary>
    public static int SetDynamicRowHeights(Node container, Node? template, float rowHeight, float spacing)
    {
        container.Get<ColumnGroup>()?.Spacing = spacing;
        var rows = container.Children.Where(row => row.Active && row != template).ToArray();
        foreach (var row in rows) SetRowHeight(row, rowHeight);
        return rows.Length;
    }

    static void SetRowHeight(Node node, float height)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (-1, height, 0);
    }
}
