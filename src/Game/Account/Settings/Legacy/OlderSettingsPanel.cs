/*
 * Runs the older settings panel by wiring its authored nodes, found by name, to the preferences,
 * the action sheet, the home screen and the account flows. The constructor adds the helper
 * components, and EnsureReady then closes the sheet, binds the taps, lays out the panel and paints
 * the stored values. The preferences binder and the logout and deletion flows are only looked up,
 * so they must already be on the panel's node.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Settings as rows with action sheets. <see cref="LudoMivelAAASettingsCenterV3Controller"/> replaced it; shown in
/// "Legacy.Settings.Panel".
/// </summary>
sealed class OlderSettingsPanel
{
    readonly Node panel;

    public OlderSettingsPanel(Component owner)
    {
        (panel, Sheet) = (owner.Node, new(owner));
        panel.GetOrAdd<LudoMivelAAASettingsPanelInteractions>();
        panel.GetOrAdd<LudoMivelAAASettingsPanelLayout>();
        panel.GetOrAdd<LudoMivelAAASettingsResponsiblePlayController>();
    }

    public SettingsActionSheet Sheet { get; }

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    /// <summary>
    /// The arms are tried in order: signed out wins over a stored type, then no type, then a type
    /// other than Google. A type "Guest" gives "Signed in with Guest."; only Google reaches the
    /// email, with a plain text when that is null or empty.
    /// </summary>
    static string SignInState => (AuthService.IsLoggedIn, App.Settings.GetText("PLAYER_LOGIN_TYPE").Trim()) switch
    {
        (false, _) => "Sign in from the login screen to connect Google.",
        (_, "") => "Account connected.",
        (_, var type) when !type.SameAs("Google") => $"Signed in with {type}.",
        _ => AuthService.GetPlayerEmail() is { Length: > 0 } email
            ? "Connected: " + email : "Google account connected.",
    };

    LudoMivelAAASettingsPanelPreferencesBinder Preferences => panel.Get<LudoMivelAAASettingsPanelPreferencesBinder>()!;

    public void EnsureReady()
    {
        Sheet.CloseInstant();
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(panel, cleanPrices: true);
        BindTaps();
        // Laid out before the switches are painted, so that knob positions are set on a panel that
        // has its final shape.
        LudoMivelAAASettingsPanelLayoutUtility.ApplySettingsLayout(panel, scrollToTop: true);
        foreach (var name in Preferences.GetSwitchNames()) ApplySwitchVisual(name, Preferences.GetSwitch(name));
        Preferences.ApplyLanguageLabel();
        Preferences.ApplyRuntimePreferences();
    }

    static void HandleGoogleLoginRow() => HomeLobby.Tell(SignInState);

    static void OpenTermsUrl() => AccountWords.OpenOutside(Sites.Current.LegalPage("terms"));

    static void OpenPrivacyUrl() => AccountWords.OpenOutside(Sites.Current.LegalPage("privacy"));

    static void OpenLegalPanel() => ThroughHome(home => home.OpenLegal(), "Legal Center is unavailable.");

    static void OpenResponsiblePlayPanel() =>
        ThroughHome(home => home.OpenResponsiblePlay(), "Responsible Play panel is unavailable.");

    static void ThroughHome(Action<LudoMivelAAAHomeController> open, string otherwise)
    {
        if (Home is { } home) open(home);
        else HomeLobby.Tell(otherwise);
    }

    void BindTaps()
    {
        Bind(HandlePanelBackButton, "PanelBackButton", "PanelMenuButton");
        Bind(() => Sheet.Open("language"), "LanguageRow");
        Bind(HandleGoogleLoginRow, "GoogleLoginRow");
        Bind(Sheet.Close, "SheetCloseButton", "PanelScrimButton");
        Bind(OpenTermsUrl, "LegalOption_Terms");
        Bind(OpenPrivacyUrl, "LegalOption_Privacy");
        Bind(() => HomeLobby.Tell("Account hold recommended"), "DeleteOption_Hold");
        // Bind puts "Settings" in front again, so it is cut here: "SettingsSoundSwitch" is passed
        // as "SoundSwitch". A switch name shorter than that prefix would throw.
        foreach (var name in Preferences.GetSwitchNames()) Bind(() => ToggleSwitch(name), name["Settings".Length..]);
        // The same word names the node and is passed on as the language, so the two must stay
        // alike.
        foreach (var name in (string[])["English", "French"])
            Bind(() => SelectLanguage(name), "LanguageOption_" + name);

        // Only closes and reports: the language was already set when its option was tapped.
        Closing(() => HomeLobby.Tell("Language saved"), "SheetBody_LanguageCtaButton");
        Closing(OpenLegalPanel, "SheetBody_LegalCtaButton");
        Closing(OpenResponsiblePlayPanel,
            "ResponsiblePlayRow", "LegalOption_Responsible", "ResponsibleOption_Pause", "ResponsibleOption_Reminder",
            "ResponsibleOption_Deposit", "ResponsibleOption_Exclude");
        Closing(BeginLogout, "LogoutRow", "SheetBody_LogoutCtaButton", "LogoutOption_Action");
        Closing(BeginDeleteAccount,
            "DeleteAccountButton", "LegalOption_Delete", "SheetBody_DeleteCtaButton", "DeleteOption_Request");
        Closing(OpenSupportForDelete, "DeleteOption_Support");
    }

    /// <param name="names">Each without its leading "Settings".</param>
    void Bind(Action tapped, params string[] names)
    {
        // A name that isn't in the panel is skipped, and a node without a button gets one, so
        // plain rows can be tapped as well.
        foreach (var name in names) panel.FindBelow("Settings" + name)?.GetOrAdd<Button>().Node.Wire(tapped);
    }

    /// <summary>
    /// Joined delegates run in order, so the sheet closes before the next panel, flow or message
    /// appears.
    /// </summary>
    void Closing(Action then, params string[] names) => Bind(Sheet.Close + then, names);

    void BeginLogout() => panel.Get<LudoMivelAAASettingsLogoutFlow>()!.Begin();

    void BeginDeleteAccount() => panel.Get<LudoMivelAAASettingsDeleteAccountFlow>()!.Begin();

    void OpenSupportForDelete() => Preferences.OpenSupport();

    void HandlePanelBackButton()
    {
        // An open sheet uses up the back press; only when it has nothing to close does the press
        // leave the panel.
        if (!Sheet.TryHandleBack()) Home?.HandlePanelBack();
    }

    void SelectLanguage(string language)
    {
        Preferences.SetLanguage(language);
        HomeLobby.Tell(language + " selected");
    }

    /// <summary>
    /// Starts from the stored value and not from what is drawn, then repaints, since storing the
    /// value doesn't move this knob.
    /// </summary>
    void ToggleSwitch(string name)
    {
        var on = !Preferences.GetSwitch(name);
        Preferences.SetSwitch(name, on);
        ApplySwitchVisual(name, on);
        HomeLobby.Tell(on ? "Enabled" : "Disabled");
    }

    /// <summary>
    /// Each part is optional, so a switch without an outline or a knob is painted as far as it
    /// goes. The knob's offset is 45 for on and 5 for off.
    /// </summary>
    void ApplySwitchVisual(string name, bool on)
    {
        var track = panel.FindBelow(name);
        track?.Get<Picture>()?.Color = on ? new(1, 0.82f, 0, 0.22f) : new(1, 1, 1, 0.12f);
        track?.Get<Outline>()?.Color = on ? new(1, 0.82f, 0, 0.34f) : new(1, 1, 1, 0.1f);
        var knob = track?.Child("Knob");
        knob?.Box.Position = new(on ? 45 : 5, 0);
        knob?.Get<Picture>()?.Color = Color.Hex(on ? "#FFD21E" : "#C9C3CC");
    }
}
