/*
 * Builds the wallet's own page as a tree of nodes, called by WalletScene. Build lays a scrolling
 * list below a header of fixed height, and helpers passed to With fill the balance card, the two
 * button rows, the headings and the two lists. Nothing here reads a balance or a request: figures
 * start as a dash, and list rows start hidden and blank beside a short message. Build hands
 * nothing back, so code that fills or wires the page must reach its parts through the tree, and a
 * renamed node breaks whatever looks it up by name.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The wallet's own page: what the player has, the ways in and out, and what has moved.</summary>
static class WalletOverview
{
    /// <summary>
    /// How many rows each list gets. They are all made up front, so a list can show no more entries
    /// than this unless something else adds rows.
    /// </summary>
    const int PendingSlots = 4, LatestRows = 3;

    public static void Build(Node pages)
    {
        var page = pages.Filled("WalletOverviewSubPanel").ScaledPage();
        // The top of 87 equals the header's height below, so change both together. Scrolling hands
        // back the content column and not the scroll node, so Padded, With and every item work on
        // the column. Padded takes left, bottom, right, top: here 28 below and 10 above.
        page.Filled("WalletOverviewScroll", top: 87).Scrolling(spacing: 12).Padded(20, 28, 20, 10).With(list =>
        {
            list.Item("WalletWideBalanceCard").High(204).Slab(24).Lit().With(Balances);
            list.Item("WalletActions").High(58).Row(spacing: 12).With(row =>
            {
                Action(row.Item("WalletListDepositButton"), "Add Money", WalletIcon.Kind.MoneyIn, gold: true);
                Action(row.Item("WalletListWithdrawButton"), "Withdraw", WalletIcon.Kind.MoneyOut, gold: false);
            });
            list.Item("WalletServices").High(68).Row(spacing: 12).With(row =>
            {
                Service(row.Item("WalletListMivelShopButton"), "MivelShop", "Coins and offers", WalletIcon.Kind.Coin);
                Service(row.Item("WalletListMivelPayButton"), "MivelPay", "Airtime and more",
                    WalletIcon.Kind.MobileWallet);
            });
            list.Item("WalletTabAccountsButton")
                .LinkRow(LegalPrototypeIcon.Kind.Wallet, "Payout accounts", "Where your withdrawals go");
            Section(list, "PENDING REQUESTS");
            Card(list.Item("WalletPendingList")).With(Pending);
            Section(list, "RECENT ACTIVITY").With(ViewAll);
            Card(list.Item("WalletHistoryList")).With(Latest);
        });
        page.Topped("WalletPanelHeader", 87).With(header =>
        {
            IconButton(header.Placed("WalletPanelBackButton", 20, 24, 44, 44), WalletIcon.Kind.Back);
            header.Placed("WalletTitle", 78, 21, 276, 30).Readable("Wallet", 22, Font.Bold, White);
            header.Placed("WalletSubtitle", 78, 50, 276, 20)
                .Readable("Your money, in and out", 13, Font.Regular, Muted);
            IconButton(header.Placed("WalletPanelHistoryButton", 366, 24, 44, 44), WalletIcon.Kind.History);
        });
    }

    static void Balances(Node card)
    {
        card.Placed("Eyebrow", 22, 20, 270, 16).Readable("TOTAL BALANCE", 12, Font.Bold, Gold);
        card.Placed("BalanceValue", 22, 39, 280, 52).Readable("—", 42, Font.Bold, White).Wrap = false;
        card.Placed("WalletStatusText", 22, 92, 346, 20)
            .Readable("Play money is for entries. Only winnings can be withdrawn.", 13, Font.Regular, Muted);
        card.Placed("Badge", 308, 24, 60, 60).Slab(30).Sunk()
            .Filled("Icon", 15, 15, 15, 15).Icon(WalletIcon.Kind.Wallet, Gold);
        card.Placed("Well", 12, 120, 366, 68).Slab(16).Sunk();
        Figure(0, "Play Balance", "WalletPlayBalanceValue", White);
        Figure(1, "Withdrawable", "WalletWithdrawableBalanceValue", Green);
        Figure(2, "Mivel Coins", "WalletMivelCoinBalanceValue", Gold);

        // Puts one of three equal columns into the well. The well is 366 wide and starts at 12, so
        // each column takes 122 and places 0, 1 and 2 start at 12, 134 and 256. Text of 110 set in
        // by 6 leaves 6 free on the other side too.
        void Figure(int place, string caption, string name, Color ink)
        {
            var x = 12 + 122 * place;
            // A rule stands on the left edge of a column, so the first has none and three columns
            // get two rules.
            if (place > 0) card.Placed("Rule", x, 134, 1, 40).Tint(WalletLook.Line);
            card.Placed("Caption", x + 6, 132, 110, 18).Say(caption, 12.5f, Font.Regular, Muted).Wrap = false;
            card.Placed(name, x + 6, 152, 110, 24).Say("—", 17, Font.Bold, ink).Wrap = false;
        }
    }

    static void Action(Node node, string caption, WalletIcon.Kind icon, bool gold)
    {
        // Share sets the preferred width to 0 and the flexible width to 1, so both buttons get the
        // same width however long their captions are. Raised returns the face, which is where the
        // gold look is switched on; ink on gold is black.
        Raised(node.Share(width: 1), 16).Gold = gold;
        node.Hung("Icon", Anchor.Left, new(18, 1), new(22, 22)).Icon(icon, gold ? Color.Black : Gold);
        node.Filled("Label", left: 44, right: 14, bottom: 2).Say(caption, 16, Font.Bold, gold ? Color.Black : White);
    }

    static void Service(Node node, string title, string subtitle, WalletIcon.Kind icon)
    {
        node.Share(width: 1).Tint(Color.Hex("#11263E"), corner: 16);
        node.Add<Outline>().Color = Color.Hex("#2E4863");
        node.Tappable().ShowsState = false;
        node.Add<LudoMivelAAAWalletActionButtonFX>();
        node.Hung("Icon", Anchor.Left, new(14, 0), new(28, 28)).Icon(icon, Gold);
        node.Placed("TitleValue", 52, 14, 128, 21).Readable(title, 15, Font.Bold, White);
        node.Placed("Subtitle", 52, 36, 130, 18).Readable(subtitle, 12.5f, Font.Regular, Muted).Wrap = false;
    }

    /// <summary>
    /// Hands back the whole heading strip and not its text, so that a caller can hang more on it,
    /// as RECENT ACTIVITY does with ViewAll.
    /// </summary>
    static Node Section(Node list, string heading) => list.Item("Section").High(30).With(section =>
        section.Footed("Heading", 18, sides: 2).Readable(heading, 12, Font.Bold, Gold));

    static void ViewAll(Node section)
    {
        // The link is 40 high on a strip of 30, so its tap area reaches past the heading.
        var link = section.Hung("WalletHistoryViewAllButton", Anchor.BottomRight, new(0, -11), new(110, 40));
        link.Tappable().ShowsState = false;
        link.Filled("LinkValue", right: 2).Say("View all", 13, Font.SemiBold, Gold, TextAlign.Right);
        link.Add<LudoMivelAAAWalletTextLinkFX>();
    }

    /// <summary>
    /// Column has to come before Padded, which sets the padding of a layout group that must already
    /// be there. Slab returns a surface, hence the step back to its node.
    /// </summary>
    static Node Card(Node node) => node.Column().Padded(bottom: 4, top: 2).Slab().Node;

    static void Pending(Node list)
    {
        Empty(list, "WalletPendingEmptyText", "Loading requests...");
        for (var i = 1; i <= PendingSlots; i++)
            Row(list.Item($"WalletPendingRow_{i}"), isFirst: i == 1).With(row =>
            {
                // The badge holds a text here, blank for now, where the rows of Latest hold an
                // icon.
                Badge(row, "LiIcon").Filled("Label").Say("", 16, Font.Bold, Gold);
                Texts(row, "LiMain", "LiTitle", "LiSub");
                // LiSide fills the row, so the amount hangs in the same spot as in Latest, only
                // one node deeper.
                Amount(row.Filled("LiSide"));
            });
    }

    static void Latest(Node list)
    {
        Empty(list, "WalletHistoryEmptyText", "—");
        // Rows count from 1 in both lists, but the names differ: WalletHistoryRow1 here,
        // WalletPendingRow_1 with an underscore above.
        for (var i = 1; i <= LatestRows; i++)
            Row(list.Item($"WalletHistoryRow{i}"), isFirst: i == 1).With(row =>
            {
                Badge(row, "Badge").Filled("Icon", 10, 10, 10, 10).Icon(WalletIcon.Kind.Wallet, Blue);
                Texts(row, "TextCol", "Title", "Subtitle");
                Amount(row);
            });
    }

    static void Empty(Node list, string name, string text) =>
        list.Item(name).High(52).Say(text, 14, Font.Regular, WalletLook.Faint);

    /// <summary>
    /// Gives a row its height and hides it, so an unfilled list shows only its message. The rule
    /// belongs to the lower row of a pair and is hidden along with it.
    /// </summary>
    static Node Row(Node row, bool isFirst)
    {
        if (!isFirst) row.Topped("Rule", 1, sides: 16).Tint(WalletLook.Line);
        return row.High(68).Hidden();
    }

    static Node Badge(Node row, string name) => row.Hung(name, Anchor.Left, new(14, 0), new(40, 40)).Slab(12).Sunk();

    /// <summary>
    /// The title is narrower than the subtitle because the amount sits beside it. On a card 390
    /// wide the title ends at 66 + 186 = 252 and the amount starts at 390 - 16 - 120 = 254.
    /// </summary>
    static void Texts(Node row, string name, string title, string subtitle) =>
        row.Hung(name, Anchor.Left, new(66, 0), new(310, 42)).With(column =>
        {
            column.Placed(title, 0, 0, 186, 22).Write("", 15, Font.SemiBold, White, TextAlign.Left);
            column.Placed(subtitle, 0, 23, 310, 19).Write("", 12.5f, Font.Regular, Muted, TextAlign.Left);
        });

    static void Amount(Node parent) => parent.Hung("Amount", Anchor.Right, new(-16, 10), new(120, 22))
        .Write("", 15, Font.Bold, White, TextAlign.Right);

    static void IconButton(Node node, WalletIcon.Kind icon)
    {
        Raised(node, 13);
        node.Filled("Icon", 11, 11, 11, 11).Icon(icon, Gold);
    }

    /// <summary>
    /// Makes a node a button whose pressed look is left to PrototypeButtonFace, which needs the
    /// slab made first; the tap's own state display is off so that the two don't both show.
    /// </summary>
    static ProfileCardSurface Raised(Node node, float radius)
    {
        var face = node.Slab(radius);
        node.Tappable().ShowsState = false;
        node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        return face;
    }
}
