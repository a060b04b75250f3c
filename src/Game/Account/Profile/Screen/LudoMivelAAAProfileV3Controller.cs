namespace LudoMivel.Game;

/// <summary>The player's own page and its sheets. On a panel that holds no page it builds one.</summary>
[Single, Order(-120), Needs(typeof(LudoMivelAAAProfilePanelBackendBinder))]
public sealed partial class LudoMivelAAAProfileV3Controller : Component
{
    public const string BioPrefsKey = AuthService.BioKey;

    public static readonly Color YellowBrand = Color.Hex("#FFD52A");

    bool initialized;

    /// <summary>The texts are written; a presentation may put them in its own words.</summary>
    public event Action? Shown;

    LudoMivelAAAProfilePanelBackendBinder Binder => Get<LudoMivelAAAProfilePanelBackendBinder>()!;

    ProfilePage Page => new(Binder.Profile.WithKnownGames());

    ProfileSheets Sheets => field ??= new(this);

    public void Initialize()
    {
        LudoMivelAAAProfileV3UiBuilder.Build(Node);
        if (!initialized) Bind();
        initialized = true;
        ApplyProfileData();
    }

    public void OpenProfileSheet(string? route = "")
    {
        Node.Active = true;
        ApplyProfileData();
        if (route.Word() is "share" or "referral") Sheets.OpenLocalSheet(ProfileSheets.Share);
        else if (route.Word() is "history" or "games") Sheets.OpenLocalSheet(ProfileSheets.History);
        else if (route.Word() is "edit") OpenEditSheet();
        else CloseAllSheets();
    }

    public void RefreshProfile() => Binder.Refresh();

    public void CloseAllSheets() => TryHandleBack();

    /// <summary>A photo that was picked and not saved goes with its form.</summary>
    public bool TryHandleBack()
    {
        DropPhoto();
        return Sheets.Close();
    }

    public void ApplyProfileData()
    {
        Page.ShowOn(Node);
        ApplyAvatarViews();
        FillUntouched();
        Shown?.Invoke();
    }

    public void CopyPlayerId() =>
        Copy(Page.PlayerId, "Player ID copied.", "Player ID is not available yet.");

    protected override void OnEnable()
    {
        PlayerDataManager.AvatarChanged += ShowAvatar;
        Initialize();
        CloseAllSheets();
        LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(Node.MaybeBelow("ProfileV3Scroll")?.Get<ScrollView>());
    }

    protected override void OnDisable() => PlayerDataManager.AvatarChanged -= ShowAvatar;

    protected override void OnDestroy() => Photo.Drop();

    static void Copy(string text, string done, string missing)
    {
        var isThere = text is not ("" or "-");
        if (isThere) App.Device.Clipboard.Text = text;
        HomeLobby.Tell(isThere ? done : missing);
    }

    void ShowAvatar(Sprite? _) => ApplyAvatarViews();

    void ApplyAvatarViews() => Page.ShowAvatar(Node, Photo.Sprite ?? Binder.AvatarSprite);

    void Bind()
    {
        Binder.ProfileChanged += ApplyProfileData;
        (string Name, Action Tapped)[] buttons =
        [
            ("Back", HandleBack), ("HistoryBack", CloseAllSheets), ("ShareBack", CloseAllSheets),
            ("Share", () => OpenProfileSheet("share")), ("GameHistory", () => OpenProfileSheet("history")),
            ("Edit", OpenEditSheet), ("EditBack", CancelEdit),
            ("EditSave", SaveProfile), ("EditHeaderSave", SaveProfile),
            ("ShareCard", SharePlayerCard), ("CopyPlayerId", CopyPlayerId),
            ("CopyReferral", () =>
                Copy(Binder.Profile.ReferralCode, "Referral code copied.", "Referral code is not available yet.")),
            ("HistoryFilter", () => HomeLobby.Tell("Filters are available in full Game History.")),
            ("Refer", Leaving(home => home.OpenReferEarn(), "Refer & Earn is unavailable.")),
            ("WalletHistory", Leaving(home => home.OpenTransactionHistory(), "Wallet History is unavailable.")),
            ("Security", Leaving(home => home.OpenSettings(), "Security settings are unavailable.")),
            ("Support", Leaving(home => home.OpenSupport(), "Support Center is unavailable.")),
            ("OpenFullHistory", Leaving(home => home.OpenGameHistory(), "Game History is unavailable.")),
        ];
        foreach (var (name, tapped) in buttons) Node.BindOnly(tapped, $"ProfileV3{name}Button");
        Node.BindOnly(HandlePhoneAction, "ProfileV3PhoneAction");
        Node.BindOnly(HandleKycAction, "ProfileV3KycAction");
    }

    Action Leaving(Action<LudoMivelAAAHomeController> open, string withoutHome) => () =>
    {
        CloseAllSheets();
        if (LudoMivelAAAHomeController.Instance is { } home) open(home);
        else HomeLobby.Tell(withoutHome);
    };

    void HandleBack()
    {
        if (TryHandleBack()) return;
        if (Node.GetAbove<LudoMivelStandaloneHomePanelSceneController>() is { } scene) scene.ReturnHome();
        else if (LudoMivelAAAHomeController.Instance is { } home) home.HandlePanelBack();
        else if (App.Scenes.CanLoad(SceneNames.Home)) App.Scenes.Load(SceneNames.Home);
    }

    void HandlePhoneAction()
    {
        var profile = Binder.Profile;
        if (profile.PhoneNumber.IsBlank())
        {
            OpenEditSheet();
            Node.InputNamed(PhoneInput)?.Select();
            HomeLobby.Tell("Add your phone number, then save Profile.");
        }
        else if (profile.PhoneVerified) HomeLobby.Tell("Phone number is verified.");
        else if (Sheets.OpenLocalSheet(ProfileSheets.Phone))
            Node.GetOrAdd<LudoMivelProfilePhoneOtpV3>().Begin(profile.PhoneNumber);
        else HomeLobby.Tell("Phone verification UI is unavailable.");
    }

    void HandleKycAction()
    {
        var status = IdentityStatus.Of(Binder.Profile.KycStatus);
        if (status == IdentityStatus.Verified) HomeLobby.Tell("Identity / KYC is verified.");
        else if (status == IdentityStatus.Pending) HomeLobby.Tell("Your KYC verification is under review.");
        else LudoMivelKycWebViewBridge.Open();
    }

    void SharePlayerCard()
    {
        var text = Page.ShareText;
        App.Device.Clipboard.Text = text;
        if (!App.Device.ShareSheet.Share("Share player card", text)) HomeLobby.Tell("Player card copied.");
    }
}
