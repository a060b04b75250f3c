namespace LudoMivel.Game;

/// <summary>Brings the filter sheet up from below.</summary>
[Single, Order(35050)]
public sealed class HistoryFilterDropUp() : HistoryDropUp("HistoryFilter")
{
    protected override Vector2 FitUnder(ActivityPrototypeLayout layout, Box box)
    {
        layout.FitFilterBase(box, out var rest);
        return rest;
    }

    protected override float PlainHeight(float parentHeight) => 0.6f * parentHeight;
}
