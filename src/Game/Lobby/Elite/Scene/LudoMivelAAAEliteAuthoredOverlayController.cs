/*
 * Recolours the Elite scene to match the sub-mode selected in the panel. OnWake applies the theme
 * once by force, and OnUpdate then compares the panel's mode with lastMode each frame, so a switch
 * of tabs needs no event. A theme replaced at run time shows only after a switch or a forced call.
 */
namespace LudoMivel.Game;

/// <summary>Elite's rules sheet, and the sub-mode's colours on whatever the scene hands to it.</summary>
[Single]
public sealed class LudoMivelAAAEliteAuthoredOverlayController() : RulesOverlay("Elite")
{
    static readonly Color IdleTab = new(1, 1, 1, 0.03f);

    [MayBeEmpty] public Picture? DuelSwitchImage, ArenaSwitchImage, HeroImage, ActionImage;
    [MayBeEmpty] public Label? DuelSwitchText, ArenaSwitchText, ActionText, ActionSubText, PrimaryPrizeText;
    public Label? RulesLinkText;
    public EliteTheme Duel = EliteTheme.Purple, Arena = EliteTheme.Cyan;

    EliteMode? lastMode;

    protected override bool IsArena => Get<LudoMivelAAAElitePanelController>()?.SelectedMode == EliteMode.Arena;

    public void ApplyTheme(bool force)
    {
        // Without a panel the colours and lastMode stay as they are, so a later frame can still
        // apply the theme.
        if (Get<LudoMivelAAAElitePanelController>()?.SelectedMode is not { } mode) return;
        if (!force && mode == lastMode) return;
        lastMode = mode;
        var (isDuel, theme) = (!IsArena, IsArena ? Arena : Duel);
        // The chosen tab gets the accent with black text, the other one the faint idle fill with
        // white text.
        ReadOnlySpan<(Graphic? Graphic, Color Color)> colours =
        [
            (DuelSwitchImage, isDuel ? theme.Accent : IdleTab), (ArenaSwitchImage, isDuel ? IdleTab : theme.Accent),
            (DuelSwitchText, isDuel ? Color.Black : Color.White), (ArenaSwitchText, isDuel ? Color.White : Color.Black),
            (HeroImage, theme.Hero), (ActionImage, theme.Accent), (ActionText, Color.Black),
            (ActionSubText, theme.SubText), (PrimaryPrizeText, theme.Light), (RulesLinkText, theme.Light),
        ];
        foreach (var (graphic, color) in colours) graphic.OrNull()?.Color = color;
    }

    protected override void OnWake()
    {
        base.OnWake();
        ApplyTheme(force: true);
    }

    protected override void OnUpdate() => ApplyTheme(force: false);
}
