/*
 * Draws three cards in one overlay: the ticket list, one ticket's details and the new-ticket form.
 * Each starts with Begin, which finds or builds the overlay, raises it, sets the title and empties
 * the column that the card then fills. A row of the list leads to the details, whose button leads
 * back to the list. The overlay's nodes and the form's fields are kept on the panel, not here, and
 * the form's submit button hands over to the panel's SubmitTicket.
 */
using static LudoMivel.Game.Legacy.OlderSupportWords;
using TicketRecord = LudoMivel.Game.Legacy.LudoMivelAISupportPanelController.TicketRecord;

namespace LudoMivel.Game.Legacy;

/// <summary>The card over the scripted chat: the device's tickets, one of them, or the form for a new one.</summary>
sealed class ScriptedTicketOverlay(LudoMivelAISupportPanelController panel)
{
    static readonly Color Yellow = new(1, 0.82f, 0.16f), Rim = new(1, 0.82f, 0.18f), Field = new(0.09f, 0.09f, 0.08f),
        ActionFill = new(1, 0.75f, 0.05f), ActionInk = new(0.05f, 0.04f, 0.01f);

    /// <summary>
    /// Before the overlay is first built the root is null, which does not match the pattern, so
    /// this answers false.
    /// </summary>
    public bool IsShown => panel.ticketOverlayRoot is { Active: true };

    /// <summary>
    /// Only switches the overlay off. Its old contents stay until the next Begin drops them.
    /// </summary>
    public void Hide() => panel.ticketOverlayRoot?.Active = false;

    public void ShowList()
    {
        // Begin answers null when the overlay has no content node, and then no rows are drawn.
        if (Begin("VIEW TICKET", 12) is not { } content) return;
        // Read from the device at each showing, so coming back from a ticket also picks up tickets
        // saved since.
        var tickets = DeviceTickets.Load<TicketRecord>(LudoMivelAISupportPanelController.TicketsPrefsKey);
        foreach (var ticket in tickets)
        {
            // The size and colour tags around them are markup, so the stored values go through
            // Literal before they are set between the tags.
            var words = $"{Literal(ticket.subject)}\n"
                + $"<size=70%><color=#FFD634>{Literal(App.Wording.Shown(ticket.status))}</color>"
                + $"  -  {Literal(App.Wording.Shown(ticket.category))}  -  {Literal(ticket.createdAt)}</size>";
            // Each pass of the loop has its own ticket variable, so each row's action opens its
            // own ticket. Key centres its caption; the next line turns it into left-aligned row
            // text.
            var label = Key(content.Item("TicketRow_" + ticket.id).High(92), words, new(0.1f, 0.1f, 0.09f), Color.White,
                () => ShowDetail(ticket));
            (label.Align, label.Margins, label.Verbatim) = (TextAlign.Left, new(18, 0, 18, 0), true);
        }
        if (tickets.Count > 0) return;
        var card = content.Item("NoTicketsCard").High(250).Tint(new(0.08f, 0.08f, 0.075f, 0.92f)).Node;
        Text(card.Filled("NoTicketsText"),
            "No tickets yet\n<size=70%><color=#A8A8A8>You haven't created any ticket yet.</color></size>", 28,
            Color.White, TextAlign.Center);
    }

    /// <summary>
    /// The category is only shown, while details and matchId prefill fields that the player can
    /// edit. The three new fields replace those on the panel, whose nodes Begin has just dropped
    /// along with the earlier card.
    /// </summary>
    public void ShowForm(string category, string details, string matchId)
    {
        if (Begin("OPEN TICKET", 14) is not { } content) return;
        InfoLine(content, "Category", App.Wording.Shown(category), Yellow);
        panel.ticketSubjectInput = Input(content.Item("TicketSubjectInput"), "Subject - Short title of the issue", "");
        panel.ticketMessageInput = Input(
            content.Item("TicketMessageInput"), "Issue Details - Describe what happened", details, manyLines: true);
        panel.ticketMatchIdInput =
            Input(content.Item("TicketMatchIdInput"), "Match ID / Transaction Ref - Optional", matchId);
        var row = content.Item("TicketFormButtonRow").Row(12).FixedHeight(62);
        Key(row.Item("CancelTicketButton").Share(1), "CANCEL", new(0.13f, 0.13f, 0.12f), Color.White, Hide);
        Key(row.Item("SubmitTicketButton").Share(1), "SUBMIT TICKET", ActionFill, ActionInk, panel.SubmitTicket);
    }

    /// <summary>
    /// Cleaning happens here, at drawing, so the stored tickets keep their characters as they were.
    /// </summary>
    static Label Text(Node node, string words, float size, Color color, TextAlign align)
    {
        var label = node.Write(ScriptedReplies.Clean(words), size, Font.Bold, color, align);
        label.Wrap = true;
        return label;
    }

    /// <summary>
    /// Answers the caption's label and not the button, so that a caller can restyle the text, as
    /// ShowList does.
    /// </summary>
    static Label Key(Node node, string caption, Color fill, Color ink, Action tapped)
    {
        node.Tint(fill).Node.Tappable().Calling(tapped).Colors =
            new() { Hover = Color.White.WithAlpha(0.92f), Pressed = new(0.86f, 0.86f, 0.86f) };
        return Text(node.Filled("Label"), caption, 19, ink, TextAlign.Center);
    }

