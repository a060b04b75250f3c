namespace LudoMivel.Game;

/// <summary>Hands a tap on a card, or on its action button, to the panel.</summary>
[Single]
public sealed class LudoMivelAAANotificationNoticeClick : Component, IPointerClick
{
    string? noticeName;

    public void Configure(string? cardName) => noticeName = cardName;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging) return;
        var panel = Node.GetAbove<LudoMivelAAANotificationsPanelController>(inactive: true)
            ?? Find.First<LudoMivelAAANotificationsPanelController>(inactive: true);
        panel?.ExecuteNotificationAction(noticeName.Or(Node.Name));
    }
}
