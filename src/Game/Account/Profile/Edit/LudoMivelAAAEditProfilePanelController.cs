using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>
/// Home's own form for name, phone and photo. It edits the profile of home's "ProfilePanel". The sheet of the profile's
/// scene replaced it; shown in "Legacy.Home.EditProfile".
/// </summary>
[Single, Needs(typeof(LudoMivelAAAEditProfilePanelInteractions))]
public sealed class LudoMivelAAAEditProfilePanelController : Component, IOpenedPanel
{
    public static readonly Color ShellColor = Color.Hex("#07070A");

    LudoMivelAAAProfilePanelBackendBinder? binder;

    // What the fields were last filled from; a field that differs holds the player's typing.
    ProfileRecord filled = new();

    static LudoMivelAAAHomeController? Home => LudoMivelAAAHomeController.Instance;

    PendingPhoto Photo => field ??= new(this, ShowAvatar);

    InputField? NameInput => Node.InputNamed("EditProfileNameInput");

    InputField? PhoneInput => Node.InputNamed("EditProfilePhoneInput");

    public static void Join() => PanelHooks.Current.Layouts[EditProfilePanel] =
        new((panel, _) => panel.Get<LudoMivelAAAEditProfilePanelController>()!.EnsurePanelReady())
        {
            When = panel => panel.Get<LudoMivelAAAEditProfilePanelController>() is not null,
        };

    public static LudoMivelAAAEditProfilePanelController? EnsureOnPanel(Node? panel)
    {
        LudoMivelHomeSystemPanelRegistry.EnsurePanelOnObject(EditProfilePanel, panel);
        return panel?.Get<LudoMivelAAAEditProfilePanelController>();
    }

    public void AfterOpen(PanelWish wish)
    {
        EnsurePanelReady();
        binder?.Refresh();
    }

    public void EnsurePanelReady()
    {
        Node.BindOnly(HandleBackButton, "EditProfilePanelBackButton");
        Node.BindOnly(() => Home?.OpenProfile(), "EditProfilePanelProfileButton");
        Node.BindOnly(SaveChanges, "EditProfileSaveButton");
        Node.BindOnly(CancelAndBack, "EditProfileCancelButton");
        Node.BindOnly(() => Photo.Pick("Photo selected — tap Save Changes to keep it."),
            "EditProfilePickPhotoButton", "EditProfileAvatarPreview");
        ResolveBackendBinder();
        SyncFromBackend();
        ApplyGenericPanelScrollRepair(Node, EditProfilePanel, scrollToTop: true);
        EnsureFullBleedChrome();
    }

    public void EnsureFullBleedChrome()
    {
        Node.Box.Stretch();
        Node.MaybeChild("PanelDim")?.Active = false;
        var card = Node.MaybeChild("SheetCard") ?? Node.MaybeChild("PanelCard");
        foreach (var part in ((Node?[])[card, card?.MaybeChild("Inner")]).OfType<Node>())
        {
            part.Box.Stretch();
            part.Get<Outline>()?.Enabled = false;
            if (part.Get<Picture>() is { } face)
                (face.Sprite, face.Color, face.TakesHits) = (null, ShellColor, part == card);
        }
        ForceHideProfileUnderlay();
        SanitizeEditProfileInCardActions(Node);
    }

    public void SaveChanges()
    {
        if (binder is null) HomeLobby.Tell("Profile service unavailable.");
        else if (!Photo.IsUploading && !binder.IsSaving)
            Photo.UploadThen(binder, isUploaded =>
            {
                if (isUploaded) binder.PersistProfileIdentity(NameInput?.Text ?? "", PhoneInput?.Text ?? "", Saved);
            });
    }

    public void CancelAndBack()
    {
        binder?.ApplyToInputs(NameInput, PhoneInput, null);
        HandleBackButton();
    }

    public void HandleBackButton()
    {
        if (LudoMivelHomePanelRouter.Instance?.TryPopAndOpen() != true) Home?.HandlePanelBack();
    }

    protected override void OnEnable()
    {
        PlayerDataManager.AvatarChanged += ShowAvatar;
        EnsurePanelReady();
    }

    protected override void OnDisable()
    {
        PlayerDataManager.AvatarChanged -= ShowAvatar;
        binder?.ProfileChanged -= SyncFromBackend;
    }

    protected override void OnDestroy() => Photo.Drop();

    void ResolveBackendBinder()
    {
        binder?.ProfileChanged -= SyncFromBackend;
        binder = Node.Root.MaybeBelow("ProfilePanel")?.GetOrAdd<LudoMivelAAAProfilePanelBackendBinder>()
            ?? Find.First<LudoMivelAAAProfilePanelBackendBinder>(inactive: true);
        binder?.ProfileChanged += SyncFromBackend;
    }

    void ForceHideProfileUnderlay() => Node.Root.MaybeBelow("ProfilePanel")?.Active = false;

    void Saved(bool isSaved, string message)
    {
        HomeLobby.Tell(message);
        if (isSaved && IsActiveAndEnabled) HandleBackButton();
    }

    void SyncFromBackend()
    {
        var email = Node.InputNamed("EditProfileEmailInput");
        binder?.ApplyToInputs(NameInput?.Text == filled.PlayerName ? NameInput : null,
            PhoneInput?.Text == filled.PhoneNumber ? PhoneInput : null, email);
        email?.ReadOnly = true;
        filled = binder?.Profile ?? filled;
        ShowAvatar();
    }

    void ShowAvatar(Sprite? _) => ShowAvatar();

    void ShowAvatar()
    {
        var initial = Node.TextAt("EditProfileAvatarEmoji");
        var avatar = Photo.Sprite ?? PlayerDataManager.Instance?.PlayerAvatar;
        var preview = Node.MaybeBelow("EditProfileAvatarPreview");
        initial?.Text = filled.AvatarInitial;
        Node.MaybeBelow("EditProfileAvatarGradient")?.Active = avatar is null;
        LudoMivelAvatarRuntime.Apply(
            LudoMivelAvatarRuntime.EnsurePhotoLayer(preview, "EditProfileAvatarPhoto", 3),
            initial, avatar);
    }
}
