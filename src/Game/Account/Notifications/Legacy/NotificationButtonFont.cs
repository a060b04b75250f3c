namespace LudoMivel.Game.Legacy;

/// <summary>
/// Gives the page's buttons one font. The prototype's types replaced it; shown in "Legacy.Notifications.Bands".
/// </summary>
[Single, Order(65010)]
public sealed class NotificationButtonFont : Component
{
    public Font? inter;

    double next;

    public void Apply()
    {
        next = App.Clock.RealTime + 0.25;
        if (inter is null) return;
        foreach (var button in Node.EachBelow<Button>(inactive: true))
            foreach (var text in button.Node.EachBelow<Label>(inactive: true))
                if (!text.Node.Name.HoldsAny("icon", "glyph") && !text.Font.Family.HoldsAny("awesome"))
                    text.Font = inter;
    }

    protected override void OnEnable() => Apply();

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime >= next) Apply();
    }
}
