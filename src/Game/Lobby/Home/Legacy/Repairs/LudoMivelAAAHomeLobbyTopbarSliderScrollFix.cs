/*
 * Moves an older lobby's stack into a vertical scroll, then has OlderLobbyLook and OlderHeroLook
 * restyle it. ApplyOnHomeSceneLoad acts only where NeedsRepair finds the old shape, while
 * TryApplyFromRoot skips that test and returns whether Apply ran. Both give way to a later form of
 * the lobby, and both need the content and the stack below the root.
 */
using Marker = LudoMivel.Game.LudoMivelAAAFinalPrototypeHomeMarker;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Puts an older lobby into a scroll and restyles it. <see cref="LudoMivelAAAHomeFinalPrototypeLayoutGuard"/> replaced
/// it; shown in "Legacy.Home.Repaired".
/// </summary>
public static class LudoMivelAAAHomeLobbyTopbarSliderScrollFix
{
    public const float ContentWidth = 984;
    const string Scroll = "HomeScroll";
    const float Side = 48, WidestDot = 50;

    static readonly string[] Backgrounds =
        ["AAA_Background", "ArtboardTopGlow", "ArtboardBottomGlow", "ArtboardMidSheen", "ArtboardTopSheen"];

    /// <summary>Which of the later forms the lobby has, if any.</summary>
    static string? LaterForm => Marker.IsActiveHome() ? "final prototype home lobby is"
        : LudoMivelAAAHomeHeroAuthoredSlideUtility.UsesAuthoredPhysicalSlides() ? "physical authored hero slides are"
        : Marker.UsesTextSwapHeroCarousel() ? "text-swap hero slider is"
        : null;

    public static void ApplyOnHomeSceneLoad()
    {
        var root = Find.Named(LudoMivelHomeSystem.HomeRootName).FirstOrDefault();
        if (LaterForm is null && PartsOf(root) is var (content, stack) && NeedsRepair(content, stack))
            Apply(content, stack, root!);
    }

    public static bool TryApplyFromRoot(Node? root)
    {
        if (root == null) return false;
        if (LaterForm is { } form)
        {
            Log.Info($"[HomeLobbyFix] Skipped — {form} active.");
            return false;
        }
        if (PartsOf(root) is not var (content, stack)) return false;
        Apply(content, stack, root);
        return true;
    }

    /// <summary>
    /// A missing scroll is enough by itself. With one in place the hero decides: an old slide or
    /// track directly under it, or an online dot wider than 50, where 50 itself still passes.
    /// Without a hero the dot is not looked at.
    /// </summary>
    public static bool NeedsRepair(Node content, Node stack)
    {
        if (stack.Get<Marker>() is not null || Marker.ShouldSkipLegacyHeroPanelRotator()) return false;
        if (content.MaybeChild(Scroll) is null) return true;
        return stack.MaybeBelow("HeroSlider") is { } hero
            && (hero.MaybeChild("HeroSlide_0") is not null
                || (hero.MaybeChild("HeroTrack") is not null && hero.MaybeBelow("HeroBreathInner") is not null)
                || stack.MaybeBelow("OnlineNowDot")?.Box.Width > WidestDot);
    }

    public static void Apply(Node content, Node stack, Node root)
    {
        PutIntoScroll(content, stack);
        OlderLobbyLook.Apply(stack);
        OlderHeroLook.Apply(stack);
        // It would bind the repaired lobby anew.
        root.Get<LudoMivelAAAHomeLobbyActionBinder>()?.Destroy();
    }

    static (Node Content, Node Stack)? PartsOf(Node? root) =>
        root?.MaybeBelow(HomeNames.Content) is { } content && root.MaybeBelow(HomeNames.Stack) is { } stack
            ? (content, stack)
            : null;

    static void PutIntoScroll(Node content, Node stack)
    {
        var scroll = content.MaybeChild(Scroll)?.Get<ScrollView>()
            ?? content.Item(Scroll).With(made => made.Filled("Viewport")).Add<ScrollView>();
        scroll.Box.Stretch();
        var viewport = (scroll.Viewport ??= scroll.Node.MaybeChild("Viewport")?.Box)?.Node;
        // The almost clear picture gives the viewport a surface that takes hits, so a drag that
        // starts between the cards still reaches the scroll.
        if (viewport?.GetOrAdd<Picture>() is { } face) (face.Color, face.TakesHits) = (new(1, 1, 1, 0.001f), true);
        viewport?.Remove<ClipShape>();
        viewport?.GetOrAdd<ClipRect>();

        if (stack.Parent != (viewport ?? scroll.Node)) stack.SetParent(viewport ?? scroll.Node);
        // The stack is 2 * 48 = 96 narrower than the viewport: one of 1080 leaves 984, which is
        // ContentWidth. The height of 2400 is only a start, as FitHeightOnly below lets the
        // content decide.
        stack.Box.HangFromTop().Put(Vector2.Zero, new(-2 * Side, 2400));
        stack.GetOrAdd<FadeGroup>().SetShown(true);
        stack.Stacking(spacing: 23)?.Padding = new(0, 0, 105, 60);
        stack.GetOrAdd<FitContent>().FitHeightOnly();
        (scroll.Content, scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (stack.Box, false, true, true);
        (scroll.Movement, scroll.Sensitivity) = (ScrollMovement.Elastic, 42);
        (scroll.HorizontalBar, scroll.VerticalBar) = (null, null);

        // Moving the names to the front in reverse leaves them in the list's order, with
        // "AAA_Background" first. The scroll and then the drawer's shade and menu go to the end,
        // because later siblings lie above earlier ones and the open drawer must cover the scroll.
        foreach (var name in Enumerable.Reverse(Backgrounds)) content.MaybeChild(name)?.MoveFirst();
        scroll.Node.MoveLast();
        content.MaybeChild("HomeDrawerShade")?.MoveLast();
        content.MaybeChild("HomeDrawerMenu")?.MoveLast();
        Layout.Rebuild(stack.Box);
    }
}
