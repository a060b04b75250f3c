namespace LudoMivel.Game;

/// <summary>Tells the page's layout of the notifications. It asks in every frame, so the answers are kept.</summary>
[Single]
public sealed class NoticeContent : Component, IActivityContent
{
    readonly Dictionary<string, ActivityNotice> notices = [];
    int today;

    public (int Today, int Unread)? Counts => Binder.IsKnown ? (today, Binder.UnreadCount) : null;

    public ActivityNotice? OpenNotice =>
        NoticeOf(Binder.Get<LudoMivelAAANotificationsPanelController>()?.ActiveNoticeName ?? "");

    LudoMivelAAANotificationsPanelBackendBinder Binder =>
        field ??= Node.GetAbove<LudoMivelAAANotificationsPanelBackendBinder>(inactive: true)!;

    public ActivityNotice? NoticeOf(string rowName) => notices.TryGetValue(rowName, out var notice) ? notice : null;

    protected override void OnWake() => Binder.ItemsChanged += Read;

    void Read()
    {
        notices.Clear();
        foreach (var (name, item) in Binder.ItemsByCardName)
            notices[name] = new(item.is_read, NoticeTimes.IsToday(item), item.category, item.type);
        today = Binder.TodayCount;
    }
}
