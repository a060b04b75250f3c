/*
 * Collects an address, an issue and a message from a player without a session and sends them to
 * support. Submit validates, locks the form and starts PublicLoginSupportClient.Send; Complete
 * takes the response, unlocks the form unless it was sent, and sets the time before which no new
 * request may go out. Sending, Sent and retryAt together decide what the controls allow, and
 * UpdateControls applies that on each late update. Closing only hides the sheet, so a request and
 * its outcome outlast it.
 */
using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>The sheet on which a player who cannot sign in writes to support.</summary>
[Order(35000)]
public sealed partial class LoginContactSupportView : Component
{
    public const int LongestMessage = 1000;

    /// <summary>
    /// Runs parallel to Labels: one index picks the key that is sent and the words that are shown.
    /// Index 0 means nothing chosen, and Validate refuses it.
    /// </summary>
    public static readonly string[] IssueKeys =
        ["", "login_problem", "google_signin", "device_linked", "account_recovery", "other"];

    public static readonly string[] Labels =
    [
        "Select an issue", "I can't log in", "Google sign-in problem", "Device linked to another account",
        "Account access or recovery", "Something else",
    ];

    public LoginPrototypeView login = null!;
    public Box choices = null!;
    public ScrollView scroll = null!;
    public InputField email = null!, message = null!;
    public Label emailError = null!, issueError = null!, messageError = null!;
    public Label counter = null!, status = null!, issueCaption = null!;
    public Button close = null!, back = null!, send = null!, issue = null!;
    public List<ActivityPrototypeLayout.Type> types = [];

    int selectedIssue;
    /// <summary>
    /// Measured on App.Clock.RealTime. Close leaves it alone, so reopening the sheet does not
    /// shorten the wait.
    /// </summary>
    double retryAt;
    (int Seconds, string Words) countdown = (0, "");

    public static bool IsOpen => Find.First<LoginContactSupportView>() is not null;

    public bool Sending { get; private set; }

    public bool Sent { get; private set; }

    bool IsLocked => Sending || Sent;

    /// <summary>
    /// Rounded up, so that 0.2 seconds left still count as 1 and sending opens only when the time
    /// has passed.
    /// </summary>
    int SecondsToWait => (int)Math.Ceiling(Math.Max(0, retryAt - App.Clock.RealTime));

    public static LoginContactSupportView? For(Node? node) => node?.GetAbove<LoginContactSupportView>(inactive: true);

    public void Open()
    {
        (Node.Active, choices.Node.Active) = (true, false);
        if (SecondsToWait > 0) status.Text =
            new PublicLoginSupportResponse(PublicLoginSupportOutcome.RateLimited).Words;
        scroll.BackToTop();
        Apply();
    }

    /// <summary>A request on its way goes on, and its outcome waits here.</summary>
    public void Close()
    {
        EndEditing();
        // While a request is under way its text and state must stay. Otherwise the form is
        // emptied, and Sent is cleared first because ChooseIssue does nothing on a locked form.
        if (!Sending)
        {
            Sent = false;
            email.Text = message.Text = emailError.Text = messageError.Text = "";
            ChooseIssue(0);
        }
        Node.Active = false;
    }

    public void ToggleIssues()
    {
        if (!IsLocked) choices.Node.Active = !choices.Node.Active;
    }

    public void ChooseIssue(int index)
    {
        if (IsLocked) return;
        // An index outside the list is moved to its nearest end instead of failing.
        selectedIssue = Math.Clamp(index, 0, Labels.Length - 1);
        (issueCaption.Text, status.Text, issueError.Text, choices.Node.Active) = (Labels[selectedIssue], "", "", false);
    }

    public void Submit()
    {
        if (IsLocked || SecondsToWait > 0) return;
        status.Text = "";
        if (Validate() is { } faulty)
        {
            // The layout runs first, so that Reveal scrolls to where the control stands once the
            // error lines have taken their room.
            Apply();
            Reveal(faulty);
            return;
        }
        (Sending, choices.Node.Active) = (true, false);
        EndEditing();
        Tell("Sending your support request…");
        // The login runs the routine because Close switches this sheet's own node off while the
        // request may still be under way.
        login.Run(PublicLoginSupportClient.Send(
            new(email.Text.Trim(), IssueKeys[selectedIssue], message.Text.Trim()), Complete));
    }

    protected override void OnWake()
    {
        email.Changed.Add(_ => Edited(emailError));
        message.Changed.Add(text =>
        {
            Edited(messageError);
            counter.Text = $"{text.Length} / {LongestMessage}";
        });
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Route, GoBack);

    protected override void OnLateUpdate()
    {
        Apply();
        if (App.Screen.KeyboardHeight > 0 && (email.IsFocused || message.IsFocused))
            Reveal(email.IsFocused ? email : message);
    }

    /// <summary>
    /// With the keyboard up, the first press only ends the typing; the next one closes the sheet.
    /// </summary>
    bool GoBack()
    {
        if (App.Screen.KeyboardHeight > 0) EndEditing();
        else Close();
        return true;
    }

    /// <returns>The first control with an error.</returns>
    Control? Validate()
    {
        // The trimmed text is tested, as it is the trimmed text that Submit sends.
        var isAddress = email.Text.Trim() is { Length: <= 254 } address && EmailPattern().IsMatch(address);
        var isTold = message.Text.Trim().Length >= 10;
        emailError.Text = isAddress ? "" : "Enter a valid email address.";
        issueError.Text = selectedIssue > 0 ? "" : "Choose the issue you're having.";
        messageError.Text = isTold ? "" : "Please describe the problem (at least 10 characters).";
        // All three errors are shown at once, but the control returned is the topmost, in the
        // order of the sheet.
        return !isAddress ? email : selectedIssue == 0 ? issue : !isTold ? message : null;
    }

    void Complete(PublicLoginSupportResponse response)
    {
        (Sending, Sent) = (false, response.Outcome == PublicLoginSupportOutcome.Sent);
        // Responses without a wait carry 0, so sending is open again at once; 60 blocks it for a
        // minute.
        retryAt = App.Clock.RealTime + response.RetrySeconds;
        Tell(response.Words);
    }

    void Tell(string words)
    {
        status.Text = words;
        // A hidden sheet only keeps the words. Open does the layout when the player returns.
        if (!Node.IsActive) return;
        Apply();
        scroll.VerticalPosition = 0;
    }

    void Edited(Label error)
    {
        error.Text = "";
        // On a locked form the status tells of the request, so an edit must not wipe it.
        if (!IsLocked) status.Text = "";
    }

    void EndEditing()
    {
        email.EndEditing();
        message.EndEditing();
    }

    void Reveal(Control control) => scroll.Reveal(control.Box, 12);

    void UpdateControls()
    {
        var wait = SecondsToWait;
        // This runs on each late update; the text is built anew only when the second changes.
        if (wait != countdown.Seconds) countdown = (wait, $"Try again in {wait}s");
        (send.Interactable, issue.Interactable) = (!IsLocked && wait == 0, !IsLocked);
        email.ReadOnly = message.ReadOnly = IsLocked;
        send.Node.GetBelow<Label>(inactive: true)!.Text =
            Sending ? "Sending…" : Sent ? "Request sent" : wait > 0 ? countdown.Words : "Send Support Request";
    }

    [GeneratedRegex(@"^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$", RegexOptions.CultureInvariant)]
    private static partial Regex EmailPattern();
}
