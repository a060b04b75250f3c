using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The page of one payout account: chooser, forms, review and a saved one's details.</summary>
static class WalletAccountSheet
{
    const string Name = "WalletAccountSheet";

    public static void Build(Node overlays)
    {
        var overlay = overlays.Filled(Name + "Overlay").Hidden().Whooshing().Carrying<FadeGroup>();
        overlay.Filled(Name + "Scrim");
        var sheet = overlay.Filled("WalletAccountActionSheet");
        sheet.Night();
        var (page, view) = (sheet.ScaledPage(), sheet.Add<NativeWalletAccountView>());
        view.owner = overlays.GetAbove<LudoMivelAAAWalletSavedAccountsController>(inactive: true);
        view.page = page.Get<DesignFrame>()!;

        var scroll = page.Filled(Name + "Scroll", bottom: 120, top: 87);
        scroll.Scrolling(spacing: 18).Padded(20, 28, 20, 14).With(body =>
        {
            view.intro = body.Prose(Name + "Intro", "", 15, Font.Regular, Muted);
            view.choiceList = body.Item(Name + "Choices").Column(spacing: 12);
            view.choices = [Choice("MakeDefaultButton"), Choice("DeleteButton"), Choice("SaveButton")];
            view.form = body.Item(Name + "Form").SlabColumn(14).Padded(20).With(form => Forms(form, view));
            view.review = body.Item(Name + "Review").SlabColumn(4).Padded(20).With(review => Review(review, view));
        });
        view.scroll = scroll.Get<ScrollView>()!;
        (view.title, view.subtitle) = WalletAccountsPage.Frame(page, "WalletAccountPage", view.Back, view.OpenHelp);
        view.dock = WalletAccountsPage.Dock(page, Name + "Actions");
        view.continueSecure = view.dock.Filled(Name + "ContinueButton")
            .SlabButton("Continue to secure setup", gold: true).Calling(view.ContinueVerification);

        PayoutChoiceCard Choice(string name) => Card(view.choiceList.Item(Name + name));
    }

    static PayoutChoiceCard Card(Node card)
    {
        var button = card.High(84).SlabButton("", size: 16);
        var icon = card.Placed("Badge", 16, 22, 40, 40).Slab(12).Sunk().Filled("Icon", 9, 9, 9, 9)
            .Add<ActivityPrototypeIcon>(icon => (icon.Color, icon.TakesHits) = (Gold, false));
        return new(button, button.Caption()!,
            card.Placed("Description", 72, 43, 270, 24).Say("", 13.5f, Font.Regular, Muted, TextAlign.Left), icon,
            card.Placed("Arrow", 354, 32, 20, 20).Sign(LegalPrototypeIcon.Kind.Chevron).Node,
            card.Get<ProfileCardSurface>()!);
    }

    static void Forms(Node form, NativeWalletAccountView view)
    {
        var bank = form.Item(Name + "Body_Bank").Column(spacing: 14);
        var (_, banks) = Field(bank, "Bank", "BankDropdown");
        view.bankChoice = Picker(banks);
        Input(banks.Parent!.Footed("WalletDrawerBankNameInput", 51), "Bank name");
        view.bankName = Input(Field(bank, "Account name", "AccountNameInput").Control, "Name on the account");
        view.bankNumber = Input(Field(bank, "Account number", "AccountNumberInput").Control, "Account number");

        var mobile = form.Item(Name + "Body_Mobile").Column(spacing: 14);
        (view.networkCaption, var networks) = Field(mobile, "Operator", "MobileOperatorDropdown");
        view.mobileName = Input(Field(mobile, "Account name", "MobileNameInput").Control, "Name on the account");
        (view.numberCaption, var number) = Field(mobile, "Mobile number", "MobileNumberInput");
        (view.mobileChoice, view.mobileNumber) = (Picker(networks), Input(number, "Mobile number"));

        form.Item(Name + "Body_Manage").Column(spacing: 10).With(manage =>
        {
            manage.Prose("WalletManageAccountSide", "", 13, Font.Bold, Gold);
            manage.Prose("WalletManageAccountTitle", "", 22, Font.Bold, White).Verbatim = true;
            manage.Prose("WalletManageAccountSub", "", 16, Font.Regular, Muted);
        });
        view.status = form.Prose(Name + "Problem", "", 14, Font.SemiBold, Color.Hex("#FF9AA4"));
    }

    static (Label Caption, Node Control) Field(Node body, string caption, string name)
    {
        var root = body.Item($"WalletDrawer{name}Field").High(74);
        return (root.Topped("Caption", 18).Say(caption, 14, Font.Regular, Muted, TextAlign.Left),
            root.Footed("WalletDrawer" + name, 51));
    }

    static InputField Input(Node node, string hint)
    {
        var input = node.SlabInput(hint);
        (input.Limit, input.CaretColor, input.ShowsState) = (80, Gold, false);
        return input;
    }

    static DropDown Picker(Node node)
    {
        node.Slab(12).Sunk().Get<ProfileCardSurface>()!.TakesHits = true;
        var dropdown = node.BareDropDown();
        dropdown.Caption = node.Filled("Label", left: 14, right: 44).Say("", 16, Font.SemiBold, White, TextAlign.Left);
        node.Hung("NativeDropdownChevron", Anchor.Right, new(-13, 0), new(18)).Icon(WalletIcon.Kind.ChevronDown, Gold);
        return dropdown;
    }

    static void Review(Node card, NativeWalletAccountView view)
    {
        card.Item("ReviewEyebrow").High(22).Say("PAYOUT DETAILS", 12, Font.Bold, Gold, TextAlign.Left);
        (view.reviewName, view.reviewMethod) = (Line("Name", White), Line("Method", White));
        (view.reviewDestination, view.reviewStatus) = (Line("Destination", White), Line("Status", Gold));
        card.Item("Gap").High(4);
        card.Prose("VerificationNote", "Confirm these details in secure setup to verify and save this account.", 14,
            Font.Regular, Muted);

        Label Line(string caption, Color ink)
        {
            var row = card.Item($"Review{caption}Row").High(44);
            row.Footed("Rule", 1).Tint(WalletLook.Line);
            row.Between("Caption", 0, 0, 0.33f, 1).Say(caption, 14, Font.Regular, Muted, TextAlign.Left);
            return row.Between($"Review{caption}", 0.33f, 0, 1, 1).Say("", 15, Font.SemiBold, ink, TextAlign.Right);
        }
    }
}
