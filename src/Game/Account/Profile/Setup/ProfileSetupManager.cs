namespace LudoMivel.Game;

/// <summary>Saves a new player's profile, name and photo, and opens home. Only the first request decides.</summary>
public sealed partial class ProfileSetupManager : Component
{
    const float FormPatience = 20, PhotoPatience = 30;

    [MayBeEmpty] public InputField? displayNameInputField, phoneInputField, referralInputField;
    [MayBeEmpty] public Label? errorText, loadingText;
    [MayBeEmpty] public Button? continueButton;
    public string homeSceneName = SceneNames.Home, loginSceneName = SceneNames.Login;
    public string saveProfileUrl = "auth/profile/save_profile.php";
    public string updateNameUrl = "auth/profile/update_name.php";
    public string uploadAvatarUrl = "auth/profile/upload_avatar.php";

    public bool IsSubmitting { get; private set; }

    ProfileSetupPrototypeView? Form => ProfileSetupPrototypeView.For(Node);

    byte[]? PendingPhoto => Form is { HasCustomAvatarPhoto: true } form ? form.PendingAvatarBytes
        : Controller is { HasCustomAvatarPhoto: true } controller ? controller.PendingAvatarBytes
        : null;

    public bool HasValidLocalSession() => AuthService.IsLoggedIn;

    public void OnClickContinue()
    {
        if (IsSubmitting) return;
        if (!HasValidLocalSession())
        {
            SetError(LoginWords.Expired);
            GameplayResumeBootstrap.ForceLogout(loginSceneName);
        }
        else if (TryBuildSubmission(out var name, out var phone, out var referral, out var message))
            Run(Save(name, phone, referral));
        else SetError(message);
    }

    /// <summary>Too late once home is on its way: it would open for nobody.</summary>
    public void OnBackToLogin()
    {
        if (!LudoMivelHomeSceneAsyncLoader.IsLoadInProgress(homeSceneName)) ForceLogoutToLogin();
    }

    public void ForceLogoutToLogin()
    {
        if (GoogleAuthManager.Instance is { } signIn) signIn.Logout();
        else AuthService.Logout(loginSceneName);
    }

    public void SetError(string message) => errorText?.Text = message;

    public void SetLoading(bool on) => loadingText?.Node.Active = on;

    public void SetContinueInteractable(bool on) => continueButton?.Interactable = on;

    public void SyncContinueFromUi()
    {
        if (Form is { } form) form.RefreshValidation();
        else if (Controller is { } controller) controller.SyncContinueInteractable();
        else SetContinueInteractable(true);
    }

    public string ResolvePhoneForSubmit() =>
        Form?.GetPhoneForSubmit() ?? (Controller?.GetPhoneForSubmit()).Or(Typed(phoneInputField));

    public bool TryBuildSubmission(out string name, out string phone, out string referral, out string message)
    {
        (name, phone) = (Typed(displayNameInputField), ResolvePhoneForSubmit());
        referral = Typed(referralInputField).ToUpperInvariant();
        message = Objection(name, phone) ?? "";
        return message == "";
    }

    protected override void OnStart()
    {
        SetError("");
        SetLoading(false);
        SyncContinueFromUi();
        if (HasValidLocalSession()) return;
        Log.Warning("ProfileSetupManager: missing valid local session. Returning to LoginScene.");
        ForceLogoutToLogin();
    }

    static string Typed(InputField? field) => field?.Text.Trim() ?? "";

    static HttpCall Post(string url, HttpBody body, float patience) =>
        DirectPost.Send(url, body, patience, AuthService.GetAuthToken());

    /// <summary>The backend's own words say more than its status, as when a name is taken.</summary>
    static string? Refusal(HttpCall call) => Json.Read<SaveProfileResponse>(call.Text) switch
    {
        { success: true } when call.Success => null,
        { success: false, message: { Length: > 0 } message } => message,
        _ when !call.Success => LoginWords.NetworkError(call),
        null => "Invalid server response.",
        _ => "Failed to save profile.",
    };

    /// <summary>The profile is saved whatever becomes of this.</summary>
    static IEnumerator FollowUp(string what, HttpCall call)
    {
        yield return call;
        if (!call.Success) Log.Warning($"ProfileSetupManager: {what} failed. {call.Error}");
    }

    static void Record(string name, string phone)
    {
        LudoMivelSession.PlayerName = name;
        PlayerDataManager.Instance?.SetName(name);
        if (phone != "") AuthService.SavePlayerPhone(phone);
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", 0);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", 1);
        App.Settings.Save();
        LudoMivelSession.SyncFromCanonicalLogin();
    }

    string? Objection(string name, string phone)
    {
        if (Form != null && DisplayName.Problem(name) is { } problem) return problem;
        if (name.Length < 2) return "Enter a display name with at least 2 characters.";
        if (phone == "") return null;
        if (Form?.ValidateForm(showErrors: true) == false)
            return "Enter a valid phone number or leave the optional field blank.";
        if (Controller is { RequiresEditableDial: true } controller && !controller.HasValidDialCode())
            return "Enter a valid country calling code (e.g. +1).";
        return phone.Count(char.IsAsciiDigit) > 6 ? null : "Enter a valid phone number.";
    }

    IEnumerator Save(string name, string phone, string referral)
    {
        IsSubmitting = true;
        SetError("");
        SetLoading(true);
        SetContinueInteractable(false);
        KeyValuePair<string, string>[] names = [new("display_name", name), new("name", name), new("player_name", name)];
        List<KeyValuePair<string, string>> fields = [new("referral_code", referral), .. names];
        if (phone != "") fields.Insert(0, new("phone_number", phone));
        var call = Post(saveProfileUrl, HttpBody.Form(fields), FormPatience);
        yield return call;
        if (Refusal(call) is { } refusal)
        {
            EndSubmission();
            Log.Warning($"ProfileSetupManager: the profile was not saved. code={call.Status}");
            if (call.Status == 401) GameplayResumeBootstrap.ForceLogout(loginSceneName, call.Text);
            else SetError(refusal);
            yield break;
        }
        yield return FollowUp("display name update", Post(updateNameUrl, HttpBody.Form(names), FormPatience));
        if (PendingPhoto is { } photo)
            yield return FollowUp("avatar upload", Post(uploadAvatarUrl,
                HttpBody.Multipart(new HttpPart("avatar", photo, "image/png", "avatar.png")), PhotoPatience));
        Record(name, phone);
        LudoMivelHomeSceneAsyncLoader.Load(this, homeSceneName);
    }

    void EndSubmission()
    {
        IsSubmitting = false;
        SetLoading(false);
        SyncContinueFromUi();
    }

    public sealed class SaveProfileResponse
    {
        public bool success;
        public string? message, phone_number, referral_code, code;
    }
}
