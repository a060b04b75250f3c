/*
 * Builds the pieces that the older support screens share, as static methods that keep no state:
 * each adds to a node it is given, or styles it, and most hand back what the caller goes on with.
 * Canvas makes the root, Zoomed enlarges what stands on it, and Page lays a titled column there
 * for Strip, Scroll, Tile and Action to fill. Chat, Conversation and Form put these together into
 * whole sections. The node names are plain strings that other code looks up, so a renamed node has
 * to be renamed there too.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The plain pieces of which the older support screens are put together.</summary>
static class OlderSupportParts
{
    public static Node Canvas()
    {
        Stage.Input();
        var canvas = Stage.Canvas("SupportCanvas").Carrying<SelfStyled>().Backed();
        return canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load()).Node;
    }

    /// <summary>These screens were measured for a wider one than a phone's.</summary>
    public static Node Zoomed(Node parent)
    {
        // The frame covers 1 / 1.6 = 0.625 of its parent each way and is then scaled by 1.6, which
        // fills the parent again. A child 100 units high is thus drawn 160 high.
        const float Zoom = 1.6f;
        var frame = parent.Between("Zoomed", 0, 0, 1 / Zoom, 1 / Zoom);
        (frame.Box.Pivot, frame.Box.Scale) = (Vector2.Zero, new(Zoom));
        // Callers get the inner node, which begins 40 units below the top. Whatever must reach the
        // very top from in here undoes that with a top of -40.
        return frame.Filled("Safe", top: 40);
    }

    /// <summary>A column that begins with a title and the button that leaves it.</summary>
    public static Node Page(Node root, string name, string title, string leave, string sign = "‹")
    {
        var page = root.Filled(name).Column(14).Padded(20);
        // The head's own name hangs on the leave button: only a page left by
        // SupportPanelBackButton gets SupportPanelHead. Code that asks for the child "Head"
        // depends on the other case.
        var head = Rigid(page.Item(leave == "SupportPanelBackButton" ? "SupportPanelHead" : "Head"), 80);
        head.Hung(leave, Anchor.Left, default, new(68)).Button(SurfaceLook.Navy, sign);
        // The 80 on either side clears the 68 wide leave button and keeps the title in the middle.
        head.Filled("Title", 80, 0, 80).Say(title, 36, Font.Bold, Text);
        return page;
    }

    public static Node Strip(Node page, string name, float height) => Rigid(page.Item(name).Row(12), height);

    public static Node Scroll(Node page, string name) => page.Item(name).Share(height: 1).Scrolling(12);

    public static Node Action(Node parent, string name, string caption, SurfaceLook look) =>
        Rigid(parent.Item(name), 72).Button(look, caption, "Label", size: 24).Node;

    /// <summary>
    /// Gives the look only; a caller that wants taps adds Tappable itself.
    /// </summary>
    public static Node Tile(Node tile, string caption, TextAlign align = TextAlign.Center)
    {
        tile.Tint(Color.White.WithAlpha(0.08f), corner: 12).Node.Add<Outline>(rim => rim.Color = Color.Clear);
        tile.Filled("Label", 14, 4, 14, 4).Say(caption, 21, Font.SemiBold, Text, align);
        return tile;
    }

    /// <summary>Answers the button that leads to the tickets.</summary>
    public static Node Chat(Node page)
    {
        // Both actions take a share of 1, so they split the row evenly. The second is what the
        // method returns, which lets a caller hang a badge on it.
        var actions = Strip(page, "SupportActionGrid", 92);
        Action(actions, "SupportOpenTicketAction", "Open Ticket", SurfaceLook.GoldButton).Share(1);
        var tickets = Action(actions, "SupportViewTicketsAction", "My tickets", SurfaceLook.Navy).Share(1);
        var card = page.Item("SupportMainCard").Share(height: 1).Column().Padded(14).Surface(SurfaceLook.Navy).Node;
        var chat = card.Item("SupportChatPanel").Share(height: 1).Column(10);
        var header = Strip(chat, "SupportChatHeader", 84);
        header.Item("SupportBotAvatar").Wide(52).Show("Brand/mivelWelcome");
        var copy = header.Item("Copy").Share(1).Column();
        copy.Item("Title").Write("MivelBot", 30, Font.Bold, Text, TextAlign.Left);
        copy.Item("Sub").Write("Your support assistant", 20, Font.Regular, Muted, TextAlign.Left);
        Conversation(chat, "SupportQuickChipsScroll", chipsHeight: 52, rowHeight: 72);
        return tickets;
    }

    /// <summary>
    /// The messages take whatever height the two fixed strips leave, so larger chips or a larger
    /// input row make the message area smaller.
    /// </summary>
    public static void Conversation(Node chat, string chipsName, float chipsHeight, float rowHeight)
    {
        chat.Item("SupportChatMessagesScroll").Share(height: 1);
        var chips = Strip(chat, chipsName, chipsHeight);
        foreach (var (name, message) in SupportChat.QuickChips) Tile(chips.Item(name).Share(1), message).Tappable();
        var row = Strip(chat, "SupportChatInputRow", rowHeight);
        Input(row.Item("SupportChatInputField").High(64), "Type your question");
        row.Item("SupportChatSendButton").High(64).Button(SurfaceLook.GoldButton, "Send", size: 24);
    }

    /// <summary>Dark, because every text on a navy button is kept white.</summary>
    public static void Badge(Node button) =>
        button.Hung("SupportCenterV3TicketBadge", Anchor.Right, new(-14, 0), new(34))
            .Tint(Color.Hex("#C8404F"), corner: 17).Node.Filled("Label").Write("0", 20, Font.Bold, Color.White);

    /// <summary>
    /// The fields scroll, while the submit button is added to the page itself and so stays in view
    /// below the list.
    /// </summary>
    public static void Form(Node page, string scroll)
    {
        var list = Scroll(page, scroll);
        foreach (var (key, caption) in SupportPrototypeLayout.Topics)
            Tile(list.Item(key).High(56), caption, TextAlign.Left).Tappable().Node
                .Filled("Value", right: 18).Write("", 21, Font.Bold, GoldRim, TextAlign.Right);
        Input(list.Item("SupportOpenTicketSubjectInputField").High(64), "In a few words");
        Input(list.Item("SupportOpenTicketMessageInputField").High(130), "Tell us what happened").ManyLines = true;
        Input(list.Item("SupportOpenTicketReferenceInputField").High(64), "Match, deposit or withdrawal");
        Action(list, LudoMivelSupportScreenshotSelection.AttachButtonName, "ADD SCREENSHOT", SurfaceLook.Navy);
        Action(page, "SupportOpenTicketSubmitButton", "Submit ticket", SurfaceLook.GoldButton);
    }

    public static InputField Input(Node field, string hint)
    {
        var input = field.SlabInput(hint);
        // Size and largest size are set alike, which holds the text at 22, and labels that are
        // switched off are included so that they match once shown.
        foreach (var text in field.AllBelow<Label>(inactive: true)) (text.Size, text.MaxSize) = (22, 22);
        return input;
    }

    /// <summary>
    /// A flexible height of 0 keeps a column from stretching the node, so spare height goes to the
    /// nodes that ask for a share of it. High has to come first, because the layout hint is taken
    /// to exist right after it.
    /// </summary>
    static Node Rigid(Node node, float height)
    {
        node.High(height).Get<LayoutHint>()!.FlexibleHeight = 0;
        return node;
    }
}
