namespace LudoMivel.Game;

/// <summary>What is drawn over what, from the bottom up. A scene's own canvas has 0.</summary>
public static class CanvasOrders
{
    public const int HomeLoad = 7500;
    public const int ResultPanel = 21000;
    public const int Notice = 31000;
    public const int SceneTransition = 32000;
    public const int SoloRecovery = 32760;
    public const int ResultCover = 32766;
    public const int Result = 32767;
    public const int Page = 40000;
    public const int SystemToast = 41000;
}
