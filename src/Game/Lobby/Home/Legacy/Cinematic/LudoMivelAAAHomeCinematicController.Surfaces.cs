/*
 * Opens and closes sheets, overlays and tab panels by fading a group and moving a card between a
 * hidden and a resting place. Each opening or closing works out a Slide, or null where no card
 * moves, and hands Play one callback for the steps and one for the end. SlideOf records where a
 * card rests and Rest forgets it after the movement, so the two belong together. Overlays share
 * one routine and the dim node, while sheets and tab panels start routines that are not kept.
 */
namespace LudoMivel.Game.Legacy;

// Sheets, overlays and tab panels. In fast navigation every movement takes no time.
public sealed partial class LudoMivelAAAHomeCinematicController
{
    const float SheetDrop = 520, LeastOverlayDrop = 420, Dimmed = 0.62f;

    /// <summary>
    /// The order carries meaning: OverlayCard slides the cards at index 0 and 1 and lets the later
    /// ones grow. It also decides which card is taken when an overlay has several.
    /// </summary>
    static readonly string[] OverlayCards =
        ["PurchaseSummarySheet", "HistoryCenterDetailSheet", "OverlayCard", "MatchmakingCard"];

    public float sheetOpenDuration = 0.52f, sheetCloseDuration = 0.42f, utilityPanelCloseDuration = 0.01f;
    public float overlayDuration = 0.52f, tabPanelOpenDuration = 0.18f, tabPanelOpenLiftCssPx = 10;

    // Where each card in motion rests; read from a moving card, it would creep with every quick reopening.
    readonly Dictionary<Box, Vector2> rests = [];
    Routine? overlayRoutine;

    Node? Dim => Node.MaybeBelow(HomeNames.Dim);

    public void PlaySheetOpen(Node? panel, FadeGroup? group, Box? sheet)
    {
        if (panel == null) return;
        LudoMivelCinematicSfx.PlayPanelOpen();
        panel.Active = true;
        group?.SetShown(true);
        var slide = SheetSlide(panel, sheet);
        Play(sheetOpenDuration, EaseOutExpo, share => Show(group, slide, share), () => Rest(slide));
    }

    /// <summary>
    /// Calls done even without a panel, so a caller that continues from there is not left waiting.
    /// </summary>
    public void PlaySheetClose(Node? panel, FadeGroup? group, Box? sheet, Action? done)
    {
        if (panel == null)
        {
            done?.Invoke();
            return;
        }
        LudoMivelCinematicSfx.PlayPanelClose();
        if (UseInstantNavigationSurfaces) group?.SetTouchable(false);
        var seconds = HomeNames.InstantUtilities.Contains(panel.Name) ? utilityPanelCloseDuration : sheetCloseDuration;
        var slide = SheetSlide(panel, sheet);
        // At the end the panel is switched off first, so putting the card back and the alpha to 1
        // does not show. The callback comes last and finds the panel closed; in fast navigation it
        // runs before this method returns.
        Play(Math.Max(seconds, 0.01f), Ease.Out, share => Show(group, slide, 1 - share), () =>
        {
            panel.Active = false;
            Rest(slide);
            group?.Alpha = 1;
            done?.Invoke();
        });
    }

    public void PlayOverlayOpen(Node? overlay)
    {
        if (overlay == null) return;
        LudoMivelCinematicSfx.PlayPanelOpen();
        // An overlay movement cut short here does not reach its finish callback, so an unfinished
        // closing cannot switch off the overlay that is now opening.
        overlayRoutine?.Stop();
        overlay.Switch(true);
        Dim?.Switch(true);
        var (card, slide) = OverlayCard(overlay);
        overlayRoutine = Play(overlayDuration, EaseOutExpo, share =>
        {
            Show(overlay.Get<FadeGroup>(), slide, share);
            Dim?.GetOrAdd<FadeGroup>().Alpha = Dimmed * share;
            card?.Scale = new(slide is null ? float.Lerp(Small, 1, share) : 1);
        }, () => Rest(slide));
    }

    public void PlayOverlayClose(Node? overlay, Action? done)
    {
        if (overlay == null)
        {
            done?.Invoke();
            return;
        }
        LudoMivelCinematicSfx.PlayPanelClose();
        overlayRoutine?.Stop();
        var (card, slide) = OverlayCard(overlay);
        // A growing card closed halfway through its opening shrinks from the scale it has reached,
        // not from full size.
        var start = card?.Scale ?? Vector2.One;
        overlayRoutine = Play(0.75f * overlayDuration, Ease.Out, share =>
        {
            Show(overlay.GetOrAdd<FadeGroup>(), slide, 1 - share);
            Dim?.GetOrAdd<FadeGroup>().Alpha = (1 - share) * (slide is null ? 0.68f : Dimmed);
            if (slide is null) card?.Scale = Vector2.Lerp(start, new(0.96f), share);
        }, () =>
        {
            overlay.Switch(false);
            HideDimOverlayInstant();
            Rest(slide);
            card?.Scale = Vector2.One;
            done?.Invoke();
        });
    }

