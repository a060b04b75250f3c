/*
 * Puts a notice's title and message into a clipped view that scrolls vertically. Configure decides
 * whether the two share a view, Wrap builds one over the area they cover, and Refresh stacks the
 * texts and sizes the content. After that each late update calls Refresh, which returns early
 * until a text or the width changes.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets a long title and message scroll in their box. The prototype's detail page replaced it; shown in
/// "Legacy.Notifications.Icons".
/// </summary>
public sealed class LudoMivelNotificationDetailTextScroll : Component
{
    const float Margin = 6, Gap = 12;

    Label? title;
    Label message = null!;
    (string? Title, string Message, float Width) last;

    ScrollView Scroll => Get<ScrollView>()!;

    public static void Configure(Label? title, Label? message)
    {
        if (message?.Node.Parent is not { } root) return;
        var around = Around(message);
        // The texts share a view if they already sit in the same one, or if the message has none
        // and both have the same parent. Otherwise the title goes through Configure alone, in the
        // message's role, and gets its own view; a null title ends that call at once.
        var joins = title is not null && (around is null ? title.Node.Parent == root : Around(title) == around);
        if (!joins) Configure(null, title);
        (around ?? Wrap(root, joins ? title : null, message)).Refresh(reset: true);
    }

    protected override void OnLateUpdate() => Refresh(reset: false);

    static LudoMivelNotificationDetailTextScroll? Around(Label text) =>
        text.Node.GetAbove<LudoMivelNotificationDetailTextScroll>(inactive: true);

    static LudoMivelNotificationDetailTextScroll Wrap(Node root, Label? title, Label message)
    {
        // The view has only just been shown, and its texts have no places yet.
        Layout.Settle();
        // The bounds are taken before the texts move to their new parent. The view covers both: a
        // title from 100 to 130 and a message from 20 to 90 give a box from 20 to 130, and the
        // size is never below 40 by 60.
        var (lower, upper) = (message.Box.BoundsIn(root.Box), (title ?? message).Box.BoundsIn(root.Box));
        var corner = Vector2.Min(lower.Min, upper.Min);
        var size = Vector2.Max(Vector2.Max(lower.Max, upper.Max) - corner, new(40, 60));
        var viewport = root.Hung("NotificationDetailsTextViewport", Anchor.BottomLeft, corner - root.Box.Rect.Min, size)
            .Loose().Clipped().Tint(Color.Clear, takesHits: true).Node;
        var content = viewport.Topped("NotificationDetailsFullText", 0);
        title?.Node.SetParent(content);
        message.Node.SetParent(content);
        viewport.Add<ScrollView>(view =>
        {
            (view.Viewport, view.Content, view.Horizontal) = (viewport.Box, content.Box, false);
            (view.Movement, view.Sensitivity) = (ScrollMovement.Clamped, 30);
        });
        return viewport.Add<LudoMivelNotificationDetailTextScroll>(it => (it.title, it.message) = (title, message));
    }

    /// <summary>Answers where the text ends.</summary>
    static float Place(Label text, float top, float width)
    {
        (text.Wrap, text.Overflow, text.MaxLines) = (true, TextOverflow.Free, 0);
        text.Markup = text.AutoSize = text.TakesHits = false;
        // Empty text still takes 1.3 times its font size, so 26 at size 20.
        var height = Math.Max(1.3f * text.Size, text.HeightAt(width) + 4);
        text.Box.HangFromTop().Put(new(0, -top), new(-2 * Margin, height));
        return top + height;
    }

    void Refresh(bool reset)
    {
        if (message == null) return;
        var width = Math.Max(20, Box.Width - 2 * Margin);
        // A width change of up to half a unit doesn't count, which spares a new layout for tiny
        // shifts.
        if (!reset && title?.Shown == last.Title && message.Shown == last.Message
            && Math.Abs(width - last.Width) <= 0.5f) return;
        last = (title?.Shown, message.Shown, width);
        // With a title 30 high, the title starts at 6 and ends at 36, and the message starts at
        // 48.
        var bottom = Place(message, title is null ? Margin : Place(title, Margin, width) + Gap, width);
        Scroll.Content!.SetHeight(Math.Max(Box.Height, bottom + Margin));
        // Only Configure goes back to the top; a text that changes while it is shown leaves the
        // reader's scroll position alone.
        if (!reset) return;
        Scroll.Stop();
        Scroll.Content.Position = Vector2.Zero;
    }
}
