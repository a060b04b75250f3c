/*
 * Builds the page where a new player enters a name, photo, phone number and referral code, and
 * ties it to a ProfileSetupManager. Build makes the view first; Portrait, Form and DialSheet then
 * add their part of the page and store the controls in the view's fields. The manager gets its
 * input fields, error label and continue button last, because those view fields are filled only
 * once the parts have been built. Clicks on the back key and the dock button go to the manager,
 * while the photo button, the dial button and the country rows go to the view.
 */
using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player gives a name, and perhaps a photo, a phone number and a referral code.</summary>
public static class ProfileSetupScene
{
    public static readonly SceneEntry Entry = new(SceneNames.ProfileSetup, _ => Build());

    static void Build()
    {
        var view =
            OnboardingWords.View<ProfileSetupPrototypeView>("LudoMivelProfileSetupSceneCanvas", "ProfileSetupView");
        var manager = view.manager = view.Node.Add<ProfileSetupManager>();
        view.back = view.page.Node.Heading("Set up your profile", "One last step before you play");
        view.back.Clicked.Add(manager.OnBackToLogin);
        view.Body(87, 124).With(body =>
        {
            // Blocks in the body are set by fixed offsets: the hero ends at 9 + 147 = 156, the
            // heading runs from 180 to 200, the form from 208 to 561, and the summary starts at
            // 575. A taller block means moving those below it by hand.
            body.Placed("Hero", 20, 9, 390, 147).HeroCard().With(hero => Portrait(hero, view));
            body.Placed("Section", 22, 180, 386, 20).Section("Player details", "");
            body.Placed("Form", 20, 208, 390, 353).Plate(20).With(form => Form(form, view));
            // Starts hidden with an empty text. The label inside is also handed to the manager as
            // errorText, so view and manager write to one and the same label.
            view.status = body.Item("Status").Hidden().Plate(14, "#43232F", "#A85E62", "#2A1622").Box;
            view.statusText = view.status.Node.Item("StatusText")
                .LoginText("", Font.SemiBold, ProfileSetupPrototypeView.Error, TextAlign.Left);
            view.statusText.Size = 14;
            view.summary = body.Placed("Summary", 20, 575, 390, 73).Plate(16, "#10253B", "#2E4863").With(Promise).Box;
        });
        view.dockArea = view.Dock(93, "Only your display name is needed.", "#132137", "#B8C5D5").Box;
        view.ready = view.dockArea.Node.Topped("Ready", 18, down: 6, sides: 20).Say("", 12, Font.SemiBold, Gold);
        view.dock.Button.Clicked.Add(manager.OnClickContinue);
        DialSheet(view);

        (manager.displayNameInputField, manager.phoneInputField) = (view.displayName, view.phone);
        (manager.referralInputField, manager.errorText) = (view.referral, view.statusText);
        manager.continueButton = view.dock.Button;
    }

    static void Portrait(Node hero, ProfileSetupPrototypeView view)
    {
        var frame = hero.Placed("AvatarFrame", 20, 22, 102, 102).Plate(28).Node;
        // Relies on Plate having put a ProfileCardSurface on this node; without one the line fails
        // on null.
        frame.Get<ProfileCardSurface>()!.Gold = true;
        view.photo = frame.Filled("Photo").Show("Avatars/default");
        AvatarPhotoViewport.Configure(frame, view.photo, 3);
        hero.Placed("HeroTitle", 140, 22, 232, 28).Readable("Add a photo", 20, Font.Bold, Color.White);
        hero.Placed("HeroLine", 140, 51, 232, 20).Readable("Put a face to your name.", 13, Font.Regular, Muted);
        var button = hero.Placed("ChangePhotoButton", 140, 82, 178, 42).Plate(13).Node;
        // The icon takes no hits, so a press on it still counts for the button around it.
        button.Placed("Camera", 14, 11, 20, 20)
            .Add<ProfileSetupCameraGraphic>(camera => (camera.Color, camera.TakesHits) = (Gold, false));
        button.Placed("Label", 42, 9, 128, 24).Readable("Change photo", 14, Font.SemiBold, Color.White);
        view.changePhoto = button.Tappable();
        view.changePhoto.Clicked.Add(view.ChangePhoto);
    }

