using static LudoMivel.Game.LudoMivelAAASettingsPanelPreferencesBinder;

namespace LudoMivel.Game;

/// <summary>The settings centre: a list of switches and rows, and the pages that open over it.</summary>
[Single]
public sealed class LudoMivelAAASettingsCenterV3Controller : Component, IScreenOwner
{
    const string Prefix = "SettingsV3";

    static readonly string[] Pages = ["Language", "Country", "Security", "Device", "Account", "About"];
    static readonly string[] Switches = [SoundSwitch, MusicSwitch, VibrationSwitch, NotificationsSwitch];

    static readonly string[] Chrome =
    [
        "SettingsPanelHeader", "SettingsCenterV3Overview", "SettingsCenterV3HeaderSpacer",
        "SettingsCenterV3HeaderToContentSpacer",
    ];

    static readonly (string Button, Action<LudoMivelAAAHomeController> Open)[] WaysOn =
    [
        ("SettingsNotificationsRow", home => home.OpenNotifications()),
        ("SettingsResponsiblePlayRow", home => home.OpenResponsiblePlay()),
        ("SettingsSupportRow", home => home.OpenSupport()), (Prefix + "AboutSupportButton", home => home.OpenSupport()),
        ("SettingsLegalRow", home => home.OpenLegal()), (Prefix + "AboutLegalButton", home => home.OpenLegal()),
        (Prefix + "AccountProfileButton", home => home.OpenProfile()),
        (Prefix + "AccountGameHistoryButton", home => home.OpenGameHistory()),
        (Prefix + "AccountWalletHistoryButton", home => home.OpenTransactionHistory()),
    ];

    Node? openPage;
    Routine? layoutRoutine;
    bool wired, deviceChangeRequestInFlight;

    public ScreenKind Screen => ScreenKind.Settings;

    LudoMivelAAASettingsPanelPreferencesBinder Preferences =>
        Node.GetOrAdd<LudoMivelAAASettingsPanelPreferencesBinder>();

    InputField? EmailInput =>
        Node.InputNamed(Prefix + "DeviceEmailRow") ?? Node.InputNamed(Prefix + "DeviceEmailInput");

    public bool StyleText(Label text) => true;

    public void EnsureReady()
    {
        Wire();
        RefreshPresentation();
        RefreshLayout(scrollToTop: true);
    }

    public bool TryHandleBack()
    {
        if (openPage.OrNull() is not { Active: true }) return false;
        ClosePages();
        return true;
    }

    public void RefreshPresentation()
    {
        foreach (var name in Switches) SwitchLook.Paint(Node.FindBelow(name), Preferences.GetSwitch(name));
        var language = Preferences.GetLanguageLabel();
        foreach (var (name, text) in SettingsFacts.Texts(language)) Node.SetText(name, text);
        foreach (var choice in (string[])["English", "French"])
            LanguageChoiceOriginalColor.Paint(Node.FindBelow($"{Prefix}Language{choice}Button"), choice == language);
        FillEmail();
        LudoMivelSettingsDeviceChangeRuntimeFixV1_3.Instance?.Harden(Node);
        RefreshLayout(scrollToTop: false);
    }

    public void RefreshLayout(bool scrollToTop)
    {
        if (!IsActiveAndEnabled) return;
        Stop(layoutRoutine);
        layoutRoutine = Run(LayOut(scrollToTop));
    }

    /// <summary>The request with an editable address; the locked one usually takes its buttons.</summary>
    public void RequestDeviceChange()
    {
        if (deviceChangeRequestInFlight) HomeLobby.Tell(DeviceChangeResponse.AlreadySending);
        else if (DeviceChangeForm.Send((EmailInput?.Text).Or(SettingsFacts.Email)) is { } call) Run(AwaitAnswer(call));
    }

    protected override void OnEnable()
    {
        Wire();
        ClosePages();
        RefreshPresentation();
    }

    protected override void OnDisable()
    {
        deviceChangeRequestInFlight = false;
        ClosePages();
    }

    static void CopyReferralCode()
    {
        var code = SettingsFacts.ReferralCode;
        if (code != "") App.Device.Clipboard.Text = code;
        HomeLobby.Tell(code == "" ? "Referral code is unavailable." : "Referral code copied.");
    }

