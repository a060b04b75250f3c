using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>"Add Money".</summary>
static class WalletDepositPage
{
    public static void Build(Node pages, MoneyReviewLayout review)
    {
        var panel = pages.Filled("WalletDepositSubPanel").Hidden().Whooshing();
        var page = new MoneyPage(panel.Filled("DepositReferencePage"), "WalletDeposit", review);
        var (parts, view) = (page.Parts, panel.Add<DepositReferenceView>());
        view.Prototype = page.Layout;

        page.Header("AddMoney", "Add Money", "Top up your play balance");
        view.sourceBalance = pages.FindBelow("BalanceValue")!.Get<Label>();
        view.balance = page.Hero("AVAILABLE BALANCE", "WalletDepositBalance", WalletIcon.Kind.MoneyIn);
        page.Layout.hero!.Node.With(hero =>
        {
            parts.Say(parts.Placed(hero, "AddingCaption", 20, 84, 170, 20), "You are adding", 14, 400, Muted);
            parts.Say(parts.Placed(hero, "WalletDepositHeroAmount", 190, 84, 180, 20), "—", 15, 700, Green,
                TextAlign.Right);
        });

        view.amount = page.Amount("How much would you like to add?",
            ("100", "100"), ("250", "250"), ("500", "500"), ("1000", "1,000"));
        page.MethodCard("PAYMENT METHOD").With(card =>
        {
            page.Layout.method = page.Choice(card, "WalletDepositMethodDropdown", "Pay with", 14);
            parts.Say(parts.Placed(card, "WalletDepositHeroMethod", 17, 107, 220, 22), "", 14, 400, Muted);
            parts.Say(parts.Placed(card, "WalletDepositHeroTime", 240, 107, 133, 22), "", 14, 600, Green,
                TextAlign.Right);
        });
        page.Layout.nativeFields.Add(HostedCard(page).Box);

        page.Summary(("Amount", "WalletDepositSummaryAmount"), ("LudoMivel fee", "WalletDepositSummaryFeeDisplay"),
            ("Wallet credit", "WalletDepositSummaryNetDisplay"));
        page.Status("");
        (view.summary, view.cta) = (page.Layout.summaryAmount, page.Action());
    }

    /// <summary>Where a card form would be expected.</summary>
    static Node HostedCard(MoneyPage page)
    {
        var (parts, fields) = (page.Parts, page.Content.Item("WalletDepositCardFields").Hidden());
        parts.Face(fields.Column(spacing: 10).Padded(40, 34, 40, 34), 14).Sunk();
        parts.Say(fields.Item("WalletDepositHostedCardTitle"), "", 15, 700, White);
        parts.Say(fields.Item("WalletDepositHostedCardSub"), "", 13, 400, Muted);
        parts.Say(fields.Item("WalletDepositHostedCardMethods"), "", 13, 600, Gold);
        return fields;
    }
}
