namespace LudoMivel.Game;

/// <summary>The notice "Limit Active". It is one of home's overlays, and rises over the screen that asked.</summary>
public static class LudoMivelResponsiblePlayLimitPresenter
{
    public const string OverlayName = "ResponsiblePlayLimitOverlay";
    public const string ShortText = "A Responsible Play limit is active.";

    const string LongText = ShortText + " Open Responsible Play to review or change your limits.";

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    public static void Show(string? message)
    {
        var body = string.IsNullOrWhiteSpace(message) ? LongText : message.Trim();
        Home?.Overlays.Open(OverlayName, (OverlayName + "TitleText", "Limit Active"), (OverlayName + "BodyText", body));
    }

    public static void Hide() => Home?.Overlays.Hide(OverlayName);

    public static void OpenResponsiblePlay()
    {
        Hide();
        Home?.OpenResponsiblePlay();
    }
}
