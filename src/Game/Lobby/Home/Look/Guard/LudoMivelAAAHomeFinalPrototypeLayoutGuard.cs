/*
 * Puts the home stack into its card layout and then keeps its frame there. TryInstall attaches the
 * guard to the stack; enabling it waits one frame, runs RestoreLayout in full and sets
 * hierarchyLocked. From then on OnLateUpdate holds only the StackFrame, so later changes to cards
 * or hero stay until the next enabling or a direct call to RestoreLayout.
 */
using static LudoMivel.Game.HomeDesign;

namespace LudoMivel.Game;

/// <summary>The last word on the card lobby's layout: restores it once in full, then holds its frame.</summary>
[Single, Order(26000)]
public sealed partial class LudoMivelAAAHomeFinalPrototypeLayoutGuard : Component
{
    StackFrame? frame;
    bool hierarchyLocked;
    Routine? restoreRoutine;

    /// <summary>
    /// Does nothing unless the loaded scene is home and its stack carries the prototype marker.
    /// Repeated calls keep the one guard.
    /// </summary>
    public static void TryInstall(Scene? scene)
    {
        if (scene is not { IsValid: true, IsLoaded: true, Name: SceneNames.Home }
            || Find.Named(HomeNames.Stack).FirstOrDefault() is not { } stack
            || stack.Get<LudoMivelAAAFinalPrototypeHomeMarker>() is null) return;
        DropOlderGuard(stack);
        stack.GetOrAdd<LudoMivelAAAHomeFinalPrototypeLayoutGuard>();
    }

    public static void HideHeroDots(Node? stack) => LudoMivelAAAHomeHeroSliderLayoutUtility.RemoveHeroDots(stack);

    /// <summary>
    /// Can be called from outside at any time, so it makes the frame itself if enabling has not yet
    /// done so.
    /// </summary>
    public void RestoreLayout()
    {
        (frame ??= new(Node)).Restore();
        RestoreGameGrid();
        LudoMivelAAAClassicEliteHomeCardsUtility.ApplyFromRoot(Node, renameLegacyCards: false);
        HideHeroDots(Node);
        if (Node.MaybeBelow("HeroSlider") is { } hero) RestoreHero(hero);
        Node.Switch(true);
        // Inactive cards are included, so one shown later already has its motion. Wallet cards are
        // passed over.
        foreach (var effect in Node.EachBelow<LudoMivelAAAHomeCardButtonFX>(inactive: true))
            if (effect.Kind == LudoMivelAAAHomeCardFxKind.GameCard) effect.ConfigureGameCardPrototypeMotion();
        LudoMivelAAAHomeLobbyVisibilityUtility.EnsureVisible(Node.Parent ?? Node);
    }

    protected override void OnEnable()
    {
        frame ??= new(Node);
        // Holding stops until the new restore is done, and a restore still waiting from an earlier
        // enabling is dropped.
        hierarchyLocked = false;
        restoreRoutine?.Stop();
        restoreRoutine = Run(RestoreNextFrame());
    }

    protected override void OnLateUpdate()
    {
        // The frame cannot be null here: the lock is set only after RestoreLayout, which creates
        // it.
        if (hierarchyLocked) frame!.Hold();
    }

    static void RestoreHero(Node hero)
    {
        // Slide objects bring their own badges; the shared one's dark letters would be lost on their pictures.
        if (LudoMivelAAAHomeHeroAuthoredSlidesHost.HasAuthoredSlides(hero))
            LudoMivelAAAHomeHeroSliderLayoutUtility.ApplyMascotAndActionsOnly(hero);
        else LudoMivelAAAHomeHeroSliderLayoutUtility.ApplyCleanLayout(hero);
        LudoMivelAAAHomeHeroAuthoredSlideUtility.HideSharedMascotCoveredByAuthoredSlides(hero);
        // The dice text is hidden only when it reads exactly 3, apart from spaces around it; other
        // text stays.
        if (hero.MaybeBelow("HeroMivelDiceText") is { } dice && dice.Get<Label>()?.Text.Trim() == "3")
            dice.Active = false;
        HeroActions.PaintLabels(hero);
    }

    IEnumerator RestoreNextFrame()
    {
        // Lets the rest of the current frame pass, so the restore comes after what other code sets
        // up within it.
        yield return null;
        RestoreLayout();
        hierarchyLocked = true;
    }

    void RestoreGameGrid()
    {
        if (Node.MaybeBelow("GameGrid") is not { } grid) return;
        // The height is held on every restore, while the change from grid to column below happens
        // only where a GridGroup is still present.
        LudoMivelAAAHomeModeCardLayoutUtility.HoldGridHeight(grid);
        if (grid.Get<GridGroup>() is null) return;
        // The grid goes before the column comes, so that two groups do not both place the cards.
        grid.Remove<GridGroup>();
        grid.GetOrAdd<ColumnGroup>().StackFromTop(Hpx(10));
    }
}
