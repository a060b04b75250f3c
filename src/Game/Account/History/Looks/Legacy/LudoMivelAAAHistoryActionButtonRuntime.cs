namespace LudoMivel.Game.Legacy;

/// <summary>Lets the receipt's support and share buttons glow gold, where no other owner has their look.</summary>
public static class LudoMivelAAAHistoryActionButtonRuntime
{
    public static void ConfigureAction(Node button)
    {
        if (button.Name is not ("HistoryDetailSupportButton" or "HistoryDetailShareButton")) return;
        var effect = button.GetOrAdd<LudoMivelAAAHistoryButtonFx>();
        effect.ClearIdleAccent();
        effect.SetAccent(LudoMivelAAAHistoryButtonFx.BrandGold);
    }
}
