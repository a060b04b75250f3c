/*
 * Tries single wallet components on an otherwise empty canvas, without the real wallet scene
 * around them. The constructor starts an app whose one scene sets the canvas; each test then
 * builds the few nodes a component looks for by name, adds the component, and works it by taps and
 * keys. Names and the order of adding matter, since components find their labels and buttons in
 * the tree they are put on. The app is disposed after each test.
 */
namespace LudoMivel.Game.Tests.MoneyArea;

/// <summary>The picker, the button effects, and a wallet of the older kind, each on a bare canvas.</summary>
public sealed class WalletPartsTests : IDisposable
{
    readonly TestApp app = new();
    /// <summary>
    /// Filled by the scene's builder and not by the constructor itself, so it is null until the
    /// scene has been started.
    /// </summary>
    Node canvas = null!;

    public WalletPartsTests()
    {
        App.Scenes.Register([new SceneEntry("Bare", _ =>
        {
            Stage.Input();
            canvas = Stage.Canvas("Canvas");
        })]);
        App.Start(new([], [], [], []), "Bare");
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The long phone number is masked and the five-digit account number is shown whole.
    /// </summary>
    [Fact]
    public void A_picker_of_accounts_masks_filters_and_takes_the_keys()
    {
        var dropdown = Picker("Wave — +220 555 1234", "Trust Bank · 12345", "GTBank · 0011223344");
        Assert.True(Hand.Sees("Choose payout account") && Hand.Sees("•••• 1234") && Hand.Sees("12345"));
        Hand.Fill("PickerSearch", "zz");
        Assert.True(Hand.Sees("No accounts match your search.") && !Hand.Sees("Option_0"));
        // The filter leaves the third option as the one row, and choosing it must give 2, its
        // index in the full list, not its place among the rows shown.
        Hand.Fill("PickerSearch", "gtb");
        Hand.Press(Key.Down);
        Hand.Press(Key.Enter);
        Hand.Wait(0.1);
        Assert.Equal((2, false), (dropdown.Value, Hand.Sees("PickerSheet")));

        // The dropdown still has the focus after a choice, so Enter opens the sheet again and not
        // the dropdown's own list.
        Hand.Press(Key.Enter);
        Assert.Equal((true, false), (Hand.Sees("PickerSheet"), dropdown.IsOpen));
    }

    [Fact]
    public void The_Enter_key_opens_the_picker_of_a_long_list_and_not_the_search_menu()
    {
        // Ten options and a search menu on the same node give Enter two possible receivers. Picker
        // leaves its sheet open, so Back closes it first and the key starts from a closed state.
        var dropdown = Picker([.. Enumerable.Range(1, 10).Select(number => $"Bank {number}")]);
        var search = dropdown.Node.Add<LudoMivelSearchableDropdown>();
        Hand.Back();
        Hand.Wait(0.1);
        dropdown.Select();
        Hand.Press(Key.Enter);
        Hand.Wait(0.1);
        Assert.Equal((true, false), (Hand.Sees("PickerSheet"), search.IsOpen));
    }

    [Fact]
    public void A_picker_closes_when_its_options_change()
    {
        var dropdown = Picker("Wave", "QMoney");
        // The option is replaced under an open sheet, and its row is pressed before a frame has
        // passed. The row still shows the old account, so the press must choose nothing: the value
        // stays 0.
        dropdown.Options[1] = new("Somebody else");
        Find.Active("Option_1")!.Get<Button>()!.OnSubmit();
        Assert.Equal(0, dropdown.Value);

        Hand.Frame();
        Hand.Tap("WalletPickerHit");
        // An added option, unlike a replaced one, changes the length of the list; the sheet must
        // close for that as well.
        dropdown.AddOptions("APS");
        Hand.Frame();
        Assert.False(Hand.Sees("PickerSheet"));
    }

    [Fact]
    public void A_button_that_hides_itself_keeps_its_colour()
    {
        var node = canvas.Centred("Tile", 400, 200);
        var fill = node.Tint(Color.Grey);
        var colorOnTap = Color.Grey;
        // The right-hand side is evaluated first, so the darkened colour is noted before the node
        // goes inactive. Hiding cuts the press effect short, and without a reset the tile would
        // come back dark and shrunken.
        node.Tappable().Calling(() => (colorOnTap, node.Active) = (fill.Color, false));
        node.Add<LudoMivelAAAWalletActionButtonFX>();
        Hand.Tap("Tile");
        node.Active = true;
        Assert.Equal(0.55f, colorOnTap.R, 0.001f);
        Assert.Equal((Color.Grey, 1), (fill.Color, node.Box.Scale.X));
    }

    [Fact]
    public void An_older_wallet_switches_tabs_and_estimates_its_fee()
    {
        // The panel stays hidden until both controllers are on it, so they wake together with the
        // labels and buttons already in place.
        var panel = canvas.Filled("WalletPanel").Hidden();
        var (overview, withdraw) = (panel.Filled("WalletOverviewSubPanel"), panel.Filled("WalletWithdrawSubPanel"));
        panel.Topped("WalletTabWithdrawButton", 100).Tappable();
        withdraw.Topped("WalletWithdrawAmountChip_max", 100, down: 200).Tappable();
        var amount = withdraw.Topped("WalletWithdrawAmountInput", 100, down: 400).MakeInputField("");
        var fee = Text(withdraw, "WalletWithdrawSummaryFee");
        Text(panel, "WalletWithdrawableBalanceValue").Text = "D 1,100";
        var tabs = panel.Carrying<LudoMivelAAAWalletFunctionalController>().Add<LudoMivelAAAWalletPanelController>();
        panel.Active = true;

        Hand.Tap("WalletTabWithdrawButton");
        Hand.Tap("WalletWithdrawAmountChip_max");
        // The max chip reads the balance from its label, so "D 1,100" must arrive in the field as
        // the plain number 1100 before a fee can be estimated.
        Assert.Equal((false, "1100", "D16"), (overview.Active, amount.Text, fee.Text));
        // The first Back is used up by leaving the withdrawal tab. The second finds nothing to
        // leave and returns false, which tells the caller to handle it.
        Assert.Equal((true, false), (tabs.TryHandleWalletSceneBack(), tabs.TryHandleWalletSceneBack()));
    }

    [Fact]
    public void A_transfer_reference_is_made_once_and_copied()
    {
        var panel = canvas.Filled("WalletPanel");
        // The label starts with six digits while the pattern below wants fifteen, which proves
        // that the text it started with is not what gets copied. The second copy must match the
        // first, or a player could send money under one reference and be shown another.
        Text(panel, "WalletDepositBankReferenceValue").Text = "LM-284901";
        panel.Topped("WalletCopyBankReferenceButton", 100).Tappable();
        panel.Add<LudoMivelAAAWalletFunctionalController>();
        Hand.Tap("WalletCopyBankReferenceButton");
        var first = App.Device.Clipboard.Text;
        Hand.Wait(2);
        Hand.Tap("WalletCopyBankReferenceButton");
        Assert.Matches(@"^LM-\d{15}$", first);
        Assert.Equal(first, App.Device.Clipboard.Text);
    }

    [Fact]
    public void Signed_out_the_wallet_asks_for_a_sign_in()
    {
        // No one has signed in to this app. Both balances must say so, and not show a zero that
        // could be taken for an empty wallet.
        var card = canvas.Filled("WalletPanel").Filled("WalletWideBalanceCard");
        var (total, play) = (Text(card, "BalanceValue"), Text(card, "WalletPlayBalanceValue"));
        card.Parent!.Add<LudoMivelWalletPanelBackendBinder>();
        Hand.Wait(0.1);
        Assert.Equal(("Sign in", "Play Balance: Sign in"), (total.Text, play.Text));
    }

    /// <summary>
    /// Makes an empty label under the name by which a controller looks for it.
    /// </summary>
    static Label Text(Node parent, string name) => parent.Item(name).Write("", 30, Font.Regular, Color.White);

    /// <summary>
    /// The installer comes after the dropdown and needs a frame before its tap area can be hit.
    /// Callers get the dropdown with the sheet already open.
    /// </summary>
    DropDown Picker(params string[] options)
    {
        var dropdown = canvas.Topped("WalletWithdrawDestinationDropdown", 120).MakeDropDown(options);
        canvas.Add<WalletPickerInstaller>();
        Hand.Frame();
        Hand.Tap("WalletPickerHit");
        return dropdown;
    }
}
