/*
 * Applies the white-state rule to one control on enabling and again at each late update, so tints
 * that other code sets in between do not last. The disabled color is put back on top of that rule.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Keeps a control untinted but for being locked, which it still shows.</summary>
[Single]
public sealed class LudoMivelSelectableTintGuard : Component
{
    Color? originalDisabledColor;

    [MayBeEmpty]
    public Control? Selectable { get; set; }

    public bool NeutralizeInteractiveTint { get; set; } = true;
    public bool PreserveDisabledColor { get; set; } = true;

    public void Apply()
    {
        if (Selectable == null || !NeutralizeInteractiveTint) return;
        TintRule.WhiteStates.ApplyTo(Selectable);
        if (PreserveDisabledColor && originalDisabledColor is { } disabled)
            Selectable.Colors = Selectable.Colors with { Disabled = disabled };
        Selectable.ShowsState = true;
    }

    protected override void OnEnable()
    {
        Selectable = Selectable.OrNull() ?? Get<Control>();
        // Must be read before the first Apply, which may replace it. Later enablings keep the
        // first color found.
        originalDisabledColor ??= Selectable?.Colors.Disabled;
        Apply();
    }

    protected override void OnLateUpdate() => Apply();
}
