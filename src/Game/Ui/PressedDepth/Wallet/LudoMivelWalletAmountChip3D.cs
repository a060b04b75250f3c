/*
 * Picking is routed through the depth states: ShowSelection sends the chip to its RestingState,
 * and LookOf builds the look of the Selected state from three properties, leaving other states to
 * the base.
 */
using static LudoMivel.Game.DepthPalette;

namespace LudoMivel.Game;

/// <summary>A quick amount of the wallet's forms; the chosen one stays pressed in.</summary>
[Single]
public sealed class LudoMivelWalletAmountChip3D : SelectableDepthControl
{
    static readonly DepthRules Rules = Card with { Hover = Card.Hover with { Scale = 1.012f } };

    public LudoMivelWalletAmountChip3D() : base(Rules) => UsePersistentSelectedState = true;

    public bool SelectedUsesPressedCardColor { get; set; } = true;
    public bool SelectedUsesPressedDepth { get; set; } = true;
    public float SelectedScale { get; set; } = 1;

    protected override void ShowSelection() => GoTo(RestingState);

    /// <summary>
    /// Depth and card colour are chosen apart, so Normal's depth can go with Pressed's card.
    /// </summary>
    protected override DepthLook LookOf(DepthState state) => state != DepthState.Selected ? base.LookOf(state)
        : (SelectedUsesPressedDepth ? Pressed : Normal) with
        {
            Card = SelectedUsesPressedCardColor ? Pressed.Card : Normal.Card,
            Scale = SelectedScale,
            Speed = Normal.Speed,
        };
}
