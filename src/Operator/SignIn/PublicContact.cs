using System.Text.RegularExpressions;

namespace LudoMivel.Operator;

/// <summary>
/// Messages of people who cannot sign in. The person at this machine reads them on the operator's page.
/// </summary>
public sealed partial class PublicContact(Database database, TimeProvider clock) : IArea
{
    const string DonePath = "operator/contact-done";
    const int MostOfOne = 3, MostOfAll = 100;

    static readonly TimeSpan Window = TimeSpan.FromMinutes(10);
    static readonly string[] Issues = ["login_problem", "google_signin", "device_linked", "account_recovery", "other"];

    public sealed record Note(int Id, string Email, string Issue, string Message, DateTimeOffset SentAt);

    public List<Note> Open => database.All<Note>($"SELECT * FROM public_contact WHERE NOT is_done ORDER BY id");

    public void Map(Desk desk)
    {
        desk.Post("support/public-contact.php", Take, Access.Public);
        desk.Post(DonePath, Done, Access.Operator);
    }

    public void Forget(Player player) =>
        database.Run($"DELETE FROM public_contact WHERE email={player.Email} COLLATE NOCASE");

    public IEnumerable<Section> Sections() =>
    [
        new("Messages from the login screen", Section.Table(Open,
            ("From", note => note.Email), ("About", note => note.Issue), ("Message", note => note.Message),
            ("", note => Section.Button("Done", DonePath, new { note_id = note.Id }))))
    ];

    Reply Take(Ask ask)
    {
        var (email, issue, message) = (ask.Text("email", 254), ask.Text("issue_type"), ask.Text("message", 1000));
        if (!Address().IsMatch(email) || !Issues.Contains(issue) || message.Length < 10)
            throw new Refusal(422, "INVALID_CONTACT", "Please check your email, issue type and message.");

        var now = clock.GetUtcNow();
        var recent = database.All<Note>($"SELECT * FROM public_contact WHERE sent_at BETWEEN {now - Window} AND {now} ORDER BY id");
        var own = recent.FindAll(note => note.Email.Equals(email, StringComparison.OrdinalIgnoreCase));
        // Sent again after a lost reply.
        if (own.Exists(note => note.Issue == issue && note.Message == message)) return Reply.Done(new { }, 201);
        if ((own.Count >= MostOfOne ? own : recent.Count >= MostOfAll ? recent : null) is [var oldest, ..])
            return Reply.Refused(new(429, "RATE_LIMITED", "Too many requests. Please wait before sending again."))
                .With("Retry-After", $"{Math.Ceiling((oldest.SentAt + Window - now).TotalSeconds)}");

        database.Run($"""
            INSERT INTO public_contact(email, issue, message, sent_at) VALUES({email}, {issue}, {message}, {now})
            """);
        return Reply.Done(new { }, 201);
    }

    object Done(Ask ask) => database.Run($"UPDATE public_contact SET is_done=1 WHERE id={ask.Int("note_id")}") > 0
        ? new { }
        : throw Refusal.Unknown("message");

    [GeneratedRegex(@"^[^\s@]+@[^\s@]+\.[^\s@.]{2,}$")]
    private static partial Regex Address();
}
