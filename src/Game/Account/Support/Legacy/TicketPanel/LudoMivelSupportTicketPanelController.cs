/*
 * Keeps support tickets in App.Settings on the device and shows them as a list or singly.
 * SubmitTicket checks what was typed, has Store add a numbered entry and ends in OpenTicketList,
 * whose rows lead to OpenTicketDetail, which loads the entry again by its index. Show and ShowOnly
 * keep one of the three panels up and switch supportPanelRoot off meanwhile; BackToSupport does
 * the reverse. The methods that ask for a new ticket or set its fields from outside end in
 * BackToSupport too. OnWake must have run for missing panels to be found and the buttons to be
 * wired.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The device's tickets as a list and one by one, in place of the support screen. Nothing leads to its form any more.
/// <see cref="LudoMivelAAASupportPanelController"/> replaced it; shown in "Legacy.Support.TicketPanel".
/// </summary>
public sealed class LudoMivelSupportTicketPanelController : Component
{
    /// <summary>
    /// The entry's number and a field name follow the prefix, so the first ticket's subject is
    /// under "LudoMivel.SupportTicket.0.subject". Renaming the prefix or a field leaves stored
    /// tickets unread.
    /// </summary>
    const string Prefix = "LudoMivel.SupportTicket.", CountKey = Prefix + "Count";

    static readonly Color Warning = new(1, 0.74f, 0.25f), Success = new(0.45f, 1, 0.66f);

    static readonly (string[] Words, string Category)[] Guesses =
    [
        (["refund"], "Refund"), (["payment", "deposit", "withdraw"], "Payment"), (["match", "game"], "Match Problem"),
        (["account", "login"], "Account"),
    ];

    [MayBeEmpty] public Node? supportPanelRoot, openTicketPanel, ticketListPanel, ticketDetailPanel;
    [MayBeEmpty] public Node? ticketListContent, ticketItemTemplate, emptyTicketsRoot;
    [MayBeEmpty] public Button? openBackButton, listBackButton, detailBackButton;
    [MayBeEmpty] public Button? submitTicketButton, createFirstTicketButton;
    [MayBeEmpty] public InputField? categoryInput, subjectInput, messageInput, matchIdInput;
    [MayBeEmpty] public Label? openFeedbackText, ticketCountText, ticketDetailIdText, ticketDetailStatusText;
    [MayBeEmpty] public Label? ticketDetailTitleText, ticketDetailMetaText, ticketDetailBodyText, ticketDetailReplyText;

    /// <summary>
    /// A second name for the same field, as are the two below: setting either one changes both.
    /// </summary>
    [MayBeEmpty] public Node? openPanelRoot { get => openTicketPanel; set => openTicketPanel = value; }

    [MayBeEmpty] public Node? listPanelRoot { get => ticketListPanel; set => ticketListPanel = value; }

    [MayBeEmpty] public Node? detailPanelRoot { get => ticketDetailPanel; set => ticketDetailPanel = value; }

    /// <summary>
    /// Read from the settings at each use, so it is right straight after Store. A negative stored
    /// number counts as no tickets.
    /// </summary>
    static int Count => Math.Max(0, App.Settings.GetInt(CountKey));

    public void OpenTicketList()
    {
        Show(ticketListPanel);
        ticketCountText?.Text = Count == 1 ? "1 ticket" : $"{Count} tickets";
        emptyTicketsRoot?.Active = Count == 0;
        ticketItemTemplate?.Active = false;
        if (ticketListContent is not { } list) return;
        // The template is spared because AddRow makes the new rows from it.
        list.DropChildren(but: ticketItemTemplate);
        // Entries are numbered from the oldest, so counting down puts the newest on top: with 3
        // tickets the rows come from 2, 1 and 0.
        for (var index = Count - 1; index >= 0; index--) AddRow(list, index);
    }

    public void OpenTicketList(Node? returnTo)
    {
        // A null keeps the root that was set before, so Back still has somewhere to lead.
        if (returnTo != null) supportPanelRoot = returnTo;
        OpenTicketList();
    }

    public void ViewTickets() => OpenTicketList();

    public void BackToTicketList() => OpenTicketList();

    public void OpenTicketDetail(int index)
    {
        // With 2 tickets only 0 and 1 pass; for another index the page that is up stays as it is.
        if (index < 0 || index >= Count) return;
        var ticket = Load(index);
        Show(ticketDetailPanel);
        Write(ticketDetailIdText, ticket.id);
        ticketDetailStatusText?.Text = ticket.status;
        Write(ticketDetailTitleText, ticket.subject.Or("Support Ticket"));
        // The match is added only when one was given, so that no bare "Match" is left at the end.
        Write(ticketDetailMetaText, $"{ticket.category}  •  {ticket.createdAt}"
            + (ticket.matchId.IsBlank() ? "" : "  •  Match " + ticket.matchId));
        Write(ticketDetailBodyText, ticket.message);
        ticketDetailReplyText?.Text = "No admin reply yet. You will see updates here.";
    }

    public void OpenTicket() => BackToSupport();

    public void OpenCreateTicket(Node? returnTo = null)
    {
        if (returnTo != null) supportPanelRoot = returnTo;
        BackToSupport();
    }

    public void BackToSupport()
    {
        CloseAll();
        supportPanelRoot.OrNull()?.Active = true;
    }

    public void CloseAll()
    {
        // No page equals null, so each panel that is set goes off.
        ShowOnly(null);
        Node.Active = false;
    }

    public void SubmitTicket()
    {
        // The subject is checked before the message, so with both empty only the first warning is
        // seen. Category and match may stay empty; an empty category is stored as "General".
        if (subjectInput.Typed == "") Tell("Add a short subject.", Warning);
        else if (messageInput.Typed == "") Tell("Describe the issue before submitting.", Warning);
        else
        {
            Store(new(DeviceTickets.NewId("yyMMdd-HHmmss"), categoryInput.Typed.Or("General"), subjectInput.Typed,
                messageInput.Typed, matchIdInput.Typed, "Open", DeviceTickets.Now("dd MMM yyyy, HH:mm")));
            Tell(DeviceTickets.Saved, Success);
            // The category is left standing for the next ticket, while the rest is emptied so that
            // it is not submitted twice.
            foreach (var input in (InputField?[])[subjectInput, messageInput, matchIdInput]) input?.Text = "";
            OpenTicketList();
        }
    }

    public void SetCategory(string? category)
    {
        categoryInput?.Text = category.Or("General");
        BackToSupport();
    }

    public void SetSupportTopic(string? topic)
    {
        // A blank topic leaves both fields alone but still goes back to support. Otherwise the
        // topic becomes the subject, and a topic that matches no guess gets "General".
        if (!topic.IsBlank())
        {
            subjectInput?.Text = topic!;
            categoryInput?.Text = Guesses.Matching(topic!) ?? "General";
        }
        BackToSupport();
    }

    /// <summary>
    /// Unlike the openers that take returnTo, this also accepts null, after which BackToSupport
    /// shows nothing in place of the closed panel.
    /// </summary>
    public void SetSupportPanelRoot(Node? root) => supportPanelRoot = root;

    public void SetSupportPanelRoot(string name) => supportPanelRoot = OlderSupportWords.InScenes(name);

    protected override void OnWake()
    {
        // References that are already set win throughout; the search by name only fills the gaps.
        Resolve();
        (openBackButton ??= Node.Called<Button>("OpenTicketBackButton", "BackButton")).Only(BackToSupport);
        (listBackButton ??= Node.Called<Button>("TicketListBackButton", "ListBackButton")).Only(BackToSupport);
        (detailBackButton ??= Node.Called<Button>("TicketDetailBackButton", "DetailBackButton")).Only(BackToTicketList);
        (submitTicketButton ??= Node.Called<Button>("SubmitTicketButton")).Only(SubmitTicket);
        (createFirstTicketButton ??= Node.Called<Button>("CreateFirstTicketButton")).Only(OpenTicket);
    }

    static TicketData Load(int index)
    {
        // A field that was never stored reads as its fallback, so an incomplete entry still gives
        // a full TicketData.
        string Read(string name, string otherwise = "") => App.Settings.GetText($"{Prefix}{index}.{name}", otherwise);
        return new(Read("id", "LM-000"), Read("category", "General"), Read("subject", "Support Ticket"),
            Read("message"), Read("matchId"), Read("status", "Open"), Read("createdAt"));
    }

    static void Store(TicketData ticket)
    {
        (string, string)[] fields =
        [
            ("id", ticket.id), ("category", ticket.category), ("subject", ticket.subject), ("message", ticket.message),
            ("matchId", ticket.matchId), ("status", ticket.status), ("createdAt", ticket.createdAt),
        ];
        // Count is still the old number here, which is the first free index: with 2 tickets stored
        // the fields go under 2. Only then does the count become 3. Raised earlier, it would send
        // the fields to the wrong entry; and if writing stops halfway, the list does not show the
        // unfinished entry.
        foreach (var (name, value) in fields) App.Settings.SetText($"{Prefix}{Count}.{name}", value);
        App.Settings.SetInt(CountKey, Count + 1);
        App.Settings.Save();
    }

    static void Write(Label? label, string text)
    {
        // Markup is off because subject and message are the player's own words, in which a tag
        // must appear as typed and not change the label.
        if (label is not null) (label.Text, label.Markup, label.Verbatim) = (text, false, true);
    }

    void Resolve()
    {
        openTicketPanel ??= Node.Called("SupportOpenTicketPanel");
        ticketListPanel ??= Node.Called("SupportTicketListPanel");
        ticketDetailPanel ??= Node.Called("SupportTicketDetailPanel");
    }

    void Show(Node? page)
    {
        // Support goes off and this object comes up before the page is chosen, since a page under
        // an inactive object would not be seen.
        supportPanelRoot.OrNull()?.Active = false;
        Node.ShowOnTop();
        ShowOnly(page);
    }

    void ShowOnly(Node? shown)
    {
        foreach (var page in (Node?[])[openTicketPanel, ticketListPanel, ticketDetailPanel])
            page?.Active = page == shown;
    }

    void AddRow(Node list, int index)
    {
        var ticket = Load(index);
        // Without a template a plain row of 920 by 132 is made in code, so the list works in a
        // scene that has none.
        var row = ticketItemTemplate?.ShownIn(list)
            ?? list.Centred("TicketItem", 920, 132).High(132).Tint(Color.White.WithAlpha(0.07f)).Node;
        // The index is this method's parameter, so each row's click keeps its own number and not
        // the loop's last one.
        row.Name = "TicketItem_" + ticket.id;
        (row.Get<Button>() ?? row.Tappable()).Only(() => OpenTicketDetail(index));
        string[] lines =
        [
            ticket.subject, $"{ticket.id} • {ticket.category} • {ticket.createdAt}",
            App.Wording.Shown(ticket.status),
        ];
        // Labels are filled in the order they are found: subject, then details, then status. Zip
        // stops at the shorter side, so a fourth label keeps its text and a row with two labels
        // shows no status. Reordering the labels of the template moves the texts.
        foreach (var (label, line) in row.AllBelow<Label>(inactive: true).Zip(lines)) Write(label, line);
    }

    void Tell(string text, Color color)
    {
        if (openFeedbackText is { } line) (line.Text, line.Color) = (text, color);
    }

    readonly record struct TicketData(
        string id, string category, string subject, string message, string matchId, string status, string createdAt);
}
