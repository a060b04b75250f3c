using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player gives a name, and perhaps a phone number and a referral code.</summary>
public static class ProfileSetupScene
{
    public static readonly SceneEntry Entry = new(SceneNames.ProfileSetup, _ => Build());

    static void Build()
    {
        var root = OnboardingWords.OnboardingCanvas("LudoMivelProfileSetupSceneCanvas").Filled("ProfileSetupView");
        var view = root.Add<ProfileSetupPrototypeView>();
        view.manager = root.Add<ProfileSetupManager>(manager => manager.form = view);
        var page = root.Framed();
        view.pageGroup = page.Add<FadeGroup>();
        page.Heading("Set up your profile", "One last step before you play", view.Back);
        page.Body(550).With(body =>
        {
            body.Placed("Portrait", 167, 10, 96, 96).Show("Avatars/default");
            body.Placed("Form", 20, 120, 390, 336).Plate(20).With(form => Form(form, view));
            view.statusText = body.Placed("StatusText", 22, 466, 386, 40)
                .Say("", 14, Font.SemiBold, Color.Hex("#FFAAA2"));
            view.ready = body.Placed("Ready", 22, 510, 386, 24).Say("", 14, Font.SemiBold, Gold);
        });
        view.dock = page.Dock("Your choice can be changed later", view.manager.OnClickContinue);
    }

    static void Form(Node form, ProfileSetupPrototypeView view)
    {
        Caption("Display name", 16);
        view.nameCount = form.Placed("NameCount", 292, 16, 80, 20).Say("", 12, Font.Regular, Muted, TextAlign.Right);
        view.displayName = form.Placed("SetupDisplayNameInput", 18, 40, 354, 50).Entry("Your name", 20);
        view.nameHelp = form.Placed("NameHelp", 18, 96, 354, 20).Line("", 12, Font.Regular, Muted);
        Caption("Phone number (optional)", 126);
        var dial = form.Placed("Dial", 18, 150, 100, 50).Plate(14).Node;
        view.dialFlag = dial.Placed("Flag", 12, 15, 30, 20).Show("LudoMivelCountryFlags/intl");
        view.dialLabel = dial.Placed("DialLabel", 48, 10, 48, 30).Line("", 15, Font.SemiBold, Color.White);
        view.phone = form.Placed("SetupPhoneNumberInput", 126, 150, 246, 50).Entry("Phone number");
        view.phoneHelp = form.Placed("PhoneHelp", 18, 206, 354, 20).Line("", 12, Font.Regular, Muted);
        Caption("Referral code (optional)", 240);
        view.referral = form.Placed("SetupReferralInput", 18, 264, 354, 50).Entry("A friend's code", 32);

        void Caption(string text, float y) =>
            form.Placed("Caption", 18, y, 270, 20).Line(text, 14, Font.SemiBold, Color.White);
    }
}
