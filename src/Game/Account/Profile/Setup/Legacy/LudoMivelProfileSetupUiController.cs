/*
 * Drives the older profile form while it is being edited. OnWake binds the parts by name, wires
 * buttons and inputs, and gives SyncContinueInteractable to SetupPhone and SetupAvatar as their
 * change callback. A typed name, referral code or phone number and a picked portrait therefore all
 * end in that one method, which judges the name and rewrites the counters, captions and continue
 * button. OnStart resolves the calling code a second time, and OnDestroy releases the photo.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the older profile form alive while the player types; <see cref="ProfileSetupManager"/> saves it.
/// <see cref="ProfileSetupPrototypeView"/> replaced it; shown in "Legacy.ProfileSetup.Form".
/// </summary>
public sealed class LudoMivelProfileSetupUiController : Component
{
    const int LongestName = 24, ShortestReferral = 5, LongestReferral = 12;

    static readonly Color Success = Color.Hex("#62DF93");

    [MayBeEmpty] public InputField? displayNameInput, referralInput;
    [MayBeEmpty] public Button? backButton, referralApplyButton, continueButton;
    [MayBeEmpty] public Label? marketNameText, languageNameText, readinessText, continueButtonText;
    [MayBeEmpty] public Label? displayCountText, phoneCountText, completionPillText;

    bool referralApplied;

    public SetupAvatar Avatar { get; } = new();

    public SetupPhone Phone { get; } = new();

    public byte[]? PendingAvatarBytes => Avatar.PendingBytes;

    public bool HasCustomAvatarPhoto => PendingAvatarBytes is { Length: > 0 };

    public bool RequiresEditableDial => Phone.DialEditable;

    public string GetPhoneForSubmit() => Phone.ForSubmit();

    public bool HasValidDialCode() => SetupPhone.IsDial(Phone.Dial);

    /// <summary>An avatar is always chosen, so the name alone decides.</summary>
    public void SyncContinueInteractable()
    {
        var typed = displayNameInput?.Text ?? "";
        // The rule tests the trimmed name, while the counter shows the raw length: " Ana "
        // displays 5/24 and passes with three letters, whereas "A" and "Ana_1" fail.
        var ready = typed.Trim() is { Length: >= 2 and <= LongestName } name
            && name.All(letter => char.IsLetterOrDigit(letter) || letter == ' ');
        displayCountText?.Text = $"{typed.Length}/{LongestName}";
        phoneCountText?.Text = $"{Phone.Digits.Length}/{SetupPhone.LongestNumber}";
        completionPillText?.Text = ready ? "100%" : "50%";
        readinessText?.Text = ready ? "Your profile is ready" : "Add your display name";
        continueButtonText?.Text = ready ? "Enter LudoMivel" : "Complete your profile";
        // Bind does not look for this button, so the first sync finds it here.
        continueButton ??= Part<Button>(Node, "ProfileSetupCtaHost", "ContinueButton");
        // A tap on a chip must not free the button while the profile is being saved.
        continueButton?.Interactable = ready && Find.First<ProfileSetupManager>() is not { IsSubmitting: true };
    }

    public void OnBackPressed() => Find.First<ProfileSetupManager>(inactive: true)?.OnBackToLogin();

    public void OnReferralApplyPressed()
    {
        // A code that cleans to fewer than five letters or digits is ignored, and so is a press
        // after one was accepted.
        if (referralInput is null || referralApplied || Referral(referralInput.Text).Length < ShortestReferral) return;
        referralInput.SetSilently(Referral(referralInput.Text));
        referralApplied = true;
        referralApplyButton?.Interactable = false;
        if (referralApplyButton?.Node.GetBelow<Label>(inactive: true) is { } caption)
            (caption.Text, caption.Color) = ("Applied", Success);
    }

    /// <summary>
    /// Shared with SetupPhone, whose ResolveDial runs in both OnWake and OnStart and may hook the
    /// same dial field twice; AddOnce is there for such repeats.
    /// </summary>
    internal static void Hook(InputField? field, int limit, Action<string> changed)
    {
        field?.Limit = limit;
        field?.Changed.AddOnce(changed);
    }

    protected override void OnWake()
    {
        // Has to come first, since the wiring below works on the fields it fills.
        Bind();
        backButton.Wire(OnBackPressed);
        referralApplyButton.Wire(OnReferralApplyPressed);
        Hook(displayNameInput, LongestName, OnFormChanged);
        Hook(referralInput, LongestReferral, OnReferralChanged);
        Phone.Bind(Node, SyncContinueInteractable);
        // Selects the first chip and so calls SyncContinueInteractable before it returns; the
        // parts that method writes to must be bound by now.
        Avatar.Bind(this, SyncContinueInteractable);
        // Only a blank field is filled, so a name already there is kept.
        if (displayNameInput?.Text.IsBlank() == true) displayNameInput.Text = KnownName();
        marketNameText?.Text = StoredChoices.Market;
        languageNameText?.Text = OlderChoices.LanguageName;
        SyncContinueInteractable();
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, () =>
    {
        OnBackPressed();
        return true;
    });

    protected override void OnStart()
    {
        // The country comes from stored preferences, so a choice saved since OnWake is picked up
        // here.
        Phone.ResolveDial();
        SyncContinueInteractable();
    }

    /// <summary>
    /// SetupAvatar is a plain object without a lifecycle of its own, so the form has to release its
    /// texture and sprite.
    /// </summary>
    protected override void OnDestroy() => Avatar.ReleasePhoto();

    /// <summary>
    /// Drops everything but letters and digits before taking the first twelve: "ab-12 cd" becomes
    /// "AB12CD".
    /// </summary>
    static string Referral(string typed) =>
        string.Concat(typed.Where(char.IsLetterOrDigit).Take(LongestReferral)).ToUpperInvariant();

    /// <summary>
    /// The session's name is tried before the stored one. A name that reduces to nothing or to
    /// "player" is passed over, and the field stays empty if neither will do.
    /// </summary>
    static string KnownName() => new[] { LudoMivelSession.PlayerName, App.Settings.GetText("PLAYER_NAME") }
        .FirstOrDefault(name => name.Word() is not ("" or "player")).Or("");

    void Bind()
    {
        backButton ??= Part<Button>(Node, "ProfileSetupBackButton");
        displayNameInput ??= Part<InputField>(Node, "SetupDisplayNameInput");
        referralInput ??= Part<InputField>(Node, "SetupReferralInput");
        referralApplyButton ??= Part<Button>(Node, "SetupReferralApplyButton");
        marketNameText ??= Part<Label>(Node, "MarketNameText");
        languageNameText ??= Part<Label>(Node, "LanguageNameText");
        readinessText ??= Part<Label>(Node, "ProfileReadinessText");
        displayCountText ??= Part<Label>(Node, "SetupDisplayNameCount");
        phoneCountText ??= Part<Label>(Node, "SetupPhoneNumberCount");
        continueButtonText ??= Part<Label>(Node, "ContinueButtonText");
        completionPillText ??= SetupProgress.PillOf(Node);
    }

    void OnFormChanged(string typed) => SyncContinueInteractable();

    void OnReferralChanged(string typed)
    {
        var code = Referral(typed);
        // Written back silently, so that the correction does not come round through this handler
        // again.
        if (code != typed) referralInput!.SetSilently(code);
        // After a code has been applied the button stays off, whatever is typed later.
        if (!referralApplied) referralApplyButton?.Interactable = code.Length >= ShortestReferral;
        SyncContinueInteractable();
    }
}