    static void InfoLine(Node content, string name, string value, Color color)
    {
        // The node's name is the caption without spaces: "Match / Ref" gives "Match/RefInfoLine".
        var line = content.Item(name.Replace(" ", "") + "InfoLine").High(60).Tint(Field.WithAlpha(0.95f)).Node;
        // The first seven characters are the # and six colour digits; any alpha digits after them
        // are cut off.
        var words = $"{App.Wording.Shown(name)}:  <color={color.ToHex()[..7]}>{Literal(value)}</color>";
        Text(line.Filled("Text", 18, 8, 18, 8), words, 20, Color.White, TextAlign.Left).Verbatim = true;
    }

    static InputField Input(Node field, string hint, string text, bool manyLines = false)
    {
        field.High(manyLines ? 180 : 58).Tint(Field.WithAlpha(0.98f), takesHits: true).Node.Edged(Rim.WithAlpha(0.22f));
        // Clipped, so that text longer than the field does not spill over its neighbours.
        var area = field.Filled("Text Area", 16, 8, 16, 8).Clipped();
        var align = manyLines ? TextAlign.TopLeft : TextAlign.Left;
        var empty = Text(area.Filled("Placeholder"), hint, 18, Color.White.WithAlpha(0.36f), align);
        // Markup is turned off for this label below, so tags that the player types appear as
        // typed.
        var typed = Text(area.Filled("Text"), "", 18, Color.White, align);
        (empty.Font, typed.Markup) = (Font.Regular, false);
        // The assignments run from left to right, so Text comes last, when the field already has
        // its label and its line mode.
        return field.Add<InputField>(input => (input.Viewport, input.Placeholder, input.Label, input.ManyLines,
            input.Text) = (area.Box, empty, typed, manyLines, text));
    }

    void ShowDetail(TicketRecord ticket)
    {
        if (Begin(ticket.id, 12) is not { } content) return;
        InfoLine(content, "Status", App.Wording.Shown(ticket.status), new(0.3f, 1, 0.35f));
        InfoLine(content, "Category", App.Wording.Shown(ticket.category), Yellow);
        InfoLine(content, "Subject", ticket.subject, Color.White);
        InfoLine(content, "Created", ticket.createdAt, new(0.75f, 0.75f, 0.75f));
        // The reference is optional in the form, so a blank one gets no line.
        if (!ticket.matchId.IsBlank()) InfoLine(content, "Match / Ref", ticket.matchId, Color.White);
        var block = content.Item("MessageInfoBlock").High(190).Tint(new(0.07f, 0.12f, 0.14f, 0.95f)).Node;
        Text(block.Filled("Text", 18, 12, 18, 12),
            $"{App.Wording.Shown("Message")}\n<size=80%><color=#FFFFFF>{Literal(ticket.message)}</color></size>", 20,
            Color.White, TextAlign.TopLeft).Verbatim = true;
        Key(content.Item("BackToTicketListButton").High(62), "BACK TO TICKETS", ActionFill, ActionInk, ShowList);
    }

    /// <summary>Shows the card, and answers its emptied column.</summary>
    Node? Begin(string title, float spacing)
    {
        // Tries the root kept on the panel, then a node of that name already under the panel, and
        // builds one only when both are missing.
        var root = panel.ticketOverlayRoot ??= panel.Node.Called("TicketOverlayRoot") ?? Build();
        root.ShowOnTop();
        (panel.ticketOverlayTitle ??= root.Called<Label>("TicketOverlayTitle"))?.Text = title;
        var content = (panel.ticketOverlayContent ??= root.Called("TicketOverlayContent")?.Box)?.Node;
        // Must come before the caller adds its items, or the new card would be stacked under the
        // old one.
        content?.DropChildren();
        return content?.EnsureColumn(spacing);
    }

    /// <summary>
    /// Begin finds the title and the content by the names given here, so a name must change in both
    /// places.
    /// </summary>
    Node Build()
    {
        // The dark fill takes hits, so taps beside the card do not reach the chat behind it.
        var root = panel.Node.Filled("TicketOverlayRoot").Tint(Color.Black.WithAlpha(0.88f), takesHits: true).Node;
        var card = root.Between("TicketOverlayCard", 0.045f, 0.07f, 0.955f, 0.92f);
        card.Tint(new(0.06f, 0.06f, 0.055f, 0.98f)).Node.Edged(Rim.WithAlpha(0.3f), 1.5f);
        var header = card.Topped("TicketOverlayHeader", 56, down: 18, sides: 16);
        Text(header.Between("TicketOverlayTitle", 0, 0, 0.75f, 1), "", 26, new(1, 0.85f, 0.22f), TextAlign.Left);
        Key(header.Hung("TicketOverlayCloseButton", Anchor.Right, default, new(52)), "x", new(0.16f, 0.16f, 0.15f),
            Color.White, Hide);
        card.Filled("TicketOverlayContent", 22, 22, 22, 90);
        return root;
    }
}
