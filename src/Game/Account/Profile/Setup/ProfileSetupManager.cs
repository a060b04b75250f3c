namespace LudoMivel.Game;

/// <summary>Saves a new player's profile and opens home. Only the first request decides.</summary>
public sealed class ProfileSetupManager : Component
{
    public ProfileSetupPrototypeView form = null!;

    public bool IsSubmitting { get; private set; }

    public void OnClickContinue()
    {
        if (IsSubmitting) return;
        if (!AuthService.IsLoggedIn) OnBackToLogin();
        else if (form.ValidateForm(showErrors: true)) Run(Save(form.DisplayName, form.GetPhoneForSubmit()));
    }

    public void OnBackToLogin()
    {
        if (GoogleAuthManager.Instance is { } signIn) signIn.Logout();
        else AuthService.Logout();
    }

    protected override void OnStart()
    {
        if (!AuthService.IsLoggedIn) OnBackToLogin();
    }

    static HttpCall Post(string file, IEnumerable<KeyValuePair<string, string>> fields) =>
        DirectPost.Send("auth/profile/" + file, HttpBody.Form(fields), 20, AuthService.GetAuthToken());

    static string? Refusal(HttpCall call) => Json.Read<SaveProfileResponse>(call.Text) switch
    {
        { success: true } when call.Success => null,
        { message: { Length: > 0 } message } => message,
        _ when !call.Success => "Network error: " + call.Error,
        null => "Invalid server response.",
        _ => "Failed to save profile.",
    };

    IEnumerator Save(string name, string phone)
    {
        Show(submitting: true, "");
        KeyValuePair<string, string>[] names = [new("display_name", name), new("name", name), new("player_name", name)];
        List<KeyValuePair<string, string>> fields =
            [new("referral_code", form.referral.Text.Trim().ToUpperInvariant()), .. names];
        if (phone != "") fields.Insert(0, new("phone_number", phone));
        var call = Post("save_profile.php", fields);
        yield return call;
        if (Refusal(call) is { } refusal)
        {
            Show(submitting: false, call.Status == 401 ? "" : refusal);
            if (call.Status == 401) OnBackToLogin();
            yield break;
        }
        yield return Post("update_name.php", names);

        LudoMivelSession.PlayerName = name;
        PlayerDataManager.Instance?.SetName(name);
        if (phone != "") AuthService.SavePlayerPhone(phone);
        App.Settings.SetInt("NEEDS_PROFILE_SETUP", 0);
        App.Settings.SetInt("PROFILE_SETUP_COMPLETE", 1);
        LudoMivelSession.SyncFromCanonicalLogin();
        Show(submitting: false, "");
        LudoMivelHomeSceneAsyncLoader.Load(this, SceneNames.Home);
    }

    void Show(bool submitting, string error)
    {
        (IsSubmitting, form.statusText.Text) = (submitting, error);
        form.ValidateForm(showErrors: false);
    }

    public sealed class SaveProfileResponse
    {
        public bool success;
        public string? message;
    }
}
