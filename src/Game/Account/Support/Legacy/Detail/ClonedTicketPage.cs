/*
 * Finds the parts of a copied form by name and turns them into a ticket view. Form is found once,
 * at construction, while the other parts are searched for on each read; a missing part comes back
 * as null, and the methods that write or style skip it. The panel checks IsWhole first, then calls
 * Dress once to restyle the form and lock its fields, and Show with a new Head whenever the
 * ticket's details change.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A copy of the new-ticket form, dressed up to show a ticket. Each part may go by several names.</summary>
sealed class ClonedTicketPage(Node root)
{
    public const string Prefix = LudoMivelSupportTicketDetailSystemV4.Prefix, Older = Prefix + "V21";

    public static readonly Color Accent = Color.Hex("#E8961D"), TextMain = Color.Hex("#F7F2E8"),
        TextMuted = Color.Hex("#BDB4A5"), ResolvedGreen = Color.Hex("#58D68D");

    public Node Root => root;

    public Node? Form { get; } = root.FirstBelow(Prefix + "Form", Older + "Form", "SupportCenterV3TicketForm");

    public Node? Inner => Form?.MaybeBelow("Inner");

    public Node? Back => Control("BackButton", "SupportOpenTicketBackToChatButton");

    public Node? Reply => Control("ReplyButton", "SupportOpenTicketSubmitButton");

    public Node? NewTicket => root.FirstBelow(Prefix + "NewTicketButton", "SupportCenterV3TicketInfoButton");

    public Node? Close =>
        root.FirstBelow(Prefix + "CloseButton", Older + "AttachButton", "SupportCenterV3AttachButton");

    /// <summary>
    /// Also the anchor for the first message row when the page has no conversation list.
    /// </summary>
    public Node? ConversationCaption =>
        root.MaybeBelow(Prefix + "ConversationLabel") ?? Inner?.MaybeBelow("SupportCenterV3CategoryLabel");

    public InputField? ReplyBox => Input(Prefix + "ReplyInput", Older + "ReplyInput");

    /// <summary>
    /// A ticket can't be shown or answered without these; ClonedConversation and the panel use
    /// Inner, ReplyBox and Reply with no null check. Close and NewTicket may be missing.
    /// </summary>
    public bool IsWhole => Inner is not null && ReplyBox is not null && Back is not null && Reply is not null;

    InputField? Subject => Input(Prefix + "Title", Older + "SubjectInput", "SupportOpenTicketSubjectInput");

    InputField? Reference => Input(Prefix + "Ref", Older + "ReferenceInput", "SupportOpenTicketReferenceInput");

    InputField? Body => Input(Prefix + "Body", "SupportOpenTicketMessageInput");

    /// <summary>
    /// Returns the label so that callers can set more on it, or null when the part or its text is
    /// missing. Without a colour the label keeps its own, and markup goes off so that tags in a
    /// ticket's text are not acted on.
    /// </summary>
    public static Label? Say(Node? part, string text, Color? color = null)
    {
        if (part?.FirstText is not { } label) return null;
        (label.Text, label.Color, label.Markup) = (text, color ?? label.Color, false);
        return label;
    }

    /// <summary>A fill and a rim, and a shadow where one is given; only for an object with a picture.</summary>
    public static void Style(Node? node, string fill, string rim, (Color Color, float Down)? shadow = null)
    {
        if (node?.Get<Picture>() is not { } face) return;
        face.Color = Color.Hex(fill);
        node.GetOrAdd<Outline>().MakeHairline(Color.Hex(rim));
        // Without a shadow argument an existing shadow is left as it is. Down is a positive drop:
        // 8 becomes the distance (0, -8).
        if (shadow is not var (color, down)) return;
        var plain = node.GetExact<Shadow>() ?? node.Add<Shadow>();
        (plain.Color, plain.Distance, plain.FollowsAlpha) = (color, new(0, -down), true);
    }

    /// <summary>Takes a control away from the form that it was copied with.</summary>
    public static void Claim(Node? control, Action tapped)
    {
        if (control is null) return;
        var button = control.GetOrAdd<Button>();
        // The copied control may carry further buttons or relays; they are disabled so that they
        // do not act beside the claimed button. Other components are left as they are.
        foreach (var part in control.Components)
            if (part is Button || part.ClassName.HoldsAny("DirectButtonRelay")) part.Enabled = part == button;
        (button.TargetGraphic ??= control.Get<Graphic>())?.TakesHits = true;
        button.Interactable = true;
        button.Only(tapped);
    }

    public void Dress()
    {
        Say(root.MaybeBelow(SupportPages.Form + "HeaderKicker"), "SUPPORT CASE", Accent);
        Say(root.MaybeBelow(SupportPages.Form + "HeaderTitleText"), "Ticket Details", TextMain);
        Say(ConversationCaption, "CONVERSATION", Accent);
        Say(root.MaybeBelow(Prefix + "ReplyLabel") ?? Inner?.MaybeBelow("SupportCenterV3FieldLabel_Message"),
            "REPLY TO SUPPORT", Accent);
        Say(Close?.MaybeBelow("Label"), "CLOSE");
        Say(NewTicket?.MaybeBelow("Label"), "+");
        ReplyBox?.Placeholder?.Color = TextMuted.WithAlpha(0.75f);
        foreach (var box in (InputField?[])[ReplyBox, Subject, Reference, Body])
        {
            Style(box?.Node, "#24221F", "#44423F");
            // The reply box stays editable; the other three show the ticket's own text, so they
            // are made read-only.
            if (box is null || box == ReplyBox) continue;
            (box.ReadOnly, box.Interactable, box.Limit) = (true, true, 0);
            if (box.Label is Label text) (text.Color, text.Size, text.Wrap) = (TextMain, Math.Max(text.Size, 14), true);
        }
        root.Hide("SupportCenterV3CategoryRowA", "SupportCenterV3CategoryRowB", Older + "AttachButton",
            "SupportCenterV3AttachmentNote");
        Style(Inner?.Parent, "#101110", "#4B504B", (Color.Black.WithAlpha(0.24f), 8));
    }

    public void Show(Head head)
    {
        var hero = root.FirstBelow(Prefix + "Hero", Older + "Hero", "SupportCenterV3TicketHero");
        Say(hero?.MaybeBelow("Kicker"), head.Kicker);
        // The subject is the ticket's own text, except while loading, when it is a fixed phrase
        // from the panel.
        Say(hero?.MaybeBelow("Title"), head.Subject)?.Verbatim = head.Status != "LOADING";
        Say(hero?.MaybeBelow("Sub"), head.Sub);
        Subject?.Text = head.Subject;
        Reference?.Text = head.Reference;
        Body?.Text = head.Body;
        (string, string)[] texts =
        [
            ("SubjectValue", head.Subject), ("ReferenceValue", head.Reference), ("BodyValue", head.Body),
            ("MetaText", head.Kicker), ("CreatedText", head.Created), ("LatestStamp", "Latest update"),
            ("Category", head.Category),
        ];
        // The same facts go to input fields above and to labels here, since a copy may have
        // either; a name that is not found is skipped.
        foreach (var (name, text) in texts) Write(name, text);
        Write("Status", head.Status, head.IsResolved ? ResolvedGreen : Accent);
        Write("StatusValue", head.Status, head.IsResolved ? ResolvedGreen : Color.Hex("#FFF6D8"));
    }

    public void Write(string name, string text, Color? color = null) =>
        Say(root.MaybeBelow(Prefix + name), text, color);

    Node? Control(string name, string inForm) => root.FirstBelow(Prefix + name, Older + name, inForm);

    /// <summary>
    /// The search includes inactive objects because the panel hides the copy before it looks for
    /// these fields.
    /// </summary>
    InputField? Input(params ReadOnlySpan<string> names) =>
        root.FirstBelow(names)?.GetBelow<InputField>(inactive: true);

    /// <summary>All that the page says above the conversation.</summary>
    public sealed record Head(string Kicker, string Reference, string Subject, string Sub, string Body, string Created,
        string Category, string Status)
    {
        /// <summary>
        /// Compares the word on display, not the backend's status, so it depends on
        /// TicketWording.Status giving these exact upper-case words. The panel also locks replies
        /// by it.
        /// </summary>
        public bool IsResolved => Status is "RESOLVED" or "CLOSED";
    }
}
