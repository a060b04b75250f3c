/*
 * Builds the hidden page for taking money out, using MoneyPage for the parts and
 * WithdrawReferenceView to hold what the page's code needs later. The steps add to page.Layout as
 * they go, so their order matters. The review sheet is shared with the deposit page.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>"Withdraw".</summary>
static class WalletWithdrawPage
{
    public static void Build(Node pages, MoneyReviewLayout review)
    {
        var panel = pages.Filled("WalletWithdrawSubPanel").Hidden().Whooshing();
        var page = new MoneyPage(panel.Filled("WithdrawReferencePage"), "WalletWithdraw", review);
        var (parts, view) = (page.Parts, panel.Add<WithdrawReferenceView>());
        view.Prototype = page.Layout;
        page.Layout.withdraw = true;
        // The binder sits on WalletPanel, above pages. The search must include inactive nodes,
        // since WalletRoot is hidden while the scene is built.
        page.Layout.withdrawAuthority = pages.GetAbove<LudoMivelAAAWithdrawPanelBackendBinder>(inactive: true);

        page.Header("Withdraw", "Withdraw", "Send your winnings home");
        page.Hero("AVAILABLE TO WITHDRAW", "WalletWithdrawHeroAmount", WalletIcon.Kind.MoneyOut);
        // Hero must have run, as this adds the minimum to the card it leaves in the layout.
        page.Layout.hero!.Node.With(hero =>
        {
            parts.Say(parts.Placed(hero, "MinimumCaption", 20, 84, 170, 20), "Minimum", 14, 400, Muted);
            parts.Say(parts.Placed(hero, "WalletWithdrawMinimumValue", 190, 84, 180, 20), "—", 15, 700, White,
                TextAlign.Right);
        });
        // The last choice is the word "max", so a choice can't simply be parsed as a number.
        view.amount = page.Amount("How much would you like to withdraw?",
            ("100", "100"), ("250", "250"), ("500", "500"), ("max", "Max"));
        page.MethodCard("PAYOUT METHOD").With(card =>
        {
            // One dropdown goes to both the view and the shared layout; the destination below goes
            // to the view alone.
            view.methods = page.Layout.method = page.Choice(card, "WalletWithdrawMethodDropdown", "Method", 14);
            view.destination = page.Choice(card, "WalletWithdrawDestinationDropdown", "Payout account", 110);
            parts.Button(parts.Placed(card, "WalletAddAccountButton", 17, 212, 356, 48), "+ ADD ACCOUNT");
        });
        page.Summary(("Amount", "WalletWithdrawSummaryAmount"), ("Fee", "WalletWithdrawSummaryFee"),
            ("You receive", "WalletWithdrawSummaryNet"));
        page.Status("Only your withdrawable balance can be paid out.");
        view.caption = page.Action();
    }
}
