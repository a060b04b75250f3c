/*
 * Shows one entry fee and passes a click on it to the selector that owns the row. Bind has to come
 * before SetSelected, because the colour depends on the bound option. The click listener is added
 * once and reads owner and amount when clicked, so binding again needs no new listener.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>One entry fee in a row of them.</summary>
[Single]
public sealed class FeeTierChip : Component
{
    FeeTierSelector? owner;
    FeeTierOption? option;

    [MayBeEmpty] public Button? Button { get => field.OrNull() ?? Get<Button>(); set; }
    [MayBeEmpty] public Picture? Background { get => field.OrNull() ?? Get<Picture>(); set; }
    [MayBeEmpty] public Label? AmountText { get => field.OrNull(); set; }
    [MayBeEmpty] public Label? PrizeText { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? HotBadge { get => field.OrNull(); set; }
    [MayBeEmpty] public Node? SelectedGlow { get => field.OrNull(); set; }

    public Color NormalColor { get; set; } = Color.Hex("#2A2A2A");
    public Color SelectedColor { get; set; } = Color.Hex("#FFD634");
    public Color HotColor { get; set; } = Color.Hex("#F5A623");

    public int Amount => option?.Amount ?? 0;

    public void Bind(FeeTierSelector? selector, FeeTierOption? tier)
    {
        (owner, option) = (selector, tier);
        // A tier of 500 with a blank label shows "500", and no tier at all shows "-".
        AmountText?.Text = tier is null ? "-"
            : string.IsNullOrWhiteSpace(tier.Label) ? tier.Amount.ToString(CultureInfo.InvariantCulture)
            : tier.Label;
        PrizeText?.Text = tier?.PrizeLabel;
        HotBadge?.Active = tier is { IsHot: true };
    }

    public void SetSelected(bool selected)
    {
        SelectedGlow?.Active = selected;
        // Selection goes before the hot colour, which shows only while the chip is not chosen.
        Background?.Color = selected ? SelectedColor : option is { IsHot: true } ? HotColor : NormalColor;
    }

    protected override void OnWake() => Button?.Clicked.Add(() => owner.OrNull()?.Select(Amount));
}
