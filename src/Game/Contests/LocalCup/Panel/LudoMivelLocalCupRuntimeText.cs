namespace LudoMivel.Game;

/// <summary>The cup's title for screens that know only the stored run.</summary>
public static class LudoMivelLocalCupRuntimeText
{
    public static string CurrentTitle => CupTexts.LocalCupTitle(LocalCupSessionData.Title);
}
