/*
 * Fills bare nodes with the children, colours and sample texts of a chat row, a ticket row and an
 * empty-list notice. The rows are made of named parts, and SupportSizes.ChatRow finds the chat
 * row's parts by those names, so a renamed part would lose its sizing there. All labels go through
 * the private Text helper, which also gives them room in the layout.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The rows that <see cref="LudoMivelAAASupportPanelUiFactory"/> makes for a screen that lacks them.</summary>
static class SupportTemplates
{
    public static readonly Color TextOnYellow = Color.Hex("#0D0B02");

    const string Initial = "M";

    static readonly Color TextMain = Color.Hex("#F2EAD0"), TextMuted = Color.Hex("#BDB6C3"),
        BrandYellow = Color.Hex("#FFD52A"), TicketIconFill = new(1, 0.84f, 0.16f, 0.12f),
        TicketStatusFill = new(0.39f, 0.85f, 0.54f, 0.14f), TicketStatusText = Color.Hex("#65DA89"),
        UserBubble = new(1, 0.82f, 0, 0.18f), BotBubble = new(1, 1, 1, 0.08f);

    /// <summary>Its sizes are those of every chat row: see <see cref="SupportSizes.ChatRow"/>.</summary>
    public static Node ChatRow(Node row, bool isUser)
    {
        // The player's rows have no avatar and are pushed in by 56 on the left, which sets them
        // apart from the bot's.
        row.Row(12, Alignment.BottomLeft).Padded(left: isUser ? 56 : 0).Wide(flexible: 1);
        if (!isUser)
            row.Item("Avatar").Tint(new(1, 0.82f, 0, 0.14f)).Node.Filled("Emoji").Text(Initial, 22, TextMain);
        var bubble = row.Item("Bubble").Column(4).Padded(18, 14, 18, 14);
        bubble.Tint(isUser ? UserBubble : BotBubble);
        bubble.Item("Body").Text(isUser ? "Your message" : "MivelBot reply", 19, TextMain, TextAlign.Left);
        // SupportSizes.ChatRow switches this part off.
        bubble.Item("Time").Text("Now", 13, TextMuted, TextAlign.Left);
        return row;
    }

    public static Node TicketRow(Node row)
    {
        row.Row(16, Alignment.Left).Padded(18).Wide(flexible: 1).Tall(114, 114).Get<RowGroup>()!.Steer();
        row.Tint(new(1, 1, 1, 0.065f)).Node.Tappable();
        row.Item("TicketIcon").FixedSize(42, 42).Tint(TicketIconFill).Node.Filled("Icon")
            .Text(Initial, 18, BrandYellow);
        // The copy takes the free width between icon and status, and a title too long for it ends
        // in an ellipsis.
        var copy = row.Item("Copy").Column(6).Share(1);
        copy.Item("Title").Text("Ticket subject", 23, TextMain, TextAlign.Left).Overflow = TextOverflow.Ellipsis;
        copy.Item("Sub").Text("Ticket reference", 16, TextMuted, TextAlign.Left);

        // At least 88 wide: "AWAITING REPLY" needs more.
        var status = row.Item("Status").Row().Padded(left: 8, right: 8).Wide(least: 88, flexible: 0).Tall(28, 28);
        status.Tint(TicketStatusFill).Node.Item("Label").Text("OPEN", 13, TicketStatusText);
        return row;
    }

    public static void EmptyState(Node state)
    {
        state.Text("No support tickets yet.", 22, TextMuted).Wrap = true;
        // Has to follow Text, which has just set a height of 22 + 6 = 28. Moving it first puts the
        // notice ahead of its siblings.
        state.Tall(96, 96).MoveFirst();
    }

    static Label Text(this Node node, string text, float size, Color color, TextAlign align = TextAlign.Center)
    {
        // The height follows the font: size 23 gives 29.
        var label = node.Wide(flexible: 1).Tall(size + 6).Write(text, size, Font.Bold, color, align);
        // With markup off, tags in a text written to the label later are shown as plain
        // characters.
        label.Markup = false;
        return label;
    }
}
