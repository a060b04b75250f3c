namespace LudoMivel.Game;

/// <summary>The first profile form. It checks the fields as the player types.</summary>
public sealed class ProfileSetupPrototypeView : Component, IScreenOwner
{
    static readonly Color Muted = Color.Hex("#9DB2C8"), Error = Color.Hex("#FFAAA2");

    public ProfileSetupManager manager = null!;
    public InputField displayName = null!, phone = null!, referral = null!;
    public Label nameCount = null!, nameHelp = null!, phoneHelp = null!, ready = null!;
    public Label statusText = null!, dialLabel = null!;
    public Picture dialFlag = null!;
    public FadeGroup pageGroup = null!;
    public ContinueDock dock = null!;

    bool nameTouched;

    public ScreenKind Screen => ScreenKind.ProfileSetup;

    public string CurrentDial { get; private set; } = "+234";

    public string DisplayName => displayName.Text.Trim();

    public bool Busy => manager.IsSubmitting;

    public Font FontFor(Label text) => text.Font;

    public string GetPhoneForSubmit() => phone.Text == "" ? "" : CurrentDial + phone.Text;

    public bool ValidateForm(bool showErrors)
    {
        nameTouched |= showErrors;
        var nameValid = DisplayName.Length is >= 2 and <= 20 && !DisplayName.Any(char.IsControl);
        var phoneValid = phone.Text == "" || (phone.Text.Length >= 7 && GetPhoneForSubmit().Length < 17);
        nameCount.Text = $"{displayName.Text.Length} / 20";
        (nameHelp.Text, nameHelp.Color) = nameValid || !nameTouched
            ? ("This is how other players will see you in matches.", Muted)
            : ("Enter a display name with 2–20 characters.", Error);
        (phoneHelp.Text, phoneHelp.Color) = phoneValid
            ? ("You can add a phone number later.", Muted)
            : ("Enter a valid phone number or leave this optional field blank.", Error);
        ready.Text = Busy ? "Saving your profile…"
            : !nameValid ? "Enter a display name to continue"
            : phoneValid ? "Ready to enter LudoMivel" : "Check your phone number to continue";
        ready.Node.Active = statusText.Text == "";
        pageGroup.Interactable = !Busy;
        dock.Show(nameValid && phoneValid && !Busy, Busy ? "Saving…" : "Enter LudoMivel");
        return nameValid && phoneValid;
    }

    public bool Back()
    {
        if (!Busy) manager.OnBackToLogin();
        return true;
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, Back);

    protected override void OnStart()
    {
        var country = LudoMivelRealCountryPrefs.GetRealCountryCode().Or(App.Settings.GetText("SELECTED_COUNTRY_CODE"));
        if (!LudoMivelCountryCallingCodeDirectory.Has(country)) country = "NG";
        dialLabel.Text = CurrentDial = LudoMivelCountryCallingCodeDirectory.Resolve(country);
        dialFlag.Sprite = CountryPrototypeView.Flag(country);
        if (LudoMivelSession.PlayerName is var name and not "Player")
            displayName.SetSilently(string.Concat(name.Take(20)));
        displayName.Changed.Add(_ => FormChanged());
        displayName.Blurred.Add(() => ValidateForm(showErrors: true));
        referral.Changed.Add(_ => FormChanged());
        phone.Changed.Add(PhoneChanged);
        FormChanged();
    }

    void PhoneChanged(string typed)
    {
        var digits = string.Concat(typed.Where(char.IsAsciiDigit));
        if (typed.TrimStart().StartsWith('+') && digits.StartsWith(CurrentDial[1..]))
            digits = digits[(CurrentDial.Length - 1)..];
        phone.SetSilently(string.Concat(digits.Take(14)));
        FormChanged();
    }

    void FormChanged()
    {
        statusText.Text = "";
        ValidateForm(showErrors: false);
    }
}
