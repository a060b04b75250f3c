/*
 * Draws a filter chip in one of two ways, chosen by whether RaisedSurface is set. Without it the
 * base class paints the card from the rules below; with it ShowRaised colours the surface gold or
 * navy and inks the labels to match. FindParts also points the button at the surface, so
 * RaisedSurface has to be set before the parts are looked up. Neither way draws anything when the
 * screen has an Activity owner.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>A filter chip of the notifications: a plain card, or a raised surface that turns gold.</summary>
[Single, Order(34500), Needs(typeof(Button))]
public sealed class LudoMivelNotificationFilterControl3D() : SelectableDepthControl(Rules)
{
    static readonly DepthRules Rules = Locked with
    {
        Normal = new(Color.Hex("#20201C"), Sun.WithAlpha(0.28f), Flame.WithAlpha(0.3f), drop: 2)
        {
            Font = Color.Hex("#B7B4AA"),
        },
        Hover = new(Color.Hex("#282720"), Sun.WithAlpha(0.72f), Flame.WithAlpha(0.78f), drop: 5, scale: 1.01f),
        Pressed = new(Color.Hex("#181814"), Flame, Flame, drop: 1, scale: 0.98f),
        Selected = new(Sun, Sun.WithAlpha(0.72f), Flame.WithAlpha(0.72f), drop: 3) { Font = OnSun },
        Replaces =
        [
            nameof(LudoMivelAAAPanelInteractiveFX), "LudoMivelAAAHistoryFilterChipVisual",
            "LudoMivelAAAHistoryButtonFx",
        ],
    };

    [MayBeEmpty]
    public HomeReferenceSurface? RaisedSurface { get; set; }

    /// <summary>Its raised surface is gold, chosen or not.</summary>
    public bool PrimaryAction { get; set; }

    protected override void FindParts()
    {
        if (RaisedSurface == null) return;
        // Relies on the Button that the Needs attribute asks for.
        TargetGraphic = Get<Button>()!.TargetGraphic = RaisedSurface;
        foreach (var label in Labels) LudoMivelButtonTypography.ApplyFont(label);
    }

    protected override void Show(DepthState state, bool isNew)
    {
        if (ScreenOwners.Of(Node, ScreenKind.Activity) is not null) return;
        // Gold goes by the resting state and not by the passing one, so hovering or pressing does
        // not turn a navy chip gold.
        if (RaisedSurface == null) base.Show(state, isNew);
        else ShowRaised(RaisedSurface, PrimaryAction || RestingState == DepthState.Selected, isNew);
    }

    void ShowRaised(HomeReferenceSurface surface, bool isActive, bool isNew)
    {
        var look = isActive ? ActivityRaisedFace.Gold : ActivityRaisedFace.Navy;
        (surface.Top, surface.Bottom, surface.Color) = (look.Top, look.Bottom, Color.White);
        // Hover and press show in the rim alone, on gold and navy alike.
        surface.Rim = IsInside || IsPressed ? AppVisualPalette.GoldRim : look.Rim;
        ShowRestingScale();
        foreach (var label in Labels)
        {
            // Icons keep their own colours.
            if (AppVisualTypography.IsIcon(label)) continue;
            // The label's alpha is carried over: one at 0.5 turns black or white at 0.5.
            LabelInk.Ask(label, (isActive ? Color.Black : Color.White).WithAlpha(label.Color.A), isNew);
            (label.IgnoreTagColors, label.HasGradient) = (isActive, false);
        }
    }
}
