/*
 * Takes a friend's code and passes it to the binder. Open shows the overlay, Submit sends the text
 * and locks the apply button until the answer, and a success closes the sheet. The entry's
 * visibility is worked out again on enable, after an answer and whenever the controller passes on
 * a state change.
 */
namespace LudoMivel.Game;

/// <summary>Where a new player enters a friend's code. Its entry shows only while one may be applied.</summary>
[Single]
public sealed partial class LudoMivelAAAReferralApplyCodeSheet : Component
{
    public Button entryButton = null!, applyButton = null!;
    public Node overlay = null!;
    public InputField input = null!;

    LudoMivelAAAReferEarnPanelBackendBinder Backend => Get<LudoMivelAAAReferEarnPanelBackendBinder>()!;

    public void RefreshAvailability() =>
        entryButton.Node.Active =
            Backend is { HasLoaded: true, Summary: { ReferralEnabled: true, CanApplyReferralCode: true } };

    public void Open()
    {
        if (!Backend.Summary.CanApplyReferralCode)
        {
            Toast("This account cannot apply a referral code now.");
            return;
        }
        (input.Text, overlay.Active) = ("", true);
        overlay.MoveLast();
        input.Select();
    }

    public void Submit()
    {
        // The button doubles as the lock: submitting from the field also comes here, and must not
        // send a second request while one is running.
        if (!applyButton.Interactable) return;
        applyButton.Interactable = false;
        Backend.ApplyReferralCode(input.Text, (success, message) =>
        {
            applyButton.Interactable = true;
            Toast(message);
            if (success) TryClose();
            RefreshAvailability();
        });
    }

    public bool TryClose()
    {
        var wasOpen = overlay.Active;
        overlay.Active = false;
        return wasOpen;
    }

    protected override void OnWake()
    {
        // Has to come first, because the lines below use the input and buttons that a built sheet
        // supplies.
        if (overlay is null) BuildSheet();
        (input.Limit, input.Accepts) = (50, FieldKind.LettersAndDigits);
        input.Changed.Add(typed =>
        {
            // Capitals keep the text's length, so the old caret position still fits and typing in
            // the middle can go on there.
            var caret = input.Caret;
            input.SetSilently(typed.ToUpperInvariant());
            input.Caret = caret;
        });
        input.Submitted.Add(_ => Submit());
        entryButton.Calling(Open);
        applyButton.Calling(Submit);
    }

    protected override void OnEnable() => RefreshAvailability();

    /// <summary>
    /// The binder drops an answer that comes after a hide, so the callback cannot unlock the
    /// button; it is unlocked here.
    /// </summary>
    protected override void OnDisable() => (applyButton.Interactable, overlay.Active) = (true, false);

    void Toast(string message) => Get<LudoMivelAAAReferEarnPanelController>()?.Toast(message);
}
