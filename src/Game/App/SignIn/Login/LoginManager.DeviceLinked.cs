/*
 * Shows the panel for a refused device binding and sends the player's request for another account.
 * ShowAuthErrorIfAny in the class's other half opens it when the last SignInError is one of the
 * device cases; the texts are then filled from that error. Closing clears the stored error and
 * refreshes the login. A request is checked first, then posted by a routine that reports its
 * outcome through SetRequestStatus.
 */
namespace LudoMivel.Game;

// The panel for a sign-in that a device binding refused. Whoever builds it fills these fields.
public sealed partial class LoginManager
{
    [MayBeEmpty]
    public Node? deviceLinkedPanel;

    [MayBeEmpty]
    public Label? deviceLinkedTitleText, deviceLinkedMessageText, linkedEmailText, requestStatusText;

    [MayBeEmpty]
    public InputField? requestedEmailInputField;

    [MayBeEmpty]
    public Button? requestAdminChangeButton, closePanelButton;

    /// <summary>Blank for the sign-in site's own.</summary>
    public string requestChangeUrl = "";

    public void OnClickCloseDeviceLinkedPanel()
    {
        HideDeviceLinkedPanel();
        // Must come before RefreshLoginState, which would find the same error and open the panel
        // again.
        SignInError.ClearLastAuthError();
        SetRequestStatus("");
        RefreshLoginState();
    }

    /// <summary>The request that proves nothing. Where the verified runtime runs, no button leads here.</summary>
    public void OnClickRequestAdminChange()
    {
        var (device, error) = (LudoMivelDeviceIdentity.Saved, SignInError.Last);
        // What the player typed comes first; an empty or missing field falls back to the address
        // in the error.
        var requested = requestedEmailInputField?.Text.Or(error.RequestedEmail) ?? error.RequestedEmail;
        // The first complaint that applies is shown and nothing is sent. "ana.example" passes the
        // first three checks and stops at the last, which looks for an @.
        var complaint = device == "" ? "Device ID not found."
            : error.LinkedEmail == "" ? "Linked email not found."
            : requested == "" ? "Enter the new email you want admin to link."
            : !requested.Contains('@') ? "Enter a valid email address."
            : null;
        SetRequestStatus(complaint ?? "Sending request...");
        if (complaint is null)
            Run(RequestChange(HttpBody.Form(
                new("device_id", device), new("linked_email", error.LinkedEmail), new("requested_email", requested))));
    }

    IEnumerator RequestChange(HttpBody form)
    {
        // Locked while the call runs, so that a second tap cannot send the request twice. It is
        // unlocked on success and failure alike.
        requestAdminChangeButton?.Interactable = false;
        var address = requestChangeUrl.Or($"https://{Sites.Current.signIn}/auth/device/request_change.php");
        var call = App.Http.Send(HttpRequest.Post(address, form, timeout: 15));
        yield return call;
        requestAdminChangeButton?.Interactable = true;
        // Three cases: the call failed, the reply could not be read, or there is a reply. Its own
        // message then wins over the standard texts, so a success with an empty message shows
        // "Your request has been sent to admin."
        SetRequestStatus(!call.Success ? LoginWords.NetworkError(call) : Json.Read<SimpleResponse>(call.Text) switch
        {
            null => "Invalid server response.",
            var reply => reply.message.Or(reply.success ? "Your request has been sent to admin." : "Request failed."),
        });
    }

    void ShowDeviceLinkedPanel(SignInError error)
    {
        // Must come first: the lines below rely on deviceLinkedPanel being filled.
        LudoMivelDeviceLinkedOverlay.EnsureBuilt(this);
        // Coming back to the window leaves the player on the page that they were reading.
        if (deviceLinkedPanel!.Active) return;
        deviceLinkedPanel.Active = true;
        deviceLinkedTitleText?.Text =
            error.IsOtherDeviceCase ? "Google Account Already Linked" : "Device Already Linked";
        deviceLinkedMessageText?.Text = error.Message.Or("This device is linked to another account.");
        linkedEmailText?.Text = "Linked account: " + LoginWords.MaskEmail(error.LinkedEmail);
        // Set anew at each opening, so text left from an earlier request gives way to the address
        // in the present error.
        if (requestedEmailInputField is { } field)
            (field.Interactable, field.ReadOnly, field.ManyLines, field.Accepts, field.Text) =
                (true, false, false, FieldKind.Email, error.RequestedEmail);
        SetRequestStatus("");
        // An absent address stays empty instead of being masked, so the view can tell that there
        // is none.
        deviceLinkedPanel.Get<DeviceLinkedPrototypeView>()
            ?.Present(error.Code, Masked(error.LinkedEmail), Masked(error.RequestedEmail));

        static string Masked(string email) => email == "" ? "" : LoginWords.MaskEmail(email);
    }

    /// <summary>
    /// Leaves the stored error alone, so a later refresh can open the panel again.
    /// </summary>
    void HideDeviceLinkedPanel() => deviceLinkedPanel?.Active = false;

    /// <summary>
    /// Read from the reply's JSON, so the names have to match its keys.
    /// </summary>
    sealed record SimpleResponse(bool success, string message);
}
