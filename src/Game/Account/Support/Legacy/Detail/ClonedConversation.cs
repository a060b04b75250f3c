/*
 * Lays out a ticket's messages as chat rows copied from a template. Show removes the old rows, has
 * Add make and measure a row for each message, then sizes the form and list and sets the scroll
 * positions. Rows go into the page's conversation list where there is one, and otherwise into the
 * form's Inner, where NewRow has to place them by index.
 */
using static LudoMivel.Game.Legacy.ClonedTicketPage;

namespace LudoMivel.Game.Legacy;

/// <summary>The messages of the <see cref="ClonedTicketPage"/>: in its list, or else in the form itself.</summary>
sealed class ClonedConversation(ClonedTicketPage page, Node panel)
{
    public const string NoMessages = "No player-visible messages are available.";

    const string RowName = Older + "Message_";

    readonly Node? list = page.Root.MaybeBelow(Prefix + "ConversationList");

    /// <summary>
    /// Measured once, at construction, before Show fixes the form's height. If the hint holds no
    /// height this is 0, and Show uses 1400.
    /// </summary>
    readonly float formHeight =
        page.Form?.Get<LayoutHint>() is { } hint ? Math.Max(hint.PreferredHeight, hint.MinHeight) : 0;

    /// <summary>
    /// The panel checks IsWhole before it creates this object, so Inner is present when there is no
    /// list.
    /// </summary>
    Node Container => list ?? page.Inner!;

    public void Clear() => Container.DropRows(RowName);

    public void Show(SupportTicketMessageView[] messages)
    {
        Clear();
        var total = messages.Length > 0 ? messages.Sum(Add) + 12 : 130;
        if (messages.Length == 0)
            Fill(NewRow(Template(isPlayer: false) ?? Template(isPlayer: true), "Empty"), false, "SUPPORT", NoMessages,
                TextMuted, time: null);
        page.Form?.Get<LayoutHint>()?.Node.FixedHeight(formHeight > 0 ? formHeight : 1400);
        list?.Get<LayoutHint>()?.Node.Tall(0, Math.Max(total, 118));
        Layout.Settle();
        page.Root.GetBelow<ScrollView>(inactive: true).ToTop();
        page.Root.MaybeBelow(Prefix + "ConversationScroll")?.Get<ScrollView>()?.VerticalPosition = 0;
    }

    static void Fill(Node? row, bool isPlayer, string who, string words, Color ink, string? time)
    {
        if (row?.MaybeChild("Bubble") is not { } bubble) return;
        // A null time marks the notice for an empty ticket: its words are not verbatim and its
        // time label is hidden.
        if (Say(bubble.MaybeChild("Body"), words, ink) is { } body)
            (body.Wrap, body.Overflow, body.Verbatim) = (true, TextOverflow.Free, time is not null);
        if (bubble.MaybeChild("Who") is null) LudoMivelAAASupportPanelUiFactory.RepairChatMessageRow(row, isPlayer);
        Say(bubble.MaybeChild("Who"), who, isPlayer ? TextMuted : Accent)?.Node.Active = true;
        Say(bubble.MaybeChild("Time"), time ?? "", TextMuted)?.Node.Active = time is not null;
        Style(bubble, isPlayer ? "#171108" : "#090909", "#8A6500", (Accent.WithAlpha(isPlayer ? 0.27f : 0.19f), 4));
    }

    Node? Template(bool isPlayer) =>
        page.Root.MaybeBelow(Prefix + (isPlayer ? "UserBubbleTemplate" : "SupportBubbleTemplate"))
        ?? panel.MaybeBelow(isPlayer ? "SupportChatMessage_UserTemplate" : "SupportChatMessage_BotTemplate");

    /// <summary>Answers the room that the row needs.</summary>
    float Add(SupportTicketMessageView message)
    {
        var isPlayer = message.SenderType.SameAs("player");
        if (NewRow(Template(isPlayer), $"{message.Id}") is not { } row) return 120;
        var words = LudoMivelSupportTextSanitizerV2.Clean(message.Message).Or("—");
        var who = isPlayer ? "YOU"
            : message.SenderType.Word() switch { "ai" => "MIVELBOT", "system" => "SYSTEM", _ => "SUPPORT" };
        Fill(row, isPlayer, who, words, TextMain, TicketWording.Time(message.CreatedAt));

        // The guess from its length is too low for a text of many short lines.
        Layout.Rebuild(Container.Box);
        // Assumes 34 characters a line and 1 to 12 lines: 34 characters give 126, 35 give 160, and
        // 500 reach the ceiling, which is also 500.
        var guess = 92 + 34 * Math.Clamp((words.Length + 33) / 34, 1, 12);
        return Math.Max(guess, Layout.PreferredHeight(row.Box));
    }

    Node? NewRow(Node? template, string ending)
    {
        // Looked up before the new row exists, since that row's name would match too. Following
        // the last row keeps the messages in order; the first one follows the caption, or goes to
        // index 0 when the caption is not a direct child.
        var before = Container.Children.LastOrDefault(row => row.Name.StartsWith(RowName)) ?? page.ConversationCaption;
        var row = template?.ShownIn(Container, RowName + ending);
        if (list is null) row?.SiblingIndex = before?.Parent == Container ? before.SiblingIndex + 1 : 0;
        return row;
    }
}
