namespace LudoMivel.Game;

/// <summary>Hands an entry card to the components that move and colour it in its sub-mode.</summary>
static class ClassicEntryCards
{
    public static void StyleAuthoredEntryCardState(Button card, bool selected, bool duel)
    {
        var node = card.Node;
        if (node.Get<LudoMivelClassicControl3D>() is { } depth)
        {
            depth.SetSelected(selected, duel);
            return;
        }
        if (node.MaybeBelow("ClassicEntryCheck") is { } check) check.Active = true;
        ConfigureEntryButtonMotion(card, selected, duel);
        EntryColorState own = duel
            ? node.GetOrAdd<LudoMivelAAAClassicDuelEntryColorState>()
            : node.GetOrAdd<LudoMivelAAAClassicArenaEntryColorState>();
        foreach (var state in node.All<EntryColorState>()) state.Enabled = state == own;
        own.Configure(selected);
    }

    /// <summary>A card that serves both sub-modes.</summary>
    public static void StyleEntryButton(Button card, bool selected, bool duel)
    {
        if (!LudoMivelAAAClassicPanelVisualUtility.RespectAuthoredLayoutAtRuntime)
        {
            var mode = ClassicModeLook.Of(duel);
            PlainEntryCard.Light(card.Node, ClassicPanelLook.Look, selected, duel);
            PlainEntryCard.Mark(card.Node, ClassicPanelLook.Look, selected, mode.Accent,
                mode.Accent.WithAlpha(duel ? 0.34f : 0.4f), mode.Ink);
        }
        ConfigureEntryButtonMotion(card, selected, duel);
    }

    public static void ConfigureEntryButtonMotion(Button card, bool selected, bool duel)
    {
        card.ShowsState = false;
        if (card.Get<LudoMivelClassicControl3D>() != null) return;
        if (card.Get<LudoMivelAAAPanelInteractiveFX>() is { } other) other.Enabled = false;

        var accent = ClassicModeLook.Of(duel).StateAccent;
        var fx = card.Node.GetOrAdd<LudoMivelAAAClassicButtonMotionFX>();
        fx.Enabled = fx.DriveEntryCardColors = fx.UseEntryHoverOutlineColor = true;
        fx.ClickPopEnabled = fx.SelectionUsesHoverMotion = true;
        fx.PlayTransitionOnClick = fx.AnimateAuthoredChrome = fx.MoveOnHover = false;
        fx.HoverLiftY = fx.HoverOutlineAlphaBoost = fx.PressedOutlineAlphaBoost = fx.EntrySelectedOutlineAlphaBoost = 0;
        (fx.HoverScale, fx.PressedScale, fx.Overshoot) = (1.018f, 0.955f, 0.055f);
        (fx.PressDuration, fx.ReleaseDuration, fx.OutlineTransitionDuration) = (0.055f, 0.16f, 0.14f);
        (fx.ClickPopScale, fx.ClickPopDuration, fx.ClickPopPeakFraction) = (1.035f, 0.115f, 0.38f);
        (fx.HoverOutlineDistanceBoost, fx.PressedOutlineDistanceBoost) = (0.25f, 0.55f);
        fx.EntryHoverOutlineColor = accent.WithAlpha(0.25f);
        fx.EntrySelectedOutlineColor = accent.WithAlpha(0.82f);
        fx.EntryPressedOutlineColor = accent.WithAlpha(0.95f);
        fx.RefreshBaseMotion();
        fx.RehookClick();
        fx.ConfigureEntryCardState(selected);
    }
}
