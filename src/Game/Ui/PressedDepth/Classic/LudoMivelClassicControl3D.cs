/*
 * Shows a Classic button in its pressed, hovered or resting look and lays the choice and its mode
 * over that. SetSelected and SetMode store the flags and redraw at once. Show lets the base class
 * paint the surface, then passes the same look to ClassicChrome for the inner layers, the switch
 * label and the entry texts. The choice is kept in IsSelected, so a chosen card can still be
 * hovered and pressed.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>The entry cards, mode switches and buttons of the Classic panel; chosen, they wear their mode.</summary>
[Single, Order(35200), Needs(typeof(Button))]
public sealed class LudoMivelClassicControl3D() : PressedDepthControl(Rules)
{
    /// <summary>
    /// ColorsLabels is off because Show colours the texts itself through the chrome.
    /// </summary>
    static readonly DepthRules Rules = Locked with
    {
        Normal = new(RestFace, Bronze.WithAlpha(0.55f), Amber.WithAlpha(0.22f), drop: 2),
        Hover = new(HoverFace, Bronze.WithAlpha(0.9f), Amber.WithAlpha(0.52f), drop: 3, scale: 1.012f)
        {
            Font = Color.Black,
        },
        Pressed = new(PressedFace, Bronze.WithAlpha(0.72f), Amber.WithAlpha(0.34f), drop: 1, scale: 0.975f)
        {
            Font = Color.Black,
        },
        Selected = new(RestFace, ClassicChromeLook.Honey, Amber.WithAlpha(0.34f), drop: 2) { Font = Color.Black },
        Timing = DepthTiming.AtOnce,
        Lock = DepthLock.UntilDrawn,
        Tint = TintRule.WhiteStates | TintRule.NoFade | TintRule.Off,
        ColorsLabels = false,
        Replaces =
        [
            "LudoMivelAAAClassicButtonMotionFX", nameof(LudoMivelAAAPanelInteractiveFX),
            "LudoMivelAAAClassicDuelEntryColorState", "LudoMivelAAAClassicArenaEntryColorState",
        ],
    };

    /// <summary>
    /// Unset until FindParts has run; LookOf needs it once the control is chosen, and Show each
    /// time.
    /// </summary>
    ClassicChrome parts = null!;
    bool isArena;

    public ClassicChromeLook Chrome { get; set; } = new();

    public bool ApplyEntryFontColorToAllText { get; set; } = true;

    public Color EntrySelectedHoverFontColor { get; set; } = Color.Black;

    public bool IsSelected { get; private set; }

    Color Accent => isArena ? Chrome.ArenaSelectedAccent : Chrome.DuelSelectedAccent;

    public void SetSelected(bool value, bool isDuel)
    {
        // Stored before SetMode, whose redraw already reads it.
        IsSelected = value;
        SetMode(isDuel);
    }

    public void SetMode(bool isDuel)
    {
        isArena = !isDuel;
        ApplyImmediate(State);
    }

    protected override void FindParts() => parts = new ClassicChrome(Node, TargetGraphic);

    protected override DepthLook LookOf(DepthState state)
    {
        var look = base.LookOf(state);
        if (!IsSelected) return look;
        // A chosen switch or button changes only its outline, to the accent of its mode.
        if (!parts.IsEntry) return look with { Outline = Accent.WithAlpha(Chrome.SelectedOutlineAlpha) };
        // A chosen entry keeps the outline and drop of Selected but moves with the state: hovered,
        // it takes the hover card, a scale of 1.012 and its own hover font.
        return Selected with
        {
            Card = state == DepthState.Normal ? Selected.Card : look.Card,
            Font = state == DepthState.Hover ? EntrySelectedHoverFontColor : Selected.Font,
            Scale = look.Scale,
        };
    }

    protected override void Show(DepthState state, bool isNew)
    {
        base.Show(state, isNew);
        SwitchEffectsOn();
        var look = LookOf(state);
        // The resting card colour goes along for the glows, which fall back to it when the control
        // is neither chosen nor touched.
        parts.ShowLayers(Chrome, state, IsSelected, Accent, look.Card, Normal.Card);
        parts.ShowSwitchLabel(state, IsSelected, Accent, isNew);
        if (ApplyEntryFontColorToAllText) parts.ShowEntryTexts(look.Font, isNew);
    }
}
