/*
 * Places the chat's bubbles by hand: SetUp readies the window and its scrolling, Clear starts
 * again at the top padding, and Add puts a bubble at chatNextY, then moves that on by the bubble's
 * height and the spacing. Resize makes the content as high as chatNextY asks, so the scroll range
 * grows with the chat. Settings are read from the panel at each call, but bubbles already placed
 * don't move.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The scripted chat's window, and its bubbles, each placed under the one before.</summary>
sealed class ScriptedBubbles(LudoMivelAISupportPanelController panel)
{
    static readonly Side
        Player = new("Chat_User_Bubble", 7.2f, 210, 260, 560, new(0.2f, 0.15f, 0.04f, 0.98f), new(1, 0.76f, 0.04f)),
        Bot = new("Chat_Bot_Bubble", 6.4f, 270, 360, 690, new(0.03f, 0.22f, 0.27f, 0.98f), new(0.04f, 0.72f, 0.88f));

    float chatNextY;

    /// <summary>
    /// A viewport no wider than 50 is not relied on; the configured width stands in, at least 320.
    /// </summary>
    float Width => panel.answerBoxViewport is { Width: > 50 } view ? view.Width : Math.Max(320, panel.answerBoxWidth);

    public void SetUp()
    {
        if (panel.chatContent is not { } content) return;
        // Layout groups and fitters would move or resize what is placed by hand, so they go at
        // once.
        foreach (var part in content.Node.Components.Where(part => part is LayoutGroup or FitContent).ToArray())
            part.DestroyNow();
        panel.answerBoxTemplate?.Active = true;
        if (panel.answerBoxViewport is { } viewport)
        {
            (viewport.Scale, viewport.Rotation, viewport.Pivot) = (Vector2.One, default, Anchor.TopLeft);
            viewport.SizeDelta = new(panel.answerBoxWidth, panel.answerBoxHeight);
            viewport.Node.GetOrAdd<ClipRect>();
            var own = panel.chatScrollRect = viewport.Node.GetOrAdd<ScrollView>();
            (own.Viewport, own.Content) = (viewport, content);
            if (content.Parent != viewport) content.Node.SetParent(viewport.Node);
        }
        if (panel.chatScrollRect is { } scroll)
        {
            (scroll.Horizontal, scroll.Vertical, scroll.Inertia) = (false, true, true);
            (scroll.Deceleration, scroll.Sensitivity) = (0.135f, 35);
            (scroll.Movement, scroll.Elasticity) = panel.answerBoxUseElasticScroll
                ? (ScrollMovement.Elastic, Math.Max(0.01f, panel.answerBoxElasticity))
                : (ScrollMovement.Clamped, 0);
        }
        (content.Scale, content.Rotation) = (Vector2.One, default);
        content.At(Anchor.TopLeft, default, default);
        Resize();
    }

    public void Clear()
    {
        // Both side names begin with this prefix, and a new one must as well to be cleared.
        panel.chatContent?.Node.DropRows("Chat_");
        chatNextY = Math.Max(0, panel.answerBoxContentTopPadding);
        Resize();
    }

    public void Add(string message, bool isPlayer = false, bool isTyped = false)
    {
        if (panel.chatContent is not { } content || message.IsBlank()) return;
        var (side, words) = (isPlayer ? Player : Bot, ScriptedReplies.Clean(message.Trim()));
        var margin = Math.Clamp(panel.answerBoxContentSidePadding, 20, 54);
        var most = Math.Min(side.Most, Math.Max(220, Width - 2 * margin));
        // For the bot, 50 letters give 50 * 6.4 + 270 = 590, while 10 give 334, raised to 360.
        var width = Math.Max(side.Least, Math.Min(words.Length * side.PerLetter + side.Base, most));
        // A player's bubble ends at the right margin: in a width of 900 with margin 24, one of 400
        // starts at 476.
        var x = isPlayer ? Math.Max(margin, Width - margin - width) : margin;

        var bubble = content.Node.Placed(side.Name, x, chatNextY, width, 0);
        bubble.Tint(side.Fill).Node.Edged(side.Rim.WithAlpha(0.62f), 1.4f);
        var text = bubble.Placed("Message", 26, 18, Math.Max(120, width - 52), 0)
            .Write(words, 26, Font.Bold, Color.White, TextAlign.TopLeft);
        (text.Wrap, text.Markup, text.Verbatim, text.LineSpacing) = (true, false, isTyped, 2);
        // The height is known only once the text wraps at its width, so both boxes start at 0. The
        // 36 is 18 above and 18 below the text.
        var height = Math.Clamp(text.HeightAt(text.Box.Width) + 36, 68, 210);
        bubble.Box.SetHeight(height);
        text.Box.SetHeight(height - 36);

        chatNextY += Math.Clamp(panel.chatBubbleSpacing, 8, 90) + height;
        Resize();
        panel.Run(ShowEnd(content));
    }

    static IEnumerator ShowEnd(Box content)
    {
        // A frame passes first, so that the resized content is laid out before the jump to its
        // end.
        yield return null;
        content.Node.ShowEnd();
    }

    /// <summary>
    /// At least 1 more than the window, so even a short chat can be dragged; the 28 leaves room
    /// below the last bubble.
    /// </summary>
    void Resize() => panel.chatContent?.SizeDelta = new(Width, Math.Max(panel.answerBoxHeight + 1, chatNextY + 28));

    /// <summary>A bubble's width grows with its letters, from a base and between two bounds.</summary>
    sealed record Side(string Name, float PerLetter, float Base, float Least, float Most, Color Fill, Color Rim);
}
