/*
 * Builds the form through which a player can ask for help without signing in. Build makes a hidden
 * sheet with its view, then creates a short-lived instance of this class whose Fill adds the
 * content from top to bottom. The instance exists to give the helpers the view: Does connects
 * buttons to the view's methods by name, and Typed records the labels' sizes there. Afterwards the
 * view holds the fields, errors and buttons it needs to run the form.
 */
using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>The objects of the signed-out support sheet; <see cref="LoginContactSupportView"/> places them.</summary>
sealed class LoginSupportSheet(LoginContactSupportView view)
{
    static readonly Color Faint = Color.Hex("#8FA8C1");

    /// <summary>
    /// The scroll must be set before Fill runs, since Fill takes both the content node and the
    /// close button's parent from it.
    /// </summary>
    public static LoginContactSupportView Build(LoginPrototypeView login)
    {
        var node = login.Node.Filled("ContactSupport").Hidden().Whooshing();
        var view = node.Add<LoginContactSupportView>();
        (view.login, view.scroll) = (login, node.LoginSheet(CanvasOrders.LoginSupport));
        new LoginSupportSheet(view).Fill(view.scroll.Content!.Node);
        return view;
    }

    /// <summary>
    /// Gives a node the flat, sunken look shared by the inputs, the picker and the list, and
    /// returns the node so that calls can be chained.
    /// </summary>
    static Node Well(Node node) => node.LoginFace(11, "#081B2E", "#081B2E", "#405B76").Node;

    void Fill(Node content)
    {
        content.Item("Emblem").LoginFace(19, "#25343B", "#071C31", "#6D644B")
            .With(emblem => emblem.Item("Headset").LoginSign(LoginIcon.Kind.Headset, Gold));
        Say(content.Item("Eyebrow"), "SUPPORT", 11, 600, Gold, TextAlign.Center);
        Say(content.Item("Headline"), "How can we help?", 24, 700, Color.White, TextAlign.Center);
        Say(content.Item("Subtitle"), "No need to sign in. We answer by email.", 13, 400, Muted, TextAlign.Center);

        Say(content.Item("EmailLabel"), "Your email", 13, 600, Color.White);
        view.email = Input(content.Item("EmailInput"), "name@example.com", TextAlign.Left);
        view.email.Accepts = FieldKind.Email;
        view.emailError = Error(content.Item("EmailError"));

        Say(content.Item("IssueLabel"), "What is the problem?", 13, 600, Color.White);
        // The picker opens with Labels[0] as its caption. That entry is left out of the list of
        // choices, so it stands for no choice made yet.
        view.issue = Does(Well(content.Item("IssuePicker")).Tappable(), nameof(view.ToggleIssues)).With(picker =>
        {
            view.issueCaption = Say(picker.Item("Caption"), LoginContactSupportView.Labels[0], 14, 400, Color.White);
            picker.Item("Chevron").LoginSign(LoginIcon.Kind.Chevron, Gold);
        });
        // The list is hidden at first and sits right after its picker in the content.
        view.choices = Well(content.Item("Choices").Hidden()).With(Issues).Box;
        view.issueError = Error(content.Item("IssueError"));

        Say(content.Item("MessageLabel"), "Your message", 13, 600, Color.White);
        view.message = Input(content.Item("MessageInput"), "Tell us what happened.", TextAlign.TopLeft);
        (view.message.ManyLines, view.message.Limit) = (true, LoginContactSupportView.LongestMessage);
        Say(content.Item("PasswordNote"), "Never send a password.", 11, 400, Faint);
        view.counter = Say(content.Item("Counter"), "0 / 1000", 10.5f, 400, Faint, TextAlign.Right);
        view.messageError = Error(content.Item("MessageError"));

        content.Item("Tip").LoginFace(11, "#16304A", "#12283F", "#2F4B68")
            .With(tip => Say(tip.Item("TipText"), "Tip: name the Google account you tried.", 12, 400, Muted));
        view.status = Say(content.Item("Status"), "", 13, 600, Gold, TextAlign.Center);
        view.send = Action(content.Item("SendButton"), "Send Support Request", Emphasis.Gold, nameof(view.Submit));
        view.back = Action(content.Item("BackButton"), "Back to sign-in", Emphasis.Plain, nameof(view.Close));
        Say(content.Item("Privacy"), "We use your email only to answer you.", 11, 400, Faint, TextAlign.Center);
        // Beside what scrolls, so that it stays.
        view.close =
            Does(view.scroll.Node.Item("CloseButton").Crossed().LoginButton("", Emphasis.Normal), nameof(view.Close));
    }

    /// <summary>
    /// Starts at 1 because Labels[0] belongs to the picker; four labels would give Issue1 to
    /// Issue3. The number passed to ChooseIssue is therefore an index into Labels, not the position
    /// of the row. The row's label is made at once, while i still has its value; a lambda run after
    /// the loop would see i equal to Labels.Length and fail.
    /// </summary>
    void Issues(Node list)
    {
        for (var i = 1; i < LoginContactSupportView.Labels.Length; i++)
            Does(list.Item($"Issue{i}").Tappable(), nameof(view.ChooseIssue), i).With(row =>
                Say(row.Between("Label", 0.035f, 0, 1, 1), LoginContactSupportView.Labels[i], 14, 400, Muted));
    }

    InputField Input(Node node, string hint, TextAlign align)
    {
        // The face has to take hits, so that a tap anywhere in the well reaches the input.
        Well(node).Get<Graphic>()!.TakesHits = true;
        var input = node.MakeInputField(hint);
        // The typed text and the hint get the same size, weight and alignment, so that the words
        // do not jump when the hint gives way to them.
        foreach (var (text, color) in new[] { ((Label)input.Label!, Color.White), ((Label)input.Placeholder!, Faint) })
            (Typed(text, 14, 400).Color, text.Align) = (color, align);
        (input.ShowsState, input.CaretColor, input.SelectionColor) = (false, Gold, AppVisualPalette.BlueRim);
        return input;
    }

    /// <summary>
    /// The button makes its own label, so that label is looked up and recorded afterwards. The
    /// sheet is hidden while it is built, which is why inactive nodes are searched as well.
    /// </summary>
    Button Action(Node node, string caption, Emphasis emphasis, string operation) =>
        Does(node.LoginButton(caption, emphasis), operation)
            .With(button => Typed(button.GetBelow<Label>(inactive: true)!, 14, 600));

    /// <summary>
    /// The operation is the name of a method on the view, so pass it with nameof. The argument is
    /// for methods that take one, such as ChooseIssue with its number.
    /// </summary>
    Button Does(Button button, string operation, object? argument = null)
    {
        button.Clicked.AddInScene(view, operation, argument);
        return button;
    }

    /// <summary>
    /// An error label is empty until the view gives it words; it already has its place below the
    /// field it belongs to.
    /// </summary>
    Label Error(Node node) => Say(node, "", 12, 400, ActivityPrototypeLayout.Red);

    Label Say(Node node, string text, float size, int weight, Color color, TextAlign align = TextAlign.Left) =>
        Typed(node.LoginText(text, ActivityPrototypeLayout.FontOf(weight), color, align), size, weight);

    /// <summary>
    /// Records the label with its design size and weight in the view's list. The helpers here pass
    /// their labels through it; one made without it would be missing from that list.
    /// </summary>
    Label Typed(Label text, float size, int weight)
    {
        view.types.Add(new(text, size, weight));
        return text;
    }
}
