/*
 * Fills the head of a ticket: reference, subject, category, two times and a status pill. Loading,
 * summary and detail each reduce their data to six strings and hand them to Show, which takes word
 * and colour from the status and writes to the parts it finds. A part is looked up by name when
 * first needed and then kept in its public field, so a field that is already assigned wins over
 * the lookup. The status also decides whether the reply card or the read-only banner is active.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The head of a ticket as a case, with a coloured pill. The live page's own head replaced it; shown in
/// "Legacy.Support.Case".
/// </summary>
[Single]
public sealed class LudoMivelSupportTicketDetailPresentationV6 : Component, ITicketPresentation
{
    const string None = "—";

    static readonly Color Gold = Color.Hex("#FFD400"), Orange = Color.Hex("#FF9D22"), Green = Color.Hex("#58D68D");

    [MayBeEmpty] public Label? ticketIdText, subjectText, categoryText, createdText, updatedText, statusText;
    [MayBeEmpty] public Picture? statusPill, statusDot;
    [MayBeEmpty] public Outline? statusOutline;
    [MayBeEmpty] public Node? replyCard, readOnlyBanner;

    public void ShowLoading(int ticketId) => Show($"#{ticketId}", "Loading ticket...", "", "", "", "loading");

    /// <summary>
    /// Both times are passed blank here, so they show the dash until PresentDetail brings them.
    /// </summary>
    public void PresentSummary(SupportTicketView ticket) =>
        Show(Reference(ticket.TicketRef, ticket.Id), ticket.Subject, ticket.Category, "", "", ticket.StatusLabel);

    public void PresentDetail(SupportTicketDetailView detail) => Show(Reference(detail.TicketRef, detail.Id),
        detail.Subject, detail.Category, detail.CreatedAt, detail.LastMessageAt.Or(detail.UpdatedAt), detail.Status);

    public void SetReadOnlyState(bool readOnly)
    {
        (replyCard ??= Part("ReplyCard"))?.Active = !readOnly;
        (readOnlyBanner ??= Part("ReadOnlyBannerV6"))?.Active = readOnly;
    }

    /// <summary>
    /// A blank reference falls back on the id: 42 gives "#LM-42", and an id below 1 gives the dash.
    /// "LM-7" gains the mark, while "#LM-7" stays as it is.
    /// </summary>
    static string Reference(string reference, int id) => reference.Trim() switch
    {
        "" => id < 1 ? None : $"#LM-{id}",
        ['#', ..] and var marked => marked,
        var bare => "#" + bare,
    };

    /// <summary>The time as it is written, whatever zone it names.</summary>
    static string Date(string stamp) =>
        DateTimeOffset.TryParse(stamp, CultureInfo.InvariantCulture, out var at)
            ? at.ToString("dd MMM • h:mm tt", CultureInfo.InvariantCulture)
            : string.Concat(stamp.Or(None).Take(18));

    void Show(string reference, string subject, string category, string created, string updated, string status)
    {
        // The dashboard's own sorting is used, so a ticket has the same state here and in the
        // list. It has no state for "loading", which lands in the last arm and is told from OPEN
        // there.
        var (word, color) = LudoMivelSupportTicketsDashboardV6.CategoryFromStatus(status) switch
        {
            LudoMivelSupportTicketsDashboardV6.TicketFilter.Resolved => ("RESOLVED", Green),
            LudoMivelSupportTicketsDashboardV6.TicketFilter.Waiting => ("WAITING", Orange),
            _ => (status.HoldsAny("loading") ? "LOADING" : "OPEN", Gold),
        };
        Write(ref ticketIdText, "CaseTicketIdV6", reference);
        Write(ref subjectText, "CaseSubjectV6", subject.Or("Support Ticket"));
        Write(ref categoryText, "MetaCategoryV6", TicketWording.Category(category).Replace('-', ' '));
        Write(ref createdText, "MetaCreatedV6", Date(created));
        Write(ref updatedText, "MetaUpdatedV6", Date(updated));
        Write(ref statusText, "CaseStatusTextV6", word);
        statusText?.Color = color;
        // Markup is off because the subject comes from the ticket. Verbatim is off only under
        // LOADING, when the subject is this class's own placeholder.
        if (subjectText is { } written) (written.Markup, written.Verbatim) = (false, word != "LOADING");
        (statusPill ??= Part("CaseStatusPillV6")?.Get<Picture>())?.Color = color.WithAlpha(0.09f);
        (statusOutline ??= Part("CaseStatusPillV6")?.Get<Outline>())?.Color = color.WithAlpha(0.6f);
        (statusDot ??= Part("CaseStatusDotV6")?.Get<Picture>())?.Color = color;
        // Green stands for resolved here. Giving that colour to another state would also take away
        // its reply card.
        SetReadOnlyState(color == Green);
    }

    /// <summary>
    /// A part that is not found leaves the field null, so the next call searches again.
    /// </summary>
    void Write(ref Label? label, string name, string text) => (label ??= Part(name)?.Get<Label>())?.Text = text;

    Node? Part(string name) => Node.MaybeBelow(LudoMivelSupportTicketDetailSystemV4.Prefix + name);
}
