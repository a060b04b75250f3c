using static LudoMivel.Game.LudoMivelAAAProfileV3Controller;

namespace LudoMivel.Game;

/// <summary>The look of the profile's own scene: its wording, counters and status line.</summary>
[Single, Needs(typeof(LudoMivelAAAProfileV3Controller))]
public sealed partial class ProfileScenePresentation : Component, IScreenOwner
{
    /// <summary>Of a row of the account, with room for two lines.</summary>
    public const float RowHeight = 76;

    const string Region = " | Registered region";
    const float LineWidth = 222, AroundLine = 49;

    static readonly (string[] Path, string Said, string Better)[] Wording =
    [
        (["ProfileV3PhoneRow", "Sub"], "Not added", "Add your contact number"),
        (["ProfileV3KycRow", "Sub"], IdentityStatus.NotVerified.Subtitle, "Complete KYC for withdrawals."),
        (["ProfileV3KycAction"], "VERIFY", "Verify"),
        (["ProfileV3EditSaveButton"], "SAVE PROFILE", "Save changes"),
    ];

    static readonly (string Input, string Counter, int Most)[] Counters =
        [(NameInput, "PrototypeNameCount", DisplayName.Longest), (BioInput, "PrototypeBioCount", LongestBio)];

    public bool prototypeMatch = true;

    public ScreenKind Screen => prototypeMatch ? ScreenKind.Profile : OlderScreen;

    LudoMivelAAAProfileV3Controller Controller => Get<LudoMivelAAAProfileV3Controller>()!;

    public bool StyleText(Label text) => true;

    public void OpenPrototypeCard() => Controller.OpenProfileSheet("share");

    public void CopyPrototypeId() => Controller.CopyPlayerId();

    public void OpenPrototypeDevice() =>
        LudoMivelStandaloneHomePanelSceneController.LoadSettingsSupportScene("settings");

    protected override void OnWake()
    {
        if (!prototypeMatch) return;
        Controller.Shown += Reword;
        foreach (var (name, counter, most) in Counters)
            if (Node.InputNamed(name) is { } input)
                input.Changed.Add(text => Node.TextAt(counter)?.Text = $"{text.Length} / {most}");
        foreach (var input in Node.AllBelow<InputField>(inactive: true))
            input.Focused.Add(() => Reveal(input));
        Reword();
    }

    protected override void OnLateUpdate()
    {
        if (!prototypeMatch) ApplyOlderLook();
        // A keyboard rises only after the tap on a field.
        if (App.Screen.KeyboardHeight <= 0 || !prototypeMatch || !Node.IsShown) return;
        foreach (var input in Node.EachBelow<InputField>())
            if (input.IsFocused) Reveal(input);
    }

    static void Reveal(InputField input) => input.Node.GetAbove<ScrollView>()?.Reveal(input.Box, 16);

    void Reword()
    {
        var binder = Get<LudoMivelAAAProfilePanelBackendBinder>()!;
        var (id, country) = (new ProfilePage(binder.Profile).PlayerId, binder.Profile.CountryLabel);
        var status = binder.IsProfileLoading ? "Updating profile…" : binder.ProfileLoadMessage;
        ProfilePanelTexts.Write(Node,
        [
            ("PrototypeHeroId", "ID · " + id), ("PrototypeShareId", id), ("ProfileOverviewFooter", status),
            ("PrototypeShareCountry", country + " · LudoMivel player"),
        ]);
        Node.FindBelow("ProfileOverviewFooter")?.Active = status != "";
        Node.FindBelow("ProfilePrototypeFooter")?.Active = status == "";
        if (Node.TextAt("ProfileCountryRow", "Sub") is { } line) line.Text = line.Text.Replace(Region, "");
        foreach (var (path, said, better) in Wording)
            if (Node.TextAt(path[0], path.AsSpan(1)) is { } text && text.Text == said) text.Text = better;
        var bio = App.Settings.GetText(BioPrefsKey);
        foreach (var name in (string[])["PrototypeHeroBio", "PrototypeShareBio"])
            if (Node.TextAt(name) is { } text)
                (text.Text, text.Verbatim) = (bio.Or("Ready for the next game."), !bio.IsBlank());
        Node.FindBelow("ProfileV3PhoneAction")?.Get<Picture>()?.Color = Color.Clear;
        var isCalling = !IdentityStatus.Of(binder.Profile.KycStatus).IsHandedIn;
        Node.FindBelow("ProfileV3KycAction")?.Get<ProfileCardSurface>()?.Gold = isCalling;
        Node.TextAt("ProfileV3KycAction")?.Color = isCalling ? Color.Black : ActivityPrototypeLayout.White;
        // The reason for a refusal may be long, and has to be read.
        if (Node.TextAt("ProfileV3KycRow", "Sub") is { } reason)
            Node.FindBelow("ProfileV3KycRow")!.High(Math.Max(RowHeight, reason.HeightAt(LineWidth) + AroundLine));
    }
}
