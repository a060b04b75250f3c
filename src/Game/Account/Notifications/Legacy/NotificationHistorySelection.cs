namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets four history tabs follow the centre's category. The prototype's tabs replaced it; shown in
/// "Legacy.Notifications.Bands".
/// </summary>
[Single, Order(65400)]
public sealed class NotificationHistorySelection : Component
{
    static readonly string[] Categories = ["all", "match", "reward", "wallet"];

    public LudoMivelAAANotificationCenterAAAController? data;
    public List<LudoMivelHistoryControl3D> tabs = [];

    string? previous;

    protected override void OnEnable() => previous = null;

    protected override void OnLateUpdate()
    {
        if (data == null || data.ActiveCategoryForPresentation == previous) return;
        previous = data.ActiveCategoryForPresentation;
        foreach (var (tab, category) in tabs.Zip(Categories)) tab.OrNull()?.SetSelected(category == previous);
    }
}
