/*
 * Walks the player from a form to a review of one payout account, with all that is shown derived
 * from the mode and Reviewing. OpenMode starts a mode, ReviewAccount copies the inputs into the
 * review labels, and TryReturnToForm leads back; each of them turns the page through Turn, which
 * calls Apply. Apply rewrites the texts and decides which parts are visible, so it has to follow a
 * change to the mode, Reviewing or the status text. OnLateUpdate keeps the scroll area clear of
 * the dock and the keyboard.
 */
using static LudoMivel.Game.AccountSheetMode;

namespace LudoMivel.Game;

/// <summary>
/// The page for choosing, typing and looking at one payout account. It saves nothing: its review leads to the secure
/// set-up.
/// </summary>
public sealed class NativeWalletAccountView : Component, IScreenOwner
{
    const float HeaderHeight = 87, DockHeight = 88, FooterHeight = 32;

    [MayBeEmpty] public LudoMivelAAAWalletSavedAccountsController? owner;
    public DesignFrame page = null!;
    public ScrollView scroll = null!;
    public Node choiceList = null!, form = null!, review = null!, dock = null!;
    public Label title = null!, subtitle = null!, intro = null!, status = null!;
    public Label reviewName = null!, reviewMethod = null!, reviewDestination = null!, reviewStatus = null!;
    /// <summary>
    /// The mobile inputs and the mobile dropdown also serve a stablecoin wallet, with other
    /// captions.
    /// </summary>
    public InputField bankNumber = null!, bankName = null!, mobileNumber = null!, mobileName = null!;
    public DropDown bankChoice = null!, mobileChoice = null!;
    public Button continueSecure = null!;

    /// <summary>The last is the save button.</summary>
    public PayoutChoiceCard[] choices = [];

    /// <summary>The two captions that a stablecoin wallet changes.</summary>
    public Label networkCaption = null!, numberCaption = null!;

    AccountSheetMode mode;

    public bool Reviewing { get; private set; }

    public ScreenKind Screen => ScreenKind.Money;

    /// <summary>
    /// Without an owner the page never counts as busy.
    /// </summary>
    bool IsBusy => owner is { IsOperationInProgress: true };

    /// <summary>The one way in which the app shows an account's number, however it was spaced.</summary>
    public static string Mask(string? raw) =>
        string.Concat((raw ?? "").Where(sign => char.IsLetterOrDigit(sign) || sign == '*')) switch
        {
            "" => "—",
            { Length: <= 4 } => "••••",
            var number => "•••• " + number[^4..],
        };

    public Font? FontFor(Label text) => text.Font;

    /// <summary>
    /// The status is emptied before the turn, because Apply shows its line only while it holds
    /// text. The inputs keep what was typed before.
    /// </summary>
    public void OpenMode(AccountSheetMode opened)
    {
        (mode, status.Text) = (opened, "");
        Turn(toReview: false);
    }

    /// <summary>It only asks that there is a destination; the rules for numbers are the operator's.</summary>
    public void ReviewAccount()
    {
        if (IsBusy) return;
        // Manage has no form to review, so the press goes straight to the secure set-up and the
        // next check ends the method. Choose ends there as well.
        if (mode == Manage) ContinueVerification();
        if (mode is not (Bank or Mobile or Stablecoin)) return;

        var (number, name, choice) = mode == Bank
            ? (bankNumber, bankName, bankChoice)
            : (mobileNumber, mobileName, mobileChoice);
        if (number.Text.IsBlank())
        {
            // Apply is what makes the message visible; setting the text alone would leave its line
            // hidden. The form stays open.
            status.Text = mode == Stablecoin ? "Enter your wallet address." : "Enter the payout account number.";
            Apply();
            return;
        }
        (reviewName.Text, reviewName.Verbatim) =
            (name.Text.Or("Confirmed during verification"), !name.Text.IsBlank());
        // Without a chosen bank, operator or network, the method's general name stands in.
        reviewMethod.Text = choice.ChosenText()
            .Or(mode switch { Bank => "Bank transfer", Stablecoin => "Stablecoin", _ => "Mobile Money" });
        (reviewDestination.Text, reviewStatus.Text, status.Text) = (Mask(number.Text), "Not verified", "");
        Turn(toReview: true);
    }

