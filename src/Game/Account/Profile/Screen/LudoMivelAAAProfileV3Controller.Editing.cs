namespace LudoMivel.Game;

// The photo is saved first and the names only after it; the bio never leaves the device.
public sealed partial class LudoMivelAAAProfileV3Controller
{
    public const string NameInput = "ProfileV3DisplayNameInput", PhoneInput = "ProfileV3PhoneInput",
        BioInput = "ProfileV3BioInput";
    public const int LongestBio = 120;

    string filledName = "", filledPhone = "";
    Routine? closing;

    PendingPhoto Photo => field ??= new(this, ApplyAvatarViews);

    public void OpenEditSheet()
    {
        LudoMivelAAAProfileV3UiBuilder.EnsureEditAvatarUi(Node);
        Node.BindOnly(() => Photo.Pick("Photo selected — tap SAVE PROFILE to keep it."),
            "ProfileV3EditPickPhotoButton", "ProfileV3EditAvatarPreview");
        Node.InputNamed(NameInput)?.Text = filledName = Page.Name;
        Node.InputNamed(PhoneInput)?.Text = filledPhone = Binder.Profile.PhoneNumber;
        Node.InputNamed(BioInput)?.Text = App.Settings.GetText(BioPrefsKey);
        Stop(closing);
        DropPhoto();
        ShowIdle();
        Sheets.OpenLocalSheet(ProfileSheets.Edit);
    }

    public void CancelEdit() => CloseAllSheets();

    public void SaveProfile()
    {
        if (Photo.IsUploading || Binder.IsSaving) return;
        var (name, phone) = (Typed(NameInput), Typed(PhoneInput));
        if (name == "")
        {
            HomeLobby.Tell("Enter a display name.");
            return;
        }
        var wait = PageWait.Begin(Node.FindBelow(ProfileSheets.Edit));
        SetProfileSaveControls(false, "SAVING...", "SAVING");
        App.Settings.SetText(BioPrefsKey, Typed(BioInput));
        App.Settings.Save();
        Photo.UploadThen(Binder, isUploaded =>
        {
            if (isUploaded)
                Binder.PersistProfileIdentity(name, phone,
                    (isSaved, message) => CompleteProfileSaveUi(isSaved, message, wait));
            else ShowIdle();
        });
    }

    /// <summary>The sheet may have been opened before the profile came. What the player has written stays.</summary>
    void FillUntouched()
    {
        Fill(NameInput, ref filledName, Page.Name);
        Fill(PhoneInput, ref filledPhone, Binder.Profile.PhoneNumber);
    }

    void Fill(string input, ref string before, string now)
    {
        if (now != before && Node.InputNamed(input) is { } field && field.Text == before) field.Text = before = now;
    }

    string Typed(string input) => Node.InputNamed(input)?.Text.Trim() ?? "";

    void DropPhoto()
    {
        if (Photo is { Sprite: not null, IsUploading: false }) Photo.Drop();
    }

    void CompleteProfileSaveUi(bool isSaved, string message, PageWait wait)
    {
        if (IsDestroyed) return;
        HomeLobby.Tell(message);
        if (isSaved && IsActiveAndEnabled && !wait.IsOver) closing = Run(CloseSaved());
        else ShowIdle();
    }

    IEnumerator CloseSaved()
    {
        SetProfileSaveControls(false, "SAVED", "SAVED");
        yield return Wait.RealSeconds(0.45f);
        Sheets.SlideOut(ProfileSheets.Edit);
        ShowIdle();
    }

    void ShowIdle() => SetProfileSaveControls(true, "SAVE PROFILE", "OK");

    void SetProfileSaveControls(bool usable, string body, string header)
    {
        foreach (var (name, text) in ((string, string)[])
                 [("ProfileV3EditSaveButton", body), ("ProfileV3EditHeaderSaveButton", header)])
        {
            Node.MaybeBelow(name)?.Get<Button>()?.Interactable = usable;
            Node.TextAt(name)?.Text = text;
        }
        Shown?.Invoke();
    }
}
