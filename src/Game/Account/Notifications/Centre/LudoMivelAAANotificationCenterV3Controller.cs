namespace LudoMivel.Game;

/// <summary>The centre's counters, and its page of preferences.</summary>
[Single]
public sealed class LudoMivelAAANotificationCenterV3Controller : Component, IAuthoredCentre
{
    public const string PreferencePrefix = "LudoMivel.NotificationPreference.", RowStem = "NotificationPreference_";

    // As on the page; only Save stores them.
    readonly Dictionary<string, bool> preferences = [];

    LudoMivelAAANotificationsPanelBackendBinder? Binder => Get<LudoMivelAAANotificationsPanelBackendBinder>();

    Node? Page => field ??= Node.MaybeBelow("NotificationCenterV3SettingsPanel");

    public void EnsureReady()
    {
        foreach (var preference in NotificationPreferences.Defaults)
            Show(preference.Name, NotificationPreferences.IsOn(preference));
        OnDisable();
        Binder?.ItemsChanged += RefreshPresentation;
        Binder?.UnreadCountChanged += OnUnreadCountChanged;
        RefreshPresentation();
    }

    public void RefreshPresentation()
    {
        var (unread, today) = (Binder?.UnreadCount ?? 0, Binder?.TodayCount ?? 0);
        Node.Inscribe("NotificationsUnreadCount", Binder?.UnreadText ?? "");
        Node.Inscribe("NotificationCenterV3UnreadValue", $"{unread}");
        Node.Inscribe("NotificationCenterV3TodayValue", today == 1 ? "1 UPDATE" : $"{today} UPDATES");
    }

    public void SetFilteredEmptyState(bool isEmpty) =>
        Node.Inscribe(NoticeWords.EmptyStateName, "No notifications match this filter.")?.Node.Active = isEmpty;

    public bool TryHandleBack()
    {
        if (Page is not { Active: true }) return false;
        HidePage();
        return true;
    }

    /// <summary>The centre's layout is its scene's.</summary>
    public void RefreshLayout(bool scrollToTop) { }

    protected override void OnWake()
    {
        Node.Claim("NotificationsPanelSettingsButton", OpenPage);
        Node.Claim("NotificationCenterV3SettingsBackButton", HidePage);
        Node.Claim("NotificationCenterV3SettingsSaveButton", Save);
        foreach (var (name, _) in NotificationPreferences.Defaults) Node.Claim(name, () => Show(name, !preferences[name]));
    }

    protected override void OnEnable()
    {
        HidePage();
        EnsureReady();
    }

    protected override void OnDisable()
    {
        Binder?.ItemsChanged -= RefreshPresentation;
        Binder?.UnreadCountChanged -= OnUnreadCountChanged;
    }

    void OnUnreadCountChanged(int count) => RefreshPresentation();

    void Show(string name, bool isOn)
    {
        preferences[name] = isOn;
        Node.MaybeBelow(name)?.MaybeChild("ToggleTrack")?.Get<MoreSettingsToggleVisual>()?.SetState(isOn);
    }

    void OpenPage()
    {
        Page?.ShowOnTop();
        if (Page?.GetBelow<ScrollView>(inactive: true) is not { Content: not null } scroll) return;
        LudoMivelScrollRectEnsureUtility.EnsureVerticalScrollConfigured(scroll, expandContent: true);
        scroll.ToTop();
    }

    void HidePage() => Page?.Active = false;

    void Save()
    {
        NotificationPreferences.Save(preferences);
        HidePage();
        HomeLobby.Tell("Notification settings saved.");
    }
}
