/*
 * Serves the panels that work without a backend: it stamps ids and times, reveals a panel, and
 * fills lists of questions and tickets. Both lists are made of template copies whose labels are
 * found by name, and a label that a template lacks is passed over.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>What the support panels without a backend do alike.</summary>
static class OfflineSupport
{
    public static string NewId => DeviceTickets.NewId("yyyyMMdd-HHmmss");

    public static string Now => DeviceTickets.Now("dd MMM yyyy • HH:mm");

    public static void Reveal(Node root, FadeGroup? fader)
    {
        root.Active = true;
        if (fader is not null) (fader.Alpha, fader.TakesHits, fader.Interactable) = (1, true, true);
    }

    /// <summary>Fills a list that is empty with questions that unfold.</summary>
    public static void BuildQuestions(
        Node? list, Node? template, (string Question, string Answer)[] questions, string closed, string open)
    {
        // A list with any child counts as built, so a second call adds nothing.
        if (list is not { ChildCount: 0 } || template is null) return;
        foreach (var (question, answer) in questions)
        {
            var item = template.ShownIn(list, "FAQ_" + question.Replace(' ', '_'));
            Write(item, "QuestionText", question);
            // What folds is the parent of the answer's label, so whatever sits beside the label
            // folds with it.
            var (block, arrow) = (Write(item, "AnswerText", answer)?.Node.Parent, Write(item, "ArrowText", closed));
            // Each question's tap handler captures its own isOpen, so they unfold independently of
            // each other.
            var isOpen = false;
            block?.Active = false;
            item.GetBelow<Button>(inactive: true).Only(() =>
            {
                isOpen = !isOpen;
                block?.Active = isOpen;
                arrow?.Text = isOpen ? open : closed;
            });
        }
    }

    /// <summary>Lists what is stored under a key; <paramref name="fill"/> writes one ticket into its copy.</summary>
    public static void ListTickets<T>(string key, Node? list, Node? template, Label? none, Action<Node, T> fill)
        where T : class
    {
        var tickets = DeviceTickets.Load<T>(key);
        if (list is null || template is null) return;
        // Old rows go first, so listing again replaces them instead of doubling them.
        list.DropChildren();
        none?.Node.Active = tickets.Count == 0;
        foreach (var ticket in tickets) fill(template.ShownIn(list), ticket);
    }

    /// <summary>
    /// "Subject" goes to the label "TicketSubjectText". Markup is off for each text, so tags in a
    /// player's words are not obeyed.
    /// </summary>
    public static void Fill(Node item, params (string Name, string Text)[] texts)
    {
        foreach (var (name, text) in texts)
            if (Write(item, $"Ticket{name}Text", text) is { } label)
                (label.Markup, label.Verbatim) = (false, name is "Subject" or "Message");
    }

    static Label? Write(Node item, string name, string text)
    {
        var label = item.MaybeBelow(name)?.Get<Label>();
        label?.Text = text;
        return label;
    }
}