    public void PlayBasePanelOpen(Node? panel, FadeGroup? group) => PlayTabPanelOpen(panel, group, walletIntro: false);

    public void PlayTabPanelOpen(Node? panel, FadeGroup? group, bool walletIntro)
    {
        if (panel == null) return;
        LudoMivelCinematicSfx.PlayPanelOpen();
        panel.Active = true;
        group?.SetShown(true);
        var lift = HomeDesign.Hpx(tabPanelOpenLiftCssPx > 0 ? tabPanelOpenLiftCssPx : 10);
        // The card must be a direct child named SheetCard; without one the panel just fades.
        var slide = panel.MaybeChild("SheetCard")?.Box is { } card ? SlideOf(card, rest => rest.Y - lift) : null;
        Play(tabPanelOpenDuration > 0 ? tabPanelOpenDuration : 0.18f, Ease.Out,
            share => Show(group, slide, share), () =>
        {
            Rest(slide);
            // The wallet's items start their own intro after the panel has come to rest, so the
            // two movements do not overlap.
            if (walletIntro) PlayWalletContentIntro(panel);
        });
    }

    public void HideDimOverlayInstant()
    {
        Dim?.Get<FadeGroup>()?.SetShown(false);
        Dim?.Active = false;
    }

    /// <summary>
    /// Sliding is skipped for two panels by name, and for a sheet anchored to all four sides whose
    /// corner offsets are at most 2 long.
    /// </summary>
    static bool ShouldFadeSheetOnly(Node panel, Box sheet) => panel.Name is "DuelPanel" or "EditProfilePanel"
        || (sheet.AnchorMin == Vector2.Zero && sheet.AnchorMax == Vector2.One
            && sheet.OffsetMin.Length() <= 2 && sheet.OffsetMax.Length() <= 2);

    /// <summary>
    /// A share of 0 is hidden and 1 is fully shown; closings pass 1 - share to run the same path
    /// backwards.
    /// </summary>
    static void Show(FadeGroup? group, Slide? slide, float share)
    {
        group.OrNull()?.Alpha = share;
        slide?.Card.Position = Vector2.Lerp(slide.Hidden, slide.Visible, share);
    }

    /// <summary>None for a sheet that fills its panel and only fades.</summary>
    Slide? SheetSlide(Node panel, Box? sheet)
    {
        if (sheet is null) return null;
        if (!ShouldFadeSheetOnly(panel, sheet)) return SlideOf(sheet, rest => rest.Y - SheetDrop);
        (sheet.Pivot, sheet.Scale) = (Anchor.Middle, Vector2.One);
        sheet.Stretch();
        return null;
    }

    /// <summary>The first two kinds of card rise from below; the others grow in place.</summary>
    (Box? Card, Slide? Slide) OverlayCard(Node overlay)
    {
        var card = OverlayCards.Select(overlay.MaybeChild).FirstOrDefault(found => found is not null)?.Box;
        if (card is null || Array.IndexOf(OverlayCards, card.Node.Name) > 1) return (card, null);
        // Has to come before SlideOf, since the hidden position is worked out from the card's
        // height.
        Layout.Settle();
        // This Y is absolute, not measured from the resting place: a card 300 high hides at -420,
        // one 600 high at -600.
        return (card, SlideOf(card, _ => -Math.Max(card.Height, LeastOverlayDrop)));
    }

    Slide SlideOf(Box card, Func<Vector2, float> hiddenY)
    {
        card.Scale = Vector2.One;
        // TryAdd keeps the place recorded by a movement that was cut short. A sheet that rests at
        // Y 0 and is caught at -200 still gets 0 as visible and -520 as hidden, rather than -200
        // and -720.
        rests.TryAdd(card, card.Position);
        return new(card, rests[card], rests[card] with { Y = hiddenY(rests[card]) });
    }

    void Rest(Slide? slide)
    {
        if (slide is null) return;
        slide.Card.Position = slide.Visible;
        rests.Remove(slide.Card);
    }

    /// <summary>
    /// With fast navigation on, the end state is shown and finish runs at once; the null returned
    /// means there is no routine to stop later.
    /// </summary>
    Routine? Play(float seconds, Func<float, float> ease, Action<float> show, Action finish)
    {
        if (!UseInstantNavigationSurfaces) return Run(Steps());
        show(1);
        finish();
        return null;

        IEnumerator Steps()
        {
            show(0);
            yield return UIEase.Tween(this, seconds, show, ease);
            finish();
        }
    }

    sealed record Slide(Box Card, Vector2 Visible, Vector2 Hidden);
}
