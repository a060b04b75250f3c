namespace LudoMivel.Game;

/// <summary>Brings the sheet of one record up from below.</summary>
[Single, Order(35050)]
public sealed class HistoryReceiptDropUp() : HistoryDropUp("HistoryDetail")
{
    protected override Vector2 FitUnder(ActivityPrototypeLayout layout, Box box)
    {
        layout.FitDetailBase(box, out var rest);
        return rest;
    }

    protected override float PlainHeight(float parentHeight)
    {
        if (Node.MaybeBelow("PremiumReceiptView")?.Find("PremiumReceiptScroll/Viewport/Content") is not { } content)
            return 0.86f * parentHeight;
        Layout.Rebuild(content.Box);
        return Math.Max(1400, (Layout.PreferredHeight(content.Box) + 50) / 0.351f);
    }
}
