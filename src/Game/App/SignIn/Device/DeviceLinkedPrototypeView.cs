namespace LudoMivel.Game;

/// <summary>
/// Explains a sign-in that a device binding refused, and offers the ways on. Its second page is the request.
/// </summary>
[Order(34000)]
public sealed partial class DeviceLinkedPrototypeView : Component
{
    static readonly Case ThisPhone = new("This device is linked\nto another account.",
        "To continue, sign in with the account already linked to this device.",
        "Need to use a different account? A verified change request is required before this device can be "
        + "linked to it.",
        "Request a different account.", "Request account change", "Use linked Google account");

    static readonly Case OtherPhone = new("This Google account is linked\nto another device.",
        "Sign in on the authorized device, or request verified device recovery if you can’t access it.",
        "Moving to a new phone? Use Device Change on your old device. If it is unavailable, a verified recovery "
        + "request is required.",
        "Recover access to this account.", "Device recovery options", "Choose another Google account");

    LoginManager manager = null!;
    LoginPrototypeView login = null!;
    ScrollView scroll = null!;
    Node main = null!, request = null!;
    Label title = null!, copy = null!, linked = null!, info = null!, requestTitle = null!, requested = null!;
    Button useLinked = null!, change = null!;

    public bool RequestVisible => request.Active;

    public static DeviceLinkedPrototypeView? For(Node? node) =>
        node?.GetAbove<DeviceLinkedPrototypeView>(inactive: true);

    /// <summary>The addresses come masked, or empty.</summary>
    public void Present(string code, string linkedEmail, string requestedEmail)
    {
        var said = new SignInError(code, "").IsOtherDeviceCase ? OtherPhone : ThisPhone;
        (title.Text, copy.Text, info.Text, requestTitle.Text) = (said.Headline, said.Copy, said.Info, said.Request);
        (CaptionOf(change).Text, CaptionOf(useLinked).Text) = (said.Change, said.UseLinked);
        (linked.Text, linked.Verbatim) = (linkedEmail.Or("Account details unavailable"), !linkedEmail.IsBlank());
        requested.Text = requestedEmail.IsBlank()
            ? "Verify your Google account by signing in first."
            : "Verified during sign-in: " + requestedEmail;
        (manager.requestedEmailInputField!.ReadOnly, manager.requestedEmailInputField.Interactable) = (true, false);
        ShowMain();
    }

    public void ShowMain() => Show(main);

    public void ShowRequest() => Show(request);

    public void UseLinkedAccount()
    {
        if (manager.PresentationBusy) return;
        manager.OnClickCloseDeviceLinkedPanel();
        manager.ContinueWithGoogle();
    }

    public void OpenSupport() => login.OpenHelp();

    protected override void OnEnable() => App.Back.Add(this, BackRanks.HomePanel, GoBack);

    protected override void OnLateUpdate() => Apply();

    static Label CaptionOf(Button button) => button.Node.GetBelow<Label>(inactive: true)!;

    bool GoBack()
    {
        if (RequestVisible) ShowMain();
        else manager.OnClickCloseDeviceLinkedPanel();
        return true;
    }

    void Show(Node page)
    {
        (main.Active, request.Active) = (page == main, page == request);
        scroll.BackToTop();
        Apply();
    }

    sealed record Case(string Headline, string Copy, string Info, string Request, string Change, string UseLinked);
}
