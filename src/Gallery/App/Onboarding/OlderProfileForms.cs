/*
 * Builds one profile form and dresses it in several looks. Form lays out the page and adds the
 * manager, the controller and the hookup; Rebuilt adds a progress track on top of that, and the
 * remaining methods add the component of a single look. Those methods find parts by node name, so
 * they must run on a finished form. When nobody is signed in, the manager is switched off so that
 * the form stays on screen. The web look differs: it opens a second scene under the live name.
 */
using static LudoMivel.Gallery.OlderStartWords;

namespace LudoMivel.Gallery;

/// <summary>The older profile form in each of its looks. Only a player who is signed in can save it.</summary>
public static class OlderProfileForms
{
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.ProfileSetup.Form", _ => Rebuilt()),
        new("Legacy.ProfileSetup.Polished", _ => Rebuilt().Add<LudoMivelProfileSetupFinalRuntimePolishV14>()),
        new("Legacy.ProfileSetup.Professional", _ => Professional(Rebuilt())),
        new("Legacy.ProfileSetup.Reference", _ => Reference(Form())),
        new("Legacy.ProfileSetup.Labelled", _ => Labelled(Form())),
        new("Legacy.ProfileSetup.Web", _ => new Node("Opener").Add<Opener>().Show = _ => ShowUnderTheLiveName()),
    ];

    /// <summary>
    /// The fill runs from 0 to 0 across, so the bar starts with no width. The track lies at 200 to
    /// 212, between the header and the scroll area that starts at 230.
    /// </summary>
    static Node Rebuilt() => Form().Carrying<LudoMivelProfileSetupRebuildVisualStateV1>().With(page =>
        page.Child("Safe")!.Topped("Track", 12, down: 200, sides: 40).Tint(Plate).Node
            .Between("ProfileProgressFill", 0, 0, 0, 1).Tint(Gold));

    /// <summary>The web gate comes by itself to a scene of that name that lacks the live form.</summary>
    static void ShowUnderTheLiveName()
    {
        // Registered before the scene is shown, so that the gate is already there when a scene of
        // that name arrives.
        LudoMivelWebProfileSetupGate.Register();
        App.Scenes.Active = App.Scenes.Show(SceneNames.ProfileSetup, _ =>
            Rebuilt().Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load()));
    }

    /// <summary>The manager's start would leave for the login before anybody has seen the form.</summary>
    internal static Node StayingWhenSignedOut(Node page)
    {
        // Form has added the manager by now, so this finds it. OnboardingGallery has not, so there
        // a signed-out player gets a new manager that is disabled at once, and a signed-in player
        // gets none from here.
        if (!AuthService.IsLoggedIn) page.GetOrAdd<ProfileSetupManager>().Enabled = false;
        return page;
    }

    static Node Form()
    {
        var page = Page("OlderSetupCanvas");
        var safe = page.Filled("Safe");
        Pill(safe.Placed("ProfileSetupBackButton", 40, 60, 110, 110), "‹", size: 64);
        Heading(safe.Placed("Title", 180, 55, 660, 70), "Set up your profile", 54, TextAlign.Left);
        Line(safe.Placed("ProfileReadinessText", 180, 125, 660, 46), "", 32, TextAlign.Left);
        var pill = safe.Hung("ProfileCompletionPill", Anchor.TopRight, new(-40, -80), new(160, 70))
            .Tint(Plate, 35).Node;
        Heading(pill.Filled("ProfileCompletionText"), "", 32).Color = Gold;
        var card = safe.Filled("FormScroll", bottom: 310, top: 230).Scrolling().Padded(40, 10, 40, 10)
            .Item("ProfileSetupCard").High(1340).Tint(Color.Hex("#130D22"), 36, takesHits: true).Node;
        Portrait(card);
        Fields(card);
        Line(safe.Footed("ErrorText", 96, up: 205, sides: 40), "", 32).Color = Gold;
        Pill(safe.Footed("ProfileSetupCtaHost", 130, up: 60, sides: 40), "", gold: true, "ContinueButtonText", 42);
        var overlay = page.Filled("ProfileSetupLoadingOverlay").Hidden()
            .Tint(Night.WithAlpha(0.9f), takesHits: true).Node;
        // Hidden in its own right as well as through the overlay, so showing the overlay alone
        // does not bring up this text.
        Heading(overlay.Centred("OverlayLoadingText", 900, 90).Hidden(), "Saving profile...", 48);
        // The manager goes on first, then is switched off if need be, and only then do the
        // controller and hookup join it.
        return StayingWhenSignedOut(page.Carrying<ProfileSetupManager>())
            .Carrying<LudoMivelProfileSetupUiController>().Carrying<LudoMivelProfileSetupHookup>();
    }

    static void Portrait(Node card)
    {
        var frame = card.Placed("Portrait", 40, 40, 240, 240).Tint(Plate, 48).Node;
        frame.Filled("SetupAvatarPreviewImage", 12, 12, 12, 12).Show("Avatars/default");
        frame.Filled("SetupAvatarPreviewText").Write("", 140, Font.Regular, Color.White);
        Heading(card.Placed("MarketNameText", 320, 40, 600, 56), "", 42, TextAlign.Left);
        Line(card.Placed("LanguageNameText", 320, 100, 600, 46), "", 34, TextAlign.Left);
        Pill(card.Placed("SetupHeroChangePhoto", 320, 180, 420, 100), "Change photo", size: 34);
        // Places are fractions of the card: each chip is 0.14 wide with a gap of 0.016. The sixth
        // ends at 0.18 + 0.78 = 0.96, and a seventh would run past the edge. In height the chips
        // take about 322 to 456 from the top, between the portrait's end at 280 and the first
        // group at 500.
        foreach (var (i, (name, _)) in SetupAvatar.Chips.Index())
            Pill(card.Between(name, 0.04f + 0.156f * i, 0.66f, 0.18f + 0.156f * i, 0.76f), "", size: 64).Node
                .Add<Outline>().Distance = new(2, -2);
    }

    /// <summary>The hookup knows a field by its whole path, so no group is named after another's field.</summary>
    static void Fields(Node card)
    {
        // Groups are 180 high and 230 apart. The top 60 is kept for the caption and counter, which
        // leaves 120 for the input.
        Group("NameGroup", 500, "Display name", "SetupDisplayNameCount")
            .With(group => Input(group.Filled("SetupDisplayNameInput", top: 60), "Your name"));
        Group("NumberGroup", 730, "Phone number", "SetupPhoneNumberCount").With(group =>
        {
            var dial = group.Placed("SetupDialCode", 0, 60, 190, 120).Tint(Plate, 24).Node;
            dial.Filled("SetupDialCodeText").Write("", 40, Font.Bold, Gold);
            // Starts at 210 to leave a gap of 20 beside the dial code, which is 190 wide.
            Input(group.Filled("SetupPhoneNumberInput", left: 210, top: 60), "");
        });
        // This group has no counter of its own, so the label that Group makes anyway gets a filler
        // name and stays empty.
        Group("FriendGroup", 960, "Referral code (optional)", "Spare").With(group =>
        {
            // The 280 kept free on the right holds the button of 260 and a gap of 20.
            Input(group.Filled("SetupReferralInput", right: 280, top: 60), "A friend's code");
            Pill(group.Hung("SetupReferralApplyButton", Anchor.BottomRight, default, new(260, 120)), "Apply")
                .Interactable = false;
        });
        Line(card.Topped("ProfilePrivacyNote", 110, down: 1190, sides: 40), "Your phone number stays private.", 32);

        Node Group(string name, float down, string caption, string counter) =>
            card.Topped(name, 180, down, 40).With(group =>
        {
            Heading(group.Topped("Caption", 50), caption, 34, TextAlign.Left);
            Line(group.Topped(counter, 50), "", 28, TextAlign.Right).AutoSize = false;
        });
    }

    /// <summary>
    /// Builds a field from a plate that takes the taps, a clipped text area, and two labels in it
    /// for hint and typed text. Markup is off for the typed label, so tags a player types are shown
    /// as characters. The node keeps the name it came with, which the lookups rely on.
    /// </summary>
    public static InputField Input(Node field, string hint)
    {
        field.Tint(Plate, 24, takesHits: true);
        var area = field.Filled("TextArea", 32, 8, 32, 8).Clipped();
        var empty = area.Filled("Placeholder").Say(hint, 38, Font.Regular, Soft.WithAlpha(0.7f), TextAlign.Left);
        var typed = area.Filled("Text").Write("", 40, Font.Regular, Color.White, TextAlign.Left);
        (typed.Verbatim, typed.Markup) = (true, false);
        return field.Add<InputField>(input =>
            (input.Viewport, input.Placeholder, input.Label) = (area.Box, empty, typed));
    }

    static void Professional(Node page)
    {
        // Picks the plates by exact colour, so a picture given another colour beforehand is passed
        // over. Hidden ones are included because the loading overlay starts hidden.
        foreach (var plate in page.AllBelow<Picture>(inactive: true).Where(picture => picture.Color == Plate))
            plate.Color = Color.Hex("#122441");
        // The restyle colours both faces and states; multiplied, they make the gold orange and the fields black.
        foreach (var field in page.AllBelow<InputField>(inactive: true)) field.ShowsState = false;
        page.FindBelow("ProfileSetupCtaHost")!.Get<Button>()!.ShowsState = false;
        // Comes last, after the plates are recoloured and the state colours are off.
        page.Add<LudoMivelProfileSetupProfessionalV2>();
    }

    static void Reference(Node page) => page.Add<ProfileReferenceView>(view =>
    {
        (view.safeArea, view.formScroll) = (page.Child("Safe")!.Box, page.GetBelow<ScrollView>(inactive: true));
        (view.controller, view.manager) =
            (page.Get<LudoMivelProfileSetupUiController>(), page.Get<ProfileSetupManager>());
        view.buttonLabel = Text(page, "ContinueButtonText");
        view.defaultAvatar = page.FindBelow("Portrait")!.Get<Picture>();
    });

    static void Labelled(Node page)
    {
        // The bridge must see the loading text before it shows the overlay, so the text cannot lie in it.
        var loading = Text(page, "OverlayLoadingText");
        // Moving the node keeps the label itself, so the reference taken above stays valid for the
        // bridge.
        loading.Node.SetParent(page);
        page.Add<LudoWyvornProfileSetupAAABridge>(bridge =>
        {
            (bridge.countryText, bridge.languageText) = (Text(page, "MarketNameText"), Text(page, "LanguageNameText"));
            (bridge.statusText, bridge.footerText) = (Text(page, "ErrorText"), Text(page, "ProfilePrivacyNote"));
            (bridge.continueButtonText, bridge.loadingText) = (Text(page, "ContinueButtonText"), loading);
            bridge.loadingOverlay = page.Child("ProfileSetupLoadingOverlay");
        });
        // The click reaches the manager by method name through the relay, which sits on the
        // button's node.
        FirstOnboarding.Relay<LudoWyvornProfileSetupButtonRelay>(page.FindBelow("ProfileSetupCtaHost")!.Get<Button>()!,
            page.Get<ProfileSetupManager>()!, nameof(ProfileSetupManager.OnClickContinue));
    }

    static Label Text(Node page, string name) => page.FindBelow(name)!.Get<Label>()!;
}
