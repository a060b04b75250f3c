namespace LudoMivel.Game;

/// <summary>The sheet that verifies the saved phone number by a code. The backend keeps all limits.</summary>
[Single]
public sealed class LudoMivelProfilePhoneOtpV3 : Component
{
    const string NotInstalled = "Phone verification service is not installed on the backend yet.";
    const int CodeLength = 6;

    public string sendOtpEndpoint = "auth/profile/send_phone_otp.php";
    public string verifyOtpEndpoint = "auth/profile/verify_phone_otp.php";

    bool requestInFlight;
    string currentPhone = "";

    InputField? Code => Node.InputNamed("ProfileV3PhoneOtpInput");

    public static string MaskPhone(string? phone) => phone.Or("").Trim() switch
    {
        "" => "your saved phone number",
        { Length: < 7 } whole => whole,
        var number => number[..4] + new string('•', Math.Max(2, number.Length - 7)) + number[^3..],
    };

    public void Begin(string? phone)
    {
        Node.BindOnly(VerifyCode, "ProfileV3PhoneVerifyButton");
        Node.BindOnly(Resend, "ProfileV3PhoneResendButton");
        Node.BindOnly(Close, "ProfileV3PhoneVerifyBackButton");
        if (Code is { } code) (code.Accepts, code.Limit, code.Text) = (FieldKind.WholeNumber, CodeLength, "");
        currentPhone = phone.Or("").Trim();
        if (currentPhone != "") Say($"We’ll send a 6-digit verification code to\n{MaskPhone(currentPhone)}.");
        SendCode(resend: false);
    }

    public void Resend() => SendCode(resend: true);

    public void SendCode(bool resend)
    {
        if (requestInFlight) return;
        var masked = MaskPhone(currentPhone);
        if (currentPhone == "") HomeLobby.Tell("Add your phone number first.");
        else Post(sendOtpEndpoint, [], $"{(resend ? "Resending" : "Sending")} a 6-digit code to\n{masked}…",
            "Could not send the verification code.", message =>
            {
                Say($"{message.Or("Code sent. Enter the 6-digit code below.")}\n{masked}");
                HomeLobby.Tell(resend ? "Verification code resent." : "Verification code sent.");
                Code?.Select();
            });
    }

    public void VerifyCode()
    {
        if (requestInFlight) return;
        var code = Code?.Text.Trim() ?? "";
        if (code.Length != CodeLength || !code.All(char.IsAsciiDigit))
            HomeLobby.Tell("Enter the 6-digit verification code.");
        else Post(verifyOtpEndpoint, [new("code", code)], "Verifying code…",
            "The verification code is invalid or expired.", message =>
            {
                Say("Phone verified successfully.");
                HomeLobby.Tell(message.Or("Phone number verified."));
                Node.GetAbove<LudoMivelAAAProfilePanelBackendBinder>(inactive: true)?.Refresh();
                Close();
            });
    }

    /// <summary>Another sheet may be open by the time a reply comes, and stays.</summary>
    public void Close()
    {
        if (Node.MaybeBelow(ProfileSheets.Phone) is { Active: true } sheet) sheet.Active = sheet.Parent!.Active = false;
    }

    void Say(string text) => Node.TextAt("ProfileV3PhoneVerifyCopy")?.Text = text;

    void Post(string path, KeyValuePair<string, string>[] more, string waiting, string apology, Action<string> taken)
    {
        if (!LudoMivelSession.HasAuthToken || LudoMivelBackendClient.ResolveActive() is not { } client)
        {
            HomeLobby.Tell("Sign in to verify your phone number.");
            return;
        }
        SetBusy(true);
        Say(waiting);
        client.PostJsonFields(path, [new("phone_number", currentPhone), .. more], result =>
        {
            if (IsDestroyed) return;
            SetBusy(false);
            var reply = ProfileReply.Of(result);
            if (reply.IsGood) taken(reply.Message);
            else Refuse(result.StatusCode switch
            {
                0 => "No connection. Check it and try again.",
                404 => NotInstalled,
                429 => reply.Message.Or("Please wait before requesting another code."),
                _ => reply.Message.Or(apology),
            });
        });
    }

    void Refuse(string message)
    {
        Say(message);
        HomeLobby.Tell(message);
    }

    void SetBusy(bool busy)
    {
        requestInFlight = busy;
        foreach (var control in Node.MaybeBelow(ProfileSheets.Phone)?.AllBelow<Control>(inactive: true) ?? [])
            control.Interactable = !busy;
    }
}
