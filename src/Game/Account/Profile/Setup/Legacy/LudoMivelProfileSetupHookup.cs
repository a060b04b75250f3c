/*
 * Connects an older form to a ProfileSetupManager by looking for scene objects with known names.
 * OnWake finds the parts when autoHookOnStart is set, finds or adds the manager, copies the
 * references onto it and hides the loading overlay. OnStart searches and copies again, then wires
 * the finish button and sets its state. A press copies everything once more before the manager's
 * OnClickContinue runs, so the manager works with the fields as they stand here.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Finds the fields of a form by their names and hands them to the manager. <see cref="ProfileSetupPrototypeView"/>
/// needs none; shown in "Legacy.ProfileSetup.Plain".
/// </summary>
[Single]
public sealed class LudoMivelProfileSetupHookup : Component
{
    [MayBeEmpty] public InputField? displayNameInputField, phoneInputField, referralInputField;
    [MayBeEmpty] public Button? finishButton;
    [MayBeEmpty] public Label? finishButtonText, loadingText, statusText;
    [MayBeEmpty] public Node? loadingOverlay;
    [MayBeEmpty] public ProfileSetupManager? profileSetupManager;
    [MayBeEmpty] public LudoMivelProfileSetupUiController? uiController;
    public string homeSceneName = SceneNames.Home, loginSceneName = SceneNames.Login;
    public bool autoHookOnStart = true;

    public void AutoWire()
    {
        foreach (var input in Find.All<InputField>(inactive: true))
        {
            // The full path is tested, so a field also matches when a parent carries the telling
            // name. With ??= the first match wins and a field assigned beforehand is kept.
            var (path, name) = (input.Node.FullPath.Bare(), input.Node.Name.Bare());
            if (path.Contains("displayname")) displayNameInputField ??= input;
            // The two dial tests keep a calling-code input from being taken for the phone number.
            if (path.Contains("phone") && !name.Contains("dial") && !path.Contains("setupdialcode"))
                phoneInputField ??= input;
            if (path.Contains("referral")) referralInputField ??= input;
        }
        phoneInputField ??= Part<InputField>("SetupPhoneNumberInput");
        finishButton ??= Part<Button>("ProfileSetupCtaHost", "ContinueButton");
        finishButtonText ??= Part<Label>("ContinueButtonText");
        loadingOverlay ??= Node.InScene("ProfileSetupLoadingOverlay");
        loadingText ??= Part<Label>("OverlayLoadingText");
        statusText ??= Part<Label>("ErrorText", "StatusText", "ProfileSetupStatusText", "NoteText");
    }

    /// <summary>
    /// Overwrites the manager's references and scene names with those held here, empty ones
    /// included, so a value set straight on the manager lasts only until the next call.
    /// </summary>
    public ProfileSetupManager EnsureProfileSetupManager()
    {
        // A manager already in the scene, even an inactive one, is preferred to adding a second.
        var manager = profileSetupManager ??=
            Find.First<ProfileSetupManager>(inactive: true) ?? Node.Add<ProfileSetupManager>();
        manager.uiController = uiController ??=
            Get<LudoMivelProfileSetupUiController>() ?? Find.First<LudoMivelProfileSetupUiController>(inactive: true);
        (manager.displayNameInputField, manager.phoneInputField) = (displayNameInputField, phoneInputField);
        (manager.referralInputField, manager.continueButton) = (referralInputField, finishButton);
        (manager.errorText, manager.loadingText) = (statusText, loadingText);
        (manager.homeSceneName, manager.loginSceneName) = (homeSceneName, loginSceneName);
        return manager;
    }

    public void HookFinishButton()
    {
        finishButton.Wire(OnFinishPressed);
    }

    public void MakeFinishAlwaysActive()
    {
        // With a controller its name rule decides; only a form without one gets a button that is
        // enabled regardless.
        if (uiController != null) uiController.SyncContinueInteractable();
        else finishButton?.Interactable = true;
        if (finishButtonText?.Text.IsBlank() == true) finishButtonText.Text = "Complete your profile";
    }

    public void OnFinishPressed() => EnsureProfileSetupManager().OnClickContinue();

    public void DisableScrollViewportRaycast() => Node.MaybeBelow("Viewport")?.Get<Picture>()?.TakesHits = false;

    protected override void OnWake()
    {
        DisableScrollViewportRaycast();
        if (autoHookOnStart) AutoWire();
        EnsureProfileSetupManager();
        loadingOverlay?.Active = false;
    }

    protected override void OnStart()
    {
        // Picks up parts that appeared after OnWake; those already found are kept.
        AutoWire();
        EnsureProfileSetupManager();
        HookFinishButton();
        MakeFinishAlwaysActive();
    }

    /// <summary>
    /// Names are tried in order, and a node that lacks the component does not end the search, so an
    /// earlier name wins only if it has the part.
    /// </summary>
    T? Part<T>(params string[] names) where T : Component =>
        names.Select(name => Node.InScene(name)?.Get<T>()).FirstOrDefault(part => part != null);
}
