/*
 * Shows one page of the support centre at a time and fills the summary of tickets on its overview.
 * Page changes go through ShowPage, which sets the active objects, openPageName and the prototype
 * layout together; Back and each enabling return to the overview by the same way.
 * RefreshPresentation reads the backend binder on the same object, and runs on enabling and
 * whenever the binder's StateChanged is raised. OnWake wires the buttons once, including the
 * questions that Toggle unfolds.
 */
namespace LudoMivel.Game;

/// <summary>Turns the pages of the support centre, and fills the help home.</summary>
[Single]
public sealed partial class LudoMivelAAASupportCenterV3Controller : Component, IScreenOwner
{
    const string Prefix = "SupportCenterV3";

    /// <summary>Without one, the overview is the chat and each page has its own header.</summary>
    [MayBeEmpty] public SupportPrototypeLayout? prototype;

    /// <summary>
    /// Empty stands for the overview, so HasOpenPage is true only on another page.
    /// </summary>
    string openPageName = "";

    public bool HasOpenPage => openPageName != "";

    public ScreenKind Screen => prototype is null ? ScreenKind.None : ScreenKind.Support;

    LudoMivelAAASupportPanelBackendBinder Backend => Get<LudoMivelAAASupportPanelBackendBinder>()!;

    public bool StyleText(Label text) => true;

    /// <summary>
    /// On the overview openPageName is empty, so the overview's own name is put in for the
    /// comparison.
    /// </summary>
    public bool IsPageActive(string name) => name == openPageName.Or(SupportPages.Overview);

    /// <summary>False, with nothing changed, when there is no such page.</summary>
    public bool ShowPage(string name, bool bot = false)
    {
        if (Node.FindBelow(name) is not { } shown) return false;
        // Compares objects and not names, so if two objects share a page's name only the one that
        // was found stays up. Inactive ones are included, as the page wanted is usually off at
        // this point.
        foreach (var page in Node.SelfAndBelow(inactive: true))
            if (SupportPages.All.Contains(page.Name)) page.Active = page == shown;
        openPageName = name == SupportPages.Overview ? "" : name;
        prototype?.Apply(openPageName, bot);
        // The bot's chat keeps its scroll position; other pages start at the top.
        if (!bot) LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop(shown.GetBelow<ScrollView>());
        return true;
    }

    public void OpenPrototypeBot() => ShowPage(SupportPages.Overview, bot: true);

    public void TogglePrototypeTopic() => prototype?.ToggleTopic();

    public void ClosePrototypeTopic() => prototype?.CloseTopic();

    public void SearchPrototypeArticles(string query) => prototype?.Filter(query);

    /// <summary>
    /// The bot is shown on the overview with openPageName empty, so it needs its own test. On the
    /// plain overview this is false, and the caller can go on to close the panel.
    /// </summary>
    public bool TryHandleBack() => (HasOpenPage || prototype is { Bot: true }) && ShowPage(SupportPages.Overview);

    public void RefreshPresentation()
    {
        // A null latest has two meanings: HasNoTickets says there are none, and otherwise the list
        // is not known, so EmptyText and a dash are shown in place of "NONE".
        var (count, latest) = (Backend.TicketCount, Backend.TryGetLatestTicket());
        Node.SetText(Prefix + "OpenTicketCountText", $"{count}");
        Node.FindBelow(Prefix + "TicketBadge")?.Active = count > 0;
        PolishOlderBadge(count);
        // Verbatim is set only for a ticket's subject, which is someone's own words; the fixed
        // texts have it cleared again, since the same label serves both.
        Node.SetText(Prefix + "LatestTicketTitle", latest?.Subject
            ?? (Backend.HasNoTickets ? "No support tickets yet" : Backend.EmptyText))?.Verbatim = latest != null;
        Node.SetText(Prefix + "LatestStatusText", latest is not null ? TicketWording.Status(latest.StatusLabel)
            : Backend.HasNoTickets ? "NONE" : "—");
        Node.SetText(Prefix + "LatestTicketBody",
            latest?.Subtitle ?? "Open a ticket when you need account-specific support.");
        // A ticket with an empty TicketRef is shown by its id, so id 12 reads "#12".
        Node.MaybeBelow(Prefix + "LatestTicketRef")?.Get<Label>()?.Text = latest?.TicketRef.Or($"#{latest.Id}") ?? "—";
        Node.MaybeBelow(Prefix + "LatestTicketTime")?.Get<Label>()?.Text = latest is null ? "—" : "Latest update";
    }

    protected override void OnWake()
    {
        Node.BindAll(() => ShowPage(SupportPages.Faq), Prefix + "FaqButton");
        Node.BindAll(() => ShowPage(SupportPages.Overview), Prefix + "FaqBackButton");
        Node.BindAll(() =>
            LudoMivelAAAHomeController.Instance?.OpenResponsiblePlay(), Prefix + "ResponsiblePlayButton");
        Node.BindAll(Backend.RefreshTickets, Prefix + "TicketsRefreshButton");
        foreach (var question in Node.AllBelow<Button>(inactive: true)
            .Where(button => button.Node.Name == "QuestionButton"))
            question.Calling(() => Toggle(question.Node));
        Backend.StateChanged += RefreshPresentation;
    }

    protected override void OnEnable()
    {
        // The centre opens on its overview each time, whatever page it was left on.
        ShowPage(SupportPages.Overview);
        // Its page needs home, which is not there behind a result or the sign-in.
        Node.MaybeBelow(Prefix + "ResponsiblePlayButton")?.Active = HomeLobby.Current is not null;
        RefreshPresentation();
    }

    static void Toggle(Node question)
    {
        // The answer is a sibling of the button, both under one card; a card without an answer
        // does nothing.
        if (question.Parent!.Child("Answer") is not { } answer) return;
        answer.Active = !answer.Active;
        question.SetText("Indicator", answer.Active ? "-" : "+");
        // The card's height is set by hand, 138 open and 72 closed. A longer answer needs the
        // larger number raised.
        if (question.Parent.Get<LayoutHint>() is { } card)
            card.MinHeight = card.PreferredHeight = answer.Active ? 138 : 72;
        // The last question in sight has its answer below the edge.
        if (!answer.Active || question.GetAbove<ScrollView>() is not { Content: { } content } scroll) return;
        // The content must take up the card's new height first, or Reveal would scroll by the old
        // layout.
        Layout.Rebuild(content);
        scroll.Reveal(question.Parent.Box);
    }
}