    static void Form(Node form, ProfileSetupPrototypeView view)
    {
        Caption("Display name", 16);
        view.nameCount = form.Placed("NameCount", 292, 16, 80, 20).Say("", 12, Font.Regular, Muted, TextAlign.Right);
        view.displayName = form.Placed("SetupDisplayNameInput", 18, 40, 354, 48).Entry("Your name", 32);
        view.nameHelp = Help("NameHelp", "", 93);

        Caption("Phone number (optional)", 127);
        // The dial button ends at 18 + 112 = 130 and the phone field runs from 138 to 372, the
        // same right edge as the full-width fields (18 + 354).
        var dial = form.Placed("DialButton", 18, 151, 112, 48).Plate(12).Node;
        view.dialFlag = dial.Placed("Flag", 12, 15, 27, 18).Cloth();
        view.dialLabel = dial.Placed("DialLabel", 45, 9, 46, 30).Readable("", 15, Font.SemiBold, Color.White);
        dial.Placed("Chevron", 91, 18, 13, 13).LoginSign(LoginIcon.Kind.Chevron, Gold);
        view.dialButton = dial.Tappable();
        view.dialButton.Clicked.Add(view.OpenDial);
        view.phone = form.Placed("SetupPhoneNumberInput", 138, 151, 234, 48).Entry("Phone number");
        view.phoneHelp = Help("PhoneHelp", "", 204);

        Caption("Referral code (optional)", 238);
        view.referral = form.Placed("SetupReferralInput", 18, 262, 354, 48).Entry("A friend's code", 32);
        // The returned label is dropped because this text is fixed; the name and phone helps are
        // kept in the view because they start empty.
        Help("ReferralHelp", "Leave it empty if nobody invited you.", 315);

        void Caption(string text, float y) =>
            form.Placed("Caption", 18, y, 270, 20).Readable(text, 14, Font.SemiBold, Color.White);

        Label Help(string name, string text, float y) =>
            form.Placed(name, 18, y, 354, 20).Readable(text, 12, Font.Regular, ProfileSetupPrototypeView.Muted);
    }

    static void Promise(Node card)
    {
        card.Placed("Shield", 18, 24, 25, 25).ProfileSign(ProfilePrototypeGraphic.Shape.Shield, Gold);
        card.Placed("Private", 56, 15, 318, 22)
            .Readable("Your phone number stays private.", 14, Font.SemiBold, Color.White);
        card.Placed("Later", 56, 38, 318, 20).Readable("You can change these details later.", 12, Font.Regular, Muted);
    }

    static void DialSheet(ProfileSetupPrototypeView view)
    {
        view.dialSheet = view.Sheet("DialOverlay", "Country calling code", 464, 65, view.CloseDial);
        view.dialSheet.scroll.Box.Stretch(bottom: 12, top: 65);
        // Row reads the list's count before Add runs, so each row's index equals its place in
        // dialOptions. Adding or reordering elsewhere would make a tap select another country.
        foreach (var (code, dial, name) in Countries.All) view.dialOptions.Add(Row(name, code, dial));
        // Kept out of dialOptions, so its index is one past the last: with three countries the
        // rows are 0 to 2 and this one is 3. SelectDialRow can therefore be called with an index
        // equal to the count.
        view.extraDial = Row("", "", "");

        ProfileSetupPrototypeView.DialOption Row(string name, string code, string dial)
        {
            // Held in a local so that the tap handler keeps this row's own number; reading the
            // count inside the handler would give the final count for every row.
            var index = view.dialOptions.Count;
            var row = view.dialSheet.scroll.Content!.Node.Placed("Dial_" + code.Or("Extra"), 20, 0, 390, 46)
                .ListRow(() => view.SelectDialRow(index));
            row.Placed("Code", 290, 11, 58, 24).Readable(dial, 15, Font.Regular, Muted, TextAlign.Right);
            return new(name, code, dial, row, row.Placed("Flag", 9, 12, 32, 22).Cloth(),
                row.Placed("Name", 54, 11, 236, 24).Readable(name, 15, Font.SemiBold, Color.White),
                row.Placed("Check", 359, 13, 20, 20).Check());
        }
    }
}
