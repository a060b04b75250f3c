/*
 * Sways the icon and arrow of a mode button around their rest poses, faster and wider while the
 * button is hovered or selected, and shrinks them while it is pressed. Configure finds the two
 * parts by the button's node name and stores their poses. Pointer and selection events set flags
 * and a click stores a time; OnLateUpdate turns these into one pose per part. OnDisable puts the
 * parts back, so that the next OnEnable can take their rest poses afresh.
 */
namespace LudoMivel.Game;

/// <summary>Keeps the icon and the arrow of a mode's main button alive, and lets them leap on a click.</summary>
[Single]
public sealed class LudoMivelAAAModeSubmitIconMotion
    : Component, IPointerEnter, IPointerLeave, IPointerPress, IPointerRelease, ISelect, IDeselect
{
    public const float ClickBurstDuration = 0.42f;

    internal static readonly (string Button, string Dice, string Kite)[] Parts =
    [
        ("ClassicFixedActionButton", "ClassicCtaIconGlyph", "ClassicCtaArrow"),
        ("EliteFixedActionButton", "EliteCtaIconGlyph", "EliteCtaArrow"),
        ("CupMainButton", "CupMainButtonIcon", "CupMainButtonArrow"),
        ("CombatMainButton", "CombatMainButtonIcon", "CombatMainButtonArrow"),
    ];

    Pose? dice, kite;
    bool hovered, pressed, selected;
    /// <summary>
    /// Far enough back that no burst shows before the first click: at clock 0 the share is 100 /
    /// 0.42, well past 1.
    /// </summary>
    double clickBurstStart = -100;

    /// <summary>
    /// A node without a button counts as interactable too.
    /// </summary>
    bool IsInteractable => Get<Button>() is not { Interactable: false };

    public static void InstallRuntimeBootstrap()
    {
        if (Find.First<LudoMivelAAAModeSubmitIconMotionBootstrap>(inactive: true) is not null) return;
        var node = new Node("LudoMivel_ModeSubmitIconMotionRuntime");
        node.KeepAcrossLoads();
        node.Add<LudoMivelAAAModeSubmitIconMotionBootstrap>();
    }

    public void Configure()
    {
        foreach (var (button, diceName, kiteName) in Parts)
        {
            if (button != Node.Name) continue;
            // Configure is called again on later passes, when the parts may be in mid-sway. The
            // first pose found is kept, or the rest pose would drift.
            dice ??= Pose.Of(Node.MaybeBelow(diceName)?.Box);
            kite ??= Pose.Of(Node.MaybeBelow(kiteName)?.Box);
        }
        Get<Button>()?.Clicked.AddOnce(PlayClickBurst);
    }

    public void PlayClickBurst()
    {
        if (IsInteractable) clickBurstStart = App.Clock.UnscaledTime;
    }

    public void OnPointerEnter(PointerEvent pointer) => hovered |= IsInteractable;

    /// <summary>
    /// Leaving also ends the press, so a finger that slides off does not leave the parts shrunk.
    /// </summary>
    public void OnPointerLeave(PointerEvent pointer) => hovered = pressed = false;

    public void OnPointerPress(PointerEvent pointer) => pressed |= IsInteractable;

    public void OnPointerRelease(PointerEvent pointer) => pressed = false;

    public void OnSelect() => selected |= IsInteractable;

    public void OnDeselect() => pressed = selected = false;

    protected override void OnEnable()
    {
        dice = kite = null;
        Configure();
    }

    protected override void OnDisable()
    {
        Get<Button>()?.Clicked.Remove(PlayClickBurst);
        dice?.Show();
        kite?.Show();
        hovered = pressed = selected = false;
    }

    protected override void OnLateUpdate()
    {
        // It invites to a tap, so it rests under a sheet too.
        if ((dice is null && kite is null) || Get<Button>() is { IsWithinReach: false }) return;
        var now = App.Clock.UnscaledTime;
        var (speed, reach) = hovered || selected ? (1.55f, 1.45f) : (1, 1);
        var burst = (float)(now - clickBurstStart) / ClickBurstDuration;
        // Halfway, 0.21 seconds after the click, burst is 0.5 and pulse peaks at 1: the icon gets
        // 4.5 more lift and 16 percent more scale. From burst 1 on, both values are 0 again.
        var (pulse, spin) = burst is >= 0 and < 1 ? (MathF.Sin(MathF.PI * burst), Ease.Out(burst) * 360) : (0, 0);
        // Each button has its own phase, so that two never move as one.
        var time = speed * (Node.Id % 997 * 0.017 + now);

        dice?.Show(
            lift: reach * 1.8f * Sway(2.6) + 4.5f * pulse,
            turn: reach * (7.5f * Sway(2.15) + 2.5f * Sway(3.75)) + spin,
            scale: (1 + 0.032f * Sway(2.8)) * (1 + 0.16f * pulse) * (pressed ? 0.88f : 1));
        kite?.Show(
            turn: -4.5f * reach * Sway(1.75) - 12 * pulse,
            scale: (1 + 0.028f * (float)Math.Cos(2 * time)) * (1 + 0.14f * pulse) * (pressed ? 0.9f : 1));

        float Sway(double rate) => (float)Math.Sin(rate * time);
    }
}
