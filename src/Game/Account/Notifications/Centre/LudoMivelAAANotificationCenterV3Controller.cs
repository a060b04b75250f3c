namespace LudoMivel.Game;

/// <summary>The centre's counters, and its page of preferences, which stay on the device.</summary>
[Single]
public sealed class LudoMivelAAANotificationCenterV3Controller : Component, IAuthoredCentre
{
    public const string PreferencePrefix = "LudoMivel.NotificationPreference.", RowStem = "NotificationPreference_";

    static readonly (string Name, bool IsOn)[] Defaults =
    [
        (RowStem + "Matches", true), (RowStem + "Wallet", true), (RowStem + "Rewards", true),
        (RowStem + "Offers", false), (RowStem + "ResponsiblePlay", true), (RowStem + "Support", true),
    ];

    // As on the page; only Save stores them.
    readonly Dictionary<string, bool> preferences = [];

    LudoMivelAAANotificationsPanelBackendBinder? Binder => Get<LudoMivelAAANotificationsPanelBackendBinder>();

    Node? Page => field ??= Node.MaybeBelow("NotificationCenterV3SettingsPanel");

    public void EnsureReady()
    {
        foreach (var (name, isOn) in Defaults)
            Show(name, App.Settings.GetInt(PreferencePrefix + name, isOn ? 1 : 0) != 0);
        OnDisable();
        Binder?.ItemsChanged += RefreshPresentation;
        Binder?.UnreadCountChanged += OnUnreadCountChanged;
        RefreshPresentation();
    }

    public void RefreshPresentation()
    {
        var (unread, today) = (Binder?.UnreadCount ?? 0, Binder?.TodayCount ?? 0);
        Node.Inscribe("NotificationsUnreadCount", $"{unread} UNREAD");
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
        foreach (var (name, _) in Defaults) Node.Claim(name, () => Show(name, !preferences[name]));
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
        foreach (var (name, isOn) in preferences) App.Settings.SetInt(PreferencePrefix + name, isOn ? 1 : 0);
        App.Settings.Save();
        HidePage();
        HomeLobby.Tell("Notification settings saved.");
    }
}
