/*
 * Fits a panel together from its edges inward: chrome at the top, footer at the bottom, and the
 * scroll cut to what is left. ApplyGenericPanelScrollRepair runs the full pass, which sets the
 * frame first and then the header buttons, the click handling and the scroll position. The bottom
 * edge of the scroll is first set to plain padding and then set again by PanelFooter, which knows
 * how high the footer came out. The profile editor leaves this path for
 * SanitizeEditProfileInCardActions and ends without a footer.
 */
namespace LudoMivel.Game;

// The fixed frame of a panel: chrome at the top, footer at the bottom, the scroll between them.
public static partial class LudoMivelAAAFinalPrototypeLayoutCommon
{
    internal const string EditProfilePanel = "EditProfilePanel";

    public static Node? GetOrCreatePanelFooter(Node? inner) => inner == null ? null : PanelFooter.Ensure(inner);

    public static void LayoutChromeAndScrollViewport(
        Node? panelRoot, string chromeName, string headerName, float padTop, float padBottom, float padX,
        float chromeScrollGap)
    {
        if (panelRoot == null || FindPanelShellInner(panelRoot) is not { } inner) return;
        // Both must be direct children of the inner node. If either is missing the method stops
        // here, so the footer is not laid out from this call either.
        if (inner.MaybeChild(chromeName) is not { } chrome || inner.MaybeChild("Scroll") is not { } scroll) return;

        // The width is a difference from the parent: a padX of 42 makes the chrome 84 units
        // narrower, 42 on each side.
        chrome.Box.HangFromTop().Put(new(0, -padTop), new(-2 * padX, HeaderChromeHeight));
        (panelRoot.MaybeBelow(headerName) ?? chrome.Children.FirstOrDefault())?.Box.FillParent();
        // With the shared constants the top inset is 152.3 + 48 + 12, about 212 units.
        scroll.Box.FillParent().Stretch(padX, padBottom, padX, HeaderChromeHeight + padTop + chromeScrollGap);
        EnsureScrollRectConfigured(scroll.Get<ScrollView>());
        chrome.MoveLast();
        LayoutFooterChromeAndInsetScroll(panelRoot, padBottom, padX, chromeScrollGap);
    }

    /// <summary>Moves the panel's one main button into the footer and ends the scroll above it.</summary>
    public static void LayoutFooterChromeAndInsetScroll(
        Node? panelRoot, float padBottom, float padX, float footerScrollGap)
    {
        if (panelRoot == null) return;
        if (panelRoot.Name == EditProfilePanel) SanitizeEditProfileInCardActions(panelRoot);
        else PanelFooter.Of(panelRoot)?.LayOut(padBottom, padX, footerScrollGap);
    }

    public static void EnsureModePanelFooterCtas(Node? panelRoot)
    {
        if (panelRoot == null) return;
        LayoutFooterChromeAndInsetScroll(panelRoot, PadBottom, PadX, ChromeScrollGap);
        // The first name that exists wins, so a cup button hides the others from this step.
        StretchPrimaryButtonLabel(panelRoot
            .FirstBelow("CupMainButton", "CombatMainButton", "DuelFindMatchButton", "ArenaFindMatchButton")?.Box);
    }

    /// <summary>The profile editor has no footer: Save and Cancel end its details card.</summary>
    public static void SanitizeEditProfileInCardActions(Node? panelRoot)
    {
        if (panelRoot == null) return;
        if (FooterButtons.EditProfileCard(panelRoot) is { } card)
            foreach (var name in (ReadOnlySpan<string>)["EditProfileSaveButton", "EditProfileCancelButton"])
            {
                // Each button goes to the end in turn, so Cancel lands after Save.
                var button = panelRoot.MaybeBelow(name);
                button?.SetParent(card);
                button?.MoveLast();
            }
        // Comes after the loop, so that buttons which sat in the footer are already in the card
        // when it goes.
        FindPanelShellInner(panelRoot)?.MaybeChild(PanelFooterName)?.Destroy();
        if (ResolveOuterPanelScroll(panelRoot) is { Box: var scroll })
            scroll.OffsetMin = scroll.OffsetMin with { Y = PadBottom };
    }

    /// <summary>The layout of every panel that has none of its own.</summary>
    public static void ApplyGenericPanelScrollRepair(Node? panelRoot, string? panelName, bool scrollToTop)
    {
        if (panelRoot == null || string.IsNullOrWhiteSpace(panelName)) return;
        var chromeName = panelName + "Chrome";
        // The chrome is known by name, as "ShopPanel" gives "ShopPanelChrome". Without one the
        // scroll keeps its place and only its settings are repaired.
        if (panelRoot.MaybeBelow(chromeName) is null) EnsureScrollRectConfigured(ResolveOuterPanelScroll(panelRoot));
        else
            LayoutChromeAndScrollViewport(
                panelRoot, chromeName, panelName + "Header", PadTop, PadBottom, PadX, ChromeScrollGap);

        // Needed even after the branch above, because a panel without chrome has had no footer
        // pass yet.
        if (panelName == EditProfilePanel) SanitizeEditProfileInCardActions(panelRoot);
        else LayoutFooterChromeAndInsetScroll(panelRoot, PadBottom, PadX, ChromeScrollGap);

        EnsurePanelHeaderButtons(panelRoot, panelName);
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panelRoot);
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(panelRoot);
        // Waits until the frame is set, since the top is worked out from the final sizes.
        if (scrollToTop) SafeScrollToTop(ResolveOuterPanelScroll(panelRoot));
        LudoMivelAAAHomePanelHeroChromeUtility.ApplyUnderRoot(panelRoot);
    }

    public static void RepairHeroSummaryRow(Node? heroRoot)
    {
        if (heroRoot != null) ShortHero.Repair(heroRoot);
    }

    public static void FixHeroSummaryCopyTexts(Node? copyRoot)
    {
        if (copyRoot != null) ShortHero.FixCopy(copyRoot);
    }
}
