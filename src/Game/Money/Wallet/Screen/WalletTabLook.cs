namespace LudoMivel.Game;

/// <summary>The colours of a tab or a method button in a wallet that brings no look of its own.</summary>
static class WalletTabLook
{
    public static readonly Color TabIdleText = Color.Hex("#BDB5A6"), TabActiveText = Color.Hex("#0A0908");
    static readonly Color TabIdleFill = Color.White.WithAlpha(0.04f), IdleOutline = Color.White.WithAlpha(0.08f);
    static readonly Color TabActiveFill = Color.Hex("#FFE765").Blend(Color.Hex("#F5A623"), 0.45f);

    public static void Paint(Button? button, bool isActive)
    {
        if (button is null) return;
        if ((button.TargetGraphic as Picture ?? button.Get<Picture>()) is { } fill)
            (fill.TakesHits, fill.Color) = (true, isActive ? TabActiveFill : TabIdleFill);
        button.Get<Outline>()?.Color = isActive ? TabActiveFill : IdleOutline;
        button.Caption()?.Color = isActive ? TabActiveText : TabIdleText;
        (button.Interactable, button.ShowsState) = (true, false);
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnButton(button);
        button.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
    }
}