    void Wire()
    {
        if (wired) return;
        wired = true;
        void Bind(string name, Action tapped) => Node.FindBelow(name).Wire(tapped);

        if (Get<MoreSettingsBottomSheet>() is null) Bind("SettingsPanelBackButton", HandlePanelBack);
        foreach (var name in Switches) Bind(name, () => TogglePreference(name));
        foreach (var page in Pages)
        {
            Bind($"Settings{page}Row", () => OpenPage(page));
            Bind($"{Prefix}{page}BackButton", ClosePages);
        }
        foreach (var (name, open) in WaysOn)
            Bind(name, () =>
            {
                if (LudoMivelAAAHomeController.Instance is { } home) open(home);
            });
        Bind("SettingsLogoutRow", () => Get<LudoMivelAAASettingsLogoutFlow>()?.Begin());
        Bind("SettingsDeleteAccountButton", () => Get<LudoMivelAAASettingsDeleteAccountFlow>()?.Begin());
        Bind(Prefix + "LanguageEnglishButton", () => SetLanguage("English"));
        Bind(Prefix + "LanguageFrenchButton", () => SetLanguage("French"));
        Bind(Prefix + "AccountCopyReferralButton", CopyReferralCode);
        foreach (var name in LudoMivelSettingsDeviceChangeRuntimeFixV1_3.Buttons) Bind(name, RequestDeviceChange);
        if (EmailInput is { } input) (input.Accepts, input.ManyLines, input.Limit) = (FieldKind.Email, false, 128);
    }

    void HandlePanelBack()
    {
        if (!TryHandleBack()) LudoMivelAAAHomeController.Instance?.HandlePanelBack();
    }

    void ClosePages()
    {
        foreach (var page in Pages) Node.FindBelow($"{Prefix}{page}Panel")?.Active = false;
        openPage = null;
        ShowChrome(true);
        RefreshLayout(scrollToTop: true);
    }

    void OpenPage(string page)
    {
        ClosePages();
        if ((openPage = Node.FindBelow($"{Prefix}{page}Panel")) is null) return;
        ShowChrome(false);
        openPage.ShowOnTop();
        FillEmail();
        var scroll = openPage.GetBelow<ScrollView>(inactive: true);
        if (SettingsPrototypeLayout.For(openPage) is null)
            LudoMivelScrollRectEnsureUtility.EnsureVerticalScrollConfigured(scroll, expandContent: true);
        scroll.ToTop();
    }

    void ShowChrome(bool shown)
    {
        foreach (var name in Chrome) Node.FindBelow(name)?.Active = shown;
        Get<MoreSettingsPresentation>()?.SetChrome(shown);
    }

    void FillEmail()
    {
        if (EmailInput is { IsFocused: false } input && input.Text.IsBlank()) input.SetSilently(SettingsFacts.Email);
    }

    void TogglePreference(string name)
    {
        var on = !Preferences.GetSwitch(name);
        Preferences.SetSwitch(name, on);
        if (on) AudioManager.Instance?.PlayToggle();
        SwitchLook.Paint(Node.FindBelow(name), on);
        HomeLobby.Tell(on ? "Enabled" : "Disabled");
    }

    void SetLanguage(string label)
    {
        Preferences.SetLanguage(label);
        RefreshPresentation();
        ClosePages();
        HomeLobby.Tell(label + " selected");
    }

    IEnumerator AwaitAnswer(HttpCall call)
    {
        deviceChangeRequestInFlight = true;
        HomeLobby.Tell(DeviceChangeResponse.Sending);
        yield return call;
        deviceChangeRequestInFlight = false;
        HomeLobby.Tell(call.Success ? DeviceChangeResponse.Read(call).Message : DeviceChangeResponse.NotSent);
    }

    IEnumerator LayOut(bool scrollToTop)
    {
        yield return null;
        LudoMivelScrollRectEnsureUtility.EnsurePanelScrollsOnOpen(Node);
        if (scrollToTop) Node.FindBelow("SettingsCenterV3OuterScroll")?.Get<ScrollView>().ToTop();
    }
}
