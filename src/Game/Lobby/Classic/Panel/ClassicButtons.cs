/*
 * Prepares buttons in two separate steps: PrepareForInput decides what receives the tap, and
 * RefreshClassicButtonFx sets up how buttons and the hero board move. The panel view calls the
 * first for each button it wires and the second after wiring; the entry cards go through the first
 * when they are filled for the first time.
 */
namespace LudoMivel.Game;

/// <summary>Makes the panel's buttons take taps, and gives each its motion.</summary>
static class ClassicButtons
{
    /// <summary>Its face takes the taps and nothing on it does; a text alone keeps its face unseen.</summary>
    public static void PrepareForInput(Button button, bool isTextOnly = false)
    {
        (button.Enabled, button.CanBeSelected) = (true, false);
        // The target graphic is the face if it is a picture; otherwise it is a picture on the
        // button itself.
        var face = button.TargetGraphic as Picture ?? button.Get<Picture>();
        foreach (var graphic in button.Node.EachBelow<Graphic>(inactive: true)) graphic.TakesHits = graphic == face;
        // A face with alpha 0 is raised to 0.04, one with 0.5 stays as it is, and a text-only
        // button always gets 0.001.
        if (face != null && (isTextOnly || face.Color.A < 0.02f))
            face.Color = face.Color.WithAlpha(isTextOnly ? 0.001f : 0.04f);
    }

    /// <summary>The entry cards get their motion with their look.</summary>
    public static void RefreshClassicButtonFx(Node panel)
    {
        foreach (var button in panel.AllBelow<Button>(inactive: true)) Move(button);
        foreach (var board in panel.SelfAndBelow())
            if (board.Name == "ClassicHeroBoard") Float(board.GetOrAdd<LudoMivelAAAClassicHeroBoardMotionFX>());
    }

    static void Move(Button button)
    {
        button.ShowsState = false;
        // A button with this control keeps its own motion; only its state display has been
        // switched off.
        if (button.Get<LudoMivelClassicControl3D>() != null) return;
        button.Get<LudoMivelAAAPanelInteractiveFX>()?.Enabled = false;
        // Wiring can be repeated, so an effect from an earlier pass is reused and set again.
        var fx = button.Node.GetOrAdd<LudoMivelAAAClassicButtonMotionFX>();
        (fx.HoverScale, fx.PressedScale, fx.ClickPopScale) = button.Node.Name switch
        {
            "ClassicDuelSwitch" or "ClassicArenaSwitch" => (1.026f, 0.94f, 1.045f),
            "ClassicPanelBackButton" or "ClassicPanelHistoryButton" => (1.075f, 0.9f, 1.09f),
            "ClassicEntryRulesLink" => (1.035f, 0.95f, 1.045f),
            "ClassicFixedActionButton" => (1.024f, 0.94f, 1.05f),
            _ => (1.02f, 0.95f, 1.04f),
        };
        (fx.Overshoot, fx.HoverLiftY, fx.MoveOnHover) = (0.06f, 0, false);
        (fx.PressDuration, fx.ReleaseDuration, fx.ClickPopDuration) = (0.055f, 0.16f, 0.115f);
        fx.PlayTransitionOnClick = button.Node.Name == "ClassicFixedActionButton";
        fx.Enabled = true;
        fx.RefreshBaseMotion();
        fx.RehookClick();
    }

    static void Float(LudoMivelAAAClassicHeroBoardMotionFX fx)
    {
        (fx.Enabled, fx.HoverScale, fx.HoverRotationSpeed) = (true, 1.04f, 28);
        (fx.IdleLift, fx.IdleTilt, fx.IdleSpeed) = (2.4f, 1.25f, 1.05f);
    }
}
