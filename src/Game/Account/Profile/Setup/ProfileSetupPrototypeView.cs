namespace LudoMivel.Game;

/// <summary>The first profile form. It checks the fields as the player types, and keeps the chosen photo.</summary>
[Single, Order(32000)]
public sealed partial class ProfileSetupPrototypeView : OnboardingView
{
    const int MostDigits = 14;
    const float StatusTop = 575, StatusWidth = 356, Margin = 12;

    public static readonly Color Muted = Color.Hex("#9DB2C8"), Error = Color.Hex("#FFAAA2");

    static readonly Color EditedRim = Color.Hex("#F5D47D"), IdleRim = Color.Hex("#486682");

    public ProfileSetupManager manager = null!;
    public InputField displayName = null!, phone = null!, referral = null!;
    public Label nameCount = null!, nameHelp = null!, phoneHelp = null!, ready = null!, statusText = null!;
    public Button back = null!, changePhoto = null!;
    public Picture photo = null!;
    public Box status = null!, summary = null!, dockArea = null!;

    bool nameTouched, shownBusy;
    string lastStatus = "";
    float statusHeight;
    Texture? customTexture;

    public override ScreenKind Screen => ScreenKind.ProfileSetup;

    /// <summary>The chosen photo as a PNG.</summary>
    public byte[]? PendingAvatarBytes { get; private set; }

    public bool HasCustomAvatarPhoto => PendingAvatarBytes is { Length: > 0 };

    public bool Busy => manager.IsSubmitting;

    public static ProfileSetupPrototypeView? For(Node? node) =>
        node?.GetAbove<ProfileSetupPrototypeView>(inactive: true);

    public string GetPhoneForSubmit() => Digits(phone.Text) is { Length: > 0 } digits
        ? CurrentDial + LudoMivelCountryCallingCodeDirectory.AfterCode(selectedDialCountry, digits)
        : "";

    public void RefreshValidation() => ValidateForm(showErrors: false);

    public bool ValidateForm(bool showErrors)
    {
        nameTouched |= showErrors;
        var nameProblem = DisplayName.Problem(displayName.Text.Trim());
        var phoneValid = Digits(phone.Text).Length is 0 or (>= 7 and <= MostDigits) && GetPhoneForSubmit().Length < 17;
        nameCount.Text = $"{displayName.Text.Length} / {DisplayName.Longest}";
        (nameHelp.Text, nameHelp.Color) = nameProblem is null || !nameTouched
            ? ("This is how other players will see you in matches.", Muted)
            : (nameProblem, Error);
        (phoneHelp.Text, phoneHelp.Color) = phoneValid
            ? ("You can add a phone number later.", Muted)
            : ("Enter a valid phone number or leave this optional field blank.", Error);
        ready.Text = Busy ? "Saving your profile…"
            : nameProblem is not null ? "Enter a display name to continue"
            : phoneValid ? "Ready to enter LudoMivel" : "Check your phone number to continue";
        Control[] controls = [displayName, phone, referral, dialButton, changePhoto, back];
        foreach (var control in controls) control.Interactable = !Busy;
        dock.Show(nameProblem is null && phoneValid && !Busy, Busy ? "Saving…" : "Enter LudoMivel");
        shownBusy = Busy;
        return nameProblem is null && phoneValid;
    }

    public void ChangePhoto()
    {
        if (Busy) return;
        LudoMivelPhotoPickerService.PickImage(this, ApplySelectedPhoto, message => statusText.Text = message,
            () => statusText.Text = "", LudoMivelAvatarRuntime.DefaultAvatarSize);
    }

    /// <summary>Takes the texture over.</summary>
    public void ApplySelectedPhoto(Texture? texture)
    {
        if (texture == null) return;
        ReleasePhoto();
        (PendingAvatarBytes, customTexture, photo.Sprite) = (texture.ToPng(), texture, new Sprite(texture));
        FormChanged();
    }

    public override void Apply()
    {
        if (shownBusy != Busy) RefreshValidation();
        var keyboard = page.Keyboard;
        var covered = Math.Max(0, Math.Min(keyboard, page.Box.Height - 260));
        dockArea.Position = new(0, covered + 31);
        ActivityPrototypeLayout.Viewport(scroll, 87, covered + 124, 1);

        var statusChanged = statusText.Text != lastStatus;
        if (statusChanged) PlaceStatus();
        ActivityPrototypeLayout.Content(scroll, status.Node.Active ? statusHeight + 686 : 660);
        if (statusChanged && status.Node.Active) scroll.Reveal(status, Margin);
        if (dialSheet.IsOpen) ActivityPrototypeLayout.Content(dialSheet.scroll, dialListHeight);

        foreach (var input in (ReadOnlySpan<InputField>)[displayName, phone, referral])
        {
            input.Get<ProfileCardSurface>()!.PrototypeRim = input.IsFocused ? EditedRim : IdleRim;
            if (input.IsFocused && keyboard > 0) scroll.Reveal(input.Box, Margin);
        }
    }

    protected override void OnEnable() => App.Back.Add(this, BackRanks.Lobby, Back);

    protected override void OnStart()
    {
        InitializeDialFromCountry();
        var name = LudoMivelSession.PlayerName.Or("Player");
        if (name == "Player") name = App.Settings.GetText("PLAYER_NAME").Or("Player");
        if (name != "Player") displayName.SetSilently(string.Concat(name.Take(DisplayName.Longest)));
        displayName.Changed.Add(_ => FormChanged());
        displayName.Blurred.Add(() => ValidateForm(showErrors: true));
        referral.Changed.Add(_ => FormChanged());
        phone.Changed.Add(PhoneChanged);
        RefreshValidation();
    }

    protected override void OnDestroy() => ReleasePhoto();

    static string Digits(string text) => string.Concat(text.Where(char.IsAsciiDigit));

    bool Back()
    {
        if (dialSheet.IsOpen) CloseDial();
        else if (!Busy) manager.OnBackToLogin();
        return true;
    }

    void PhoneChanged(string typed)
    {
        var (digits, code) = (Digits(typed), Digits(CurrentDial));
        var isInternational = typed.TrimStart().StartsWith('+');
        if (isInternational && digits.StartsWith(code)) digits = digits[code.Length..];
        // The plus stays until the calling code is typed to its end.
        else if (isInternational && code.StartsWith(digits)) digits = "+" + digits;
        phone.SetSilently(string.Concat(digits.Take(MostDigits)));
        FormChanged();
    }

    void FormChanged()
    {
        statusText.Text = "";
        RefreshValidation();
    }

    void PlaceStatus()
    {
        lastStatus = statusText.Text;
        status.Node.Active = !lastStatus.IsBlank();
        statusHeight = Math.Max(36, statusText.HeightAt(StatusWidth) + 24);
        At(status, 20, StatusTop, 390, statusHeight);
        At(statusText.Box, 17, Margin, StatusWidth, statusHeight - 24);
        At(summary, 20, status.Node.Active ? statusHeight + 589 : StatusTop, 390, 73);
    }

    void ReleasePhoto()
    {
        if (customTexture == null) return;
        photo.Sprite?.Destroy();
        customTexture.Destroy();
    }
}
