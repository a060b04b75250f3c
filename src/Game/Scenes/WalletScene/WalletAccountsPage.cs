using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>"Payout accounts": the list, and the frame that it shares with the page of one account.</summary>
static class WalletAccountsPage
{
    const int Slots = 9;

    public static NativeWalletSavedAccountsView Build(Node pages)
    {
        var panel = pages.Filled("WalletAccountsSubPanel").Hidden().Whooshing();
        var view = panel.Add<NativeWalletSavedAccountsView>();
        view.owner = pages.GetAbove<LudoMivelAAAWalletSavedAccountsController>(inactive: true);

        var page = panel.ScaledPage();
        page.Filled("WalletAccountsScroll", bottom: 120, top: 87).Scrolling(14).Padded(20, 20, 20, 10).With(body =>
        {
            body.Item("WalletSavedAccountsList").Column(spacing: 13).With(list =>
            {
                for (var i = 0; i < Slots; i++) Card(list.Item($"WalletSavedAccountCard_{i}"));
            });
            body.Item("WalletSavedAccountsEmptyText").High(90).Say("", 17, Font.SemiBold, White);
            body.Prose("WalletAccountsIntlUnavailableText", "", 14, Font.SemiBold, Gold).Align = TextAlign.Center;
            body.Prose("WalletAccountsHint", "Withdrawals are paid only to accounts that you have saved and verified.",
                13, Font.Regular, Muted).Align = TextAlign.Center;
        });
        var (title, subtitle) = Frame(page, "WalletAccounts", view.Back, view.Help);
        (title.Text, subtitle.Text) = ("Payout accounts", "Where your withdrawals go");
        Dock(page, "WalletAccountsAddButton").SlabButton("Add payout account", gold: true).Calling(view.Add);
        return view;
    }

    /// <summary>Header and footer.</summary>
    public static (Label Title, Label Subtitle) Frame(Node page, string prefix, Action back, Action help)
    {
        var header = page.Topped(prefix + "Header", 87);
        header.Placed(prefix + "BackButton", 20, 24, 44, 44).IconSlab(LegalPrototypeIcon.Kind.Back).Calling(back);
        header.Placed(prefix + "HelpButton", 366, 24, 44, 44).IconSlab(LegalPrototypeIcon.Kind.Support).Calling(help);
        page.Footed(prefix + "Footer", 22, up: 10, sides: 20)
            .Say("LudoMivel never sees your card details or PIN.", 12, Font.Regular, WalletLook.Faint);
        return (header.Placed(prefix + "Title", 78, 21, 276, 30).Readable("", 22, Font.Bold, White),
            header.Placed(prefix + "Subtitle", 78, 50, 276, 20).Readable("", 13, Font.Regular, Muted));
    }

    /// <summary>Where the gold button of every money page stands.</summary>
    public static Node Dock(Node page, string name) => page.Footed(name, 56, up: 46, sides: 20);

    static void Card(Node card)
    {
        card.High(98).Hidden().Slab();
        card.Tappable().ShowsState = false;
        card.Add<PrototypeButtonFace>(shown => shown.Face = card.Get<ProfileCardSurface>()!);
        card.Placed("Icon", 17, 27, 42, 42).Slab(13).Sunk().Filled("Glyph").Say("M", 18, Font.Bold, Gold);
        card.Placed("Main", 75, 22, 210, 54).With(main =>
        {
            main.Placed("Title", 0, 0, 210, 26).Write("Saved account", 17, Font.Bold, White, TextAlign.Left);
            main.Placed("Sub", 0, 28, 215, 24).Say("Account detail", 14, Font.Regular, Muted, TextAlign.Left);
        });
        card.Placed("Side", 290, 33, 82, 30).Filled("Label").Write("Manage", 13, Font.SemiBold, Gold, TextAlign.Right);
    }
}
