/*
 * Decides from a button's name, its caption and its shape whether the caption is a call to action.
 * The tests run from the surest to the weakest and the first that settles it wins, so their order
 * is part of the rule.
 */
namespace LudoMivel.Game;

/// <summary>Tells a call to action from a tab, a chip or a figure, by names, words and shape.</summary>
static class ActionCaptions
{
    static readonly string[]
        SideTexts = ["description", "subtitle", "hint", "icon", "arrow", "value"],
        Navigation = ["nav", "tab", "chip", "pager"],
        Choices = ["fee", "filter", "option", "toggle"],
        Answers = ["ok", "yes", "no", "back"],
        ActionWords =
        [
            "submit", "continue", "confirm", "save", "signin", "login", "google", "register", "join", "play",
            "withdraw", "deposit", "review", "send", "apply", "redeem", "claim", "buy", "purchase", "retry", "refresh",
            "invite", "share", "copy", "cancel", "done", "gotit", "support", "accept", "verify", "resend", "logout",
            "delete", "primary", "secondary", "close", "quit", "stay", "okay", "action", "start", "add", "finish",
            "complete", "next", "reset", "change", "pick", "set", "update", "open", "remove", "connect", "manage",
            "create", "view", "find", "edit", "mark", "clear", "resume", "return", "upload",
        ];

    public static bool IsAction(Button button, string nodeName, string caption)
    {
        var name = button.Node.Name;
        if (caption.Length is < 2 or > 64 || char.IsDigit(caption[0])) return false;
        if (nodeName.HoldsAny(SideTexts) || name.HoldsAny(Navigation)) return false;
        // Stands before the test for choices, so a button named "fee" with the caption "Play" is
        // still an action. The name may hold the word anywhere, but the caption must begin with
        // it.
        if (name.HoldsAny(ActionWords) || caption.StartsWithAny(ActionWords, StringComparison.OrdinalIgnoreCase))
            return true;
        if (name.HoldsAny(Choices)) return false;
        // Only the whole caption counts: "Back" passes, while "Back home" is left to the shape.
        if (Answers.Contains(caption, StringComparer.OrdinalIgnoreCase)) return true;
        // A button of 200 by 100 is just wide enough. Without the check on height, one not yet
        // laid out would pass as 0 >= 0.
        return button.Box.Height > 0 && button.Box.Width >= 2 * button.Box.Height && Captions(button.Node) == 1;
    }

    /// <summary>
    /// Counts nodes with words on them. A node without a label adds nothing, since IsIcon is true
    /// for null, and a nested button is left out with all below it.
    /// </summary>
    static int Captions(Node node)
    {
        var count = node.Get<PlainLabel>() is not null || !AppVisualTypography.IsIcon(node.Get<Label>()) ? 1 : 0;
        foreach (var child in node.Children)
            if (child.Get<Button>() is null) count += Captions(child);
        return count;
    }
}
