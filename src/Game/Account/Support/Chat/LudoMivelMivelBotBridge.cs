namespace LudoMivel.Game;

/// <summary>Opens MivelBot with a question ready in the chat box. The player may change it before sending.</summary>
public static partial class LudoMivelMivelBotBridge
{
    public const int SupportInputLimit = 160;

    public static void OpenSupportWithContext(MivelBotContext context)
    {
        if (context.Query.IsBlank()) return;
        LudoMivelStandaloneHomePanelSceneState.PrepareSupportPrefill(
            LimitForSupportInput(context.Query), context.MatchId, context.DepositId, context.WithdrawalId);
        NativeSupportRoute.Open(NativeSupportRoute.AssistantPage);
    }

    public static string LimitForSupportInput(string text)
    {
        text = string.Join(' ', text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        return text.Length <= SupportInputLimit ? text : text[..(SupportInputLimit - 1)].TrimEnd() + "…";
    }
}
