using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>
/// Lays out the earlier design of Play Free, whose start button scrolls and whose steps fold away. Shown in
/// "Legacy.PlayFree".
/// </summary>
public static class LudoMivelAAAPlayFreePanelLayoutUtility
{
    public const float PrimaryButtonHeight = 56 * HtmlScale, DrawerToggleHeight = 54 * HtmlScale,
        DrawerStepHeight = 56 * HtmlScale;

    const string PanelName = "PlayFreePanel", CardName = "PlayFreeHowCard";

    public static float Wf(float px) => Scaled(px);

    public static void Join() => PanelHooks.Current.Layouts[PanelName] =
        new(ApplyPlayFreeLayout) { When = HasFunctionalPlayFreeLayout };

    public static bool HasFunctionalPlayFreeLayout(Node? panel) =>
        panel?.MaybeChild("PlayFreeFunctionalRoot") is not null
        && FindDeep(panel, PanelName + "Chrome") is not null && FindDeep(panel, "PlayFreeModeHero") is not null;

    public static void ApplyPlayFreeLayout(Node? panel, bool scrollToTop)
    {
        if (!HasFunctionalPlayFreeLayout(panel)) return;
        EnsurePlayFreeScrollButtonInContent(panel);
        EnsureHowItWorksDrawerStructure(FindDeep(panel, CardName));
        LayoutChromeAndScroll(panel);
        ApplyHowDrawerLayout(panel, IsHowDrawerExpanded(panel));
        LudoMivelAAAPracticeGraduationPanelLayoutUtility.FinishShell(panel!, PanelName, scrollToTop);
    }

    public static void EnsurePlayFreeScrollButtonInContent(Node? panel)
    {
        FindDeep(panel, "Inner")?.MaybeChild(PanelFooterName)?.Active = false;
        if (ResolveOuterPanelScroll(panel)?.Content?.Node is not { } content
            || FindDeep(panel, "PlayFreeStartButton") is not { } start) return;
        if (content.MaybeBelow(start.Name) is null) start.SetParent(content);
        start.FixedHeight(PrimaryButtonHeight).Wide(flexible: 1).Active = true;
    }

    public static void LayoutChromeAndScroll(Node? panel)
    {
        LayoutChromeAndScrollViewport(
            panel, PanelName + "Chrome", PanelName + "Header", PadTop, PadBottom, PadX, ChromeScrollGap);
        if (FindDeep(panel, PanelName + "Chrome")?.GetOrAdd<Picture>() is { } band)
            (band.Color, band.TakesHits) = (Color.Hex("#07070A"), false);
        ConfigurePlayFreeSmoothScroll(ResolveOuterPanelScroll(panel));
    }

    public static void ConfigurePlayFreeSmoothScroll(ScrollView? scroll)
    {
        if (scroll == null) return;
        EnsureScrollRectConfigured(scroll);
        (scroll.Movement, scroll.Elasticity, scroll.Inertia) = (ScrollMovement.Elastic, 0.1f, true);
        (scroll.Deceleration, scroll.Sensitivity) = (0.075f, 34);
    }

    /// <summary>The drawer comes last: it looks for its toggle as soon as it is there.</summary>
    public static void EnsureHowItWorksDrawerStructure(Node? card)
    {
        if (card == null) return;
        if (card.MaybeChild("Inner") is { } inner && inner.MaybeChild("PlayFreeHowDrawerToggle") is null)
            UpgradeLegacyHowCardToDrawer(inner);
        if (card.Get<IPlayFreeHowItWorksDrawer>() is null) card.Add<LudoMivelAAAPlayFreeHowItWorksDrawer>();
    }

    public static bool IsHowDrawerExpanded(Node? panel) =>
        FindDeep(panel, CardName)?.Get<IPlayFreeHowItWorksDrawer>()?.IsExpanded == true;

    public static void ApplyHowDrawerLayout(Node? panel, bool expanded)
    {
        if (FindDeep(panel, CardName) is not { } card) return;
        card.MaybeBelow("PlayFreeHowDrawerBody")?.Active = expanded;
        ConfigureHowDrawerChrome(card);
        SetDrawerCardHeight(card, MeasureHowDrawerCardHeight(card, expanded));
        if (ResolveOuterPanelScroll(panel)?.Content is { } content) Layout.Rebuild(content);
    }

    public static float MeasureHowDrawerCardHeight(Node card, bool expanded)
    {
        if (!expanded || card.MaybeChild("Inner") is not { } inner) return DrawerToggleHeight;
        Layout.Rebuild(inner.Box);
        return Layout.PreferredHeight(inner.Box) is > 1 and var height
            ? height
            : Wf(32) + DrawerToggleHeight + 3 * DrawerStepHeight;
    }

    static void ConfigureHowDrawerChrome(Node card)
    {
        card.Get<Picture>()?.Color = PanelTools.White(0.035f);
        card.Get<Outline>()?.Color = PanelTools.White(0.075f);
    }

    static void SetDrawerCardHeight(Node card, float height)
    {
        card.Get<FitContent>()?.Enabled = false;
        card.FixedHeight(height).Wide(flexible: 1);
    }

    static void UpgradeLegacyHowCardToDrawer(Node inner)
    {
        var title = inner.MaybeChild("SectionLabel")?.Hidden().Get<Label>()?.Text;
        var steps = inner.Children.Where(row => row.Name.StartsWith("PlayFreeHowStep_", StringComparison.Ordinal))
            .ToArray();
        var body = inner.EnsureColumn(0).Item("PlayFreeHowDrawerBody").Hidden()
            .EnsureColumn(Wf(10), padding: new(34, 34, 5, 34));
        foreach (var step in steps) step.SetParent(body);
        body.MoveFirst();
        CreateDrawerToggle(inner, title.Or("How Play Free Works")).MoveFirst();
        if (inner.Get<FitContent>() is { } fit) fit.Height = Fit.Preferred;
    }

    static Node CreateDrawerToggle(Node parent, string title)
    {
        var toggle = parent.Item("PlayFreeHowDrawerToggle").FixedHeight(DrawerToggleHeight)
            .RoundFace(Color.Clear).Pressable().EnsureRow(Wf(8), Alignment.Left, new(34, 34, 0, 0));
        toggle.Item("PlayFreeHowDrawerTitle").FixedHeight(Wf(18)).Share(width: 1)
            .Lettered(title, Wf(12), Color.White, TextAlign.Left);
        toggle.Item("PlayFreeHowDrawerChevron").FixedSize(Wf(18), Wf(18)).Lettered("v", Wf(14), Color.White);
        return toggle;
    }
}
