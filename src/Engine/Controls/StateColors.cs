namespace LudoMivel.Engine;

/// <summary>
/// The tints of a control's graphic by the control's state, and how long it takes from one to the next.
/// </summary>
public readonly record struct StateColors()
{
    public Color Normal { get; init; } = Color.White;

    /// <summary>A pointer is over it.</summary>
    public Color Hover { get; init; } = new(0.96f, 0.96f, 0.96f);

    public Color Pressed { get; init; } = new(0.78f, 0.78f, 0.78f);

    /// <summary>It was used last, and keys go to it.</summary>
    public Color Selected { get; init; } = new(0.96f, 0.96f, 0.96f);

    public Color Disabled { get; init; } = new(0.78f, 0.78f, 0.78f, 0.5f);

    /// <summary>Above 1 the tints brighten dark graphics.</summary>
    public float Multiplier { get; init; } = 1;

    public float FadeSeconds { get; init; } = 0.1f;

    public Color Of(ControlState state) => (state switch
    {
        ControlState.Hover => Hover,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    }) * Multiplier;
}