    /// <summary>
    /// False means that no review was open, so the caller still has its own step back to take.
    /// </summary>
    public bool TryReturnToForm()
    {
        if (!Reviewing) return false;
        Turn(toReview: false);
        return true;
    }

    public void Back() => owner?.TryHandleBack();

    public void OpenHelp() => LudoMivelWebSupportCenterLauncher.OpenHome();

    public void ContinueVerification() => owner?.ContinueSecurePayoutSetup();

    public void Apply()
    {
        var chooses = mode == Choose;
        (title.Text, subtitle.Text) = Heading();
        (intro.Text, intro.Node.Active) = (Intro(), !Reviewing);
        (choiceList.Active, form.Active, review.Active) = (chooses, !chooses && !Reviewing, Reviewing);
        (dock.Active, status.Node.Active) = (!chooses, status.Text != "");
        // This comes before ShowForm, which shows the save button only while this one is hidden.
        // The dock thus offers one of the two, never both.
        continueSecure.Node.Active = Reviewing || mode == Manage;
        // The last card moves between the list and the dock, so choosing puts it back among the
        // cards. The array must not be empty when a form is shown, as [^1] would throw.
        if (chooses)
            foreach (var choice in choices) choice.ShowAsCard(choiceList);
        else ShowForm(choices[^1]);
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        continueSecure.Interactable = !IsBusy;

        var keyboard = page.Keyboard;
        // The larger value counts, not the sum, as both are measured from the bottom edge. With
        // the dock shown, 32 + 88 = 120 is covered; a keyboard of 300 raises that to 300, and one
        // of 80 changes nothing.
        var covered = FooterHeight + (dock.Active ? DockHeight : 0);
        scroll.Box.Stretch(bottom: Math.Max(covered, keyboard), top: HeaderHeight);
        if (keyboard <= 0) return;
        // While the keyboard is up, this repeats each frame, so the focused input stays in view
        // when the player moves to another.
        foreach (var input in form.EachBelow<InputField>())
            if (input.IsFocused) scroll.Reveal(input.Box, margin: 16);
    }

    void ShowForm(PayoutChoiceCard save)
    {
        save.ShowAsButton(dock);
        (save.Button.Node.Active, save.Label.Text) = (!continueSecure.Node.Active, "Review account details");
        (networkCaption.Text, numberCaption.Text) =
            mode == Stablecoin ? ("Coin and network", "Wallet address") : ("Operator", "Mobile number");
    }

    /// <summary>
    /// Reviewing has to be set before Apply, which reads it. The scroll is stopped first, so that
    /// leftover motion cannot carry the page away from the position set after it.
    /// </summary>
    void Turn(bool toReview)
    {
        Reviewing = toReview;
        Apply();
        scroll.Stop();
        scroll.VerticalPosition = 1;
    }

    (string Title, string Subtitle) Heading() => mode switch
    {
        _ when Reviewing => ("Review payout details", "Check before secure setup"),
        Manage => ("Payout account", "Withdrawal accounts"),
        Choose => ("Choose payout method", "Withdrawal accounts"),
        Bank => ("Add payout account", "Bank transfer"),
        Mobile => ("Add payout account", "Mobile Money"),
        Stablecoin => ("Add payout account", "Stablecoin wallet"),
        _ => ("Add payout account", "Withdrawal accounts"),
    };

    /// <summary>
    /// The order of the Choose cases matters: while methods are still loading, cards already active
    /// must not bring up the invitation to choose, nor missing ones the apology. Apply hides this
    /// text during a review, so Reviewing needs no case here.
    /// </summary>
    string Intro() => mode switch
    {
        Manage => "Account changes require secure verification.",
        Choose when owner is { Adding.IsPending: true } => "Loading payout methods...",
        Choose when Array.Exists(choices, choice => choice.Button.Node.Active) =>
            "Choose where to receive your withdrawals.",
        Choose => "No payout methods are available right now.\nPlease try again later.",
        Bank => "Choose your bank and enter your account details.",
        Stablecoin => "Choose the network and enter your wallet address.",
        _ => "Choose your operator and enter your Mobile Money details.",
    };
}
