/*
 * Sets sizes, stretching and tap handling on nodes that already exist, found by their names. Panel
 * treats a whole support screen, InputRow the line with the message field, and ChatRow a single
 * message. They share the helpers Icon, AtLeast and Usable. Most lookups tolerate a missing node,
 * so screens with different parts can pass through the same code.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The room that <see cref="LudoMivelAAASupportPanelUiFactory"/> gives each part of an older screen.</summary>
static class SupportSizes
{
    const float UserChatBubblePreferredWidth = 700;

    static readonly (string Name, float Height)[] Strips =
    [
        ("SupportPanelHead", 132), ("SupportActionGrid", 92), ("SupportQuickChipsScroll", 52),
        ("SupportChatHeader", 84), ("SupportChatInputRow", 72),
    ];

    /// <summary>
    /// Unlike the strips, these have only a least height and take a share of the spare room.
    /// </summary>
    static readonly (string Name, float Least)[] Cards = [("SupportMainCard", 420), ("SupportChatPanel", 320)];

    static readonly string[] Stretched =
    [
        "SupportActionGrid", "SupportChatPanel", "SupportChatInputRow", "SupportQuickChipsScroll", "SupportChatHeader",
    ];

    public static void Panel(Node panel)
    {
        foreach (var (name, height) in Strips) panel.MaybeBelow(name)?.Tall(height, height);
        foreach (var (name, least) in Cards)
            if (panel.MaybeBelow(name)?.GetOrAdd<LayoutHint>() is { } hint)
                (hint.MinHeight, hint.FlexibleHeight, hint.FlexibleWidth) = (least, 1, 1);
        foreach (var name in Stretched) panel.MaybeBelow(name)?.Box.HangFromTop();
        // The panel's background lets hits through, so it does not catch them itself.
        panel.MaybeBelow("SupportChatPanel")?.Get<Graphic>()?.TakesHits = false;
        Icon(panel.MaybeBelow("SupportBotAvatar"), 52, 52);
        Icon(panel.MaybeBelow("SupportLiveBadge"), 72, 34);
        if (panel.MaybeBelow("SupportChatHeader") is { } header) ChatHeader(header);
        panel.MaybeBelow("SupportChatInputRow")?.Get<RowGroup>()?.Steer();
        // InputRow gives a button of this name a width of 150, so the call that comes later
        // decides.
        panel.MaybeBelow("SupportChatSendButton")?.FixedSize(96, 64).Box.At(Anchor.Middle, default, new(96, 64));
    }

    public static void InputRow(Node row)
    {
        row.Get<RowGroup>()?.Steer().Space(14, new(18, 18, 12, 12));
        AtLeast(row, 48).FlexibleWidth = 1;
        // The field stretches and the button does not, so spare width goes to the field.
        Usable(row.MaybeBelow("SupportChatInputField")?.Wide(least: 120, flexible: 1));
        Usable(row.MaybeBelow("SupportChatSendButton")?.Wide(150, 150, 0));
    }

    public static void ChatRow(Node row, bool isUser)
    {
        row.Tall(48).Get<RowGroup>()?.Steer();
        if (row.MaybeChild("Bubble") is { } bubble)
        {
            // The player's bubble asks for 700 and does not stretch; the bot's passes -1 and fills
            // the free width instead.
            bubble.Tall(48).Wide(isUser ? UserChatBubblePreferredWidth : -1, flexible: isUser ? 0 : 1);
            bubble.Get<ColumnGroup>()?.Steer(expandWidth: true);
            bubble.Get<Graphic>()?.TakesHits = true;
            bubble.MaybeChild("Time")?.Active = false;
            // The body wraps and may grow past its box, and leaves hits to the bubble behind it.
            if (bubble.MaybeBelow("Body")?.Get<Label>() is { } body)
            {
                (body.Wrap, body.Overflow, body.TakesHits) = (true, TextOverflow.Free, false);
                // Clears the one-line height that SupportTemplates gives the body, 19 + 6 = 25,
                // which would be too low for a wrapped message.
                body.Get<LayoutHint>()?.Node.Tall(-1, flexible: -1);
            }
        }
        // The template makes no avatar for the player's rows; Icon accepts the null.
        Icon(row.MaybeChild("Avatar"), 36, 36);
    }

    static void Space(this LineGroup group, float spacing, Padding padding) =>
        (group.Spacing, group.Padding) = (spacing, padding);

    static void ChatHeader(Node header)
    {
        header.Get<RowGroup>()?.Steer().Space(12, new(4, 4, 4, 12));
        if (header.MaybeBelow("Copy")?.Wide(least: 120, flexible: 1) is not { } copy) return;
        // The exclamation mark relies on Wide, called just above, having given the node its hint.
        copy.Get<LayoutHint>()!.FlexibleHeight = 0;
        copy.Get<ColumnGroup>()?.Steer(expandWidth: true).Spacing = 4;
        // These are upper limits: a title of 30 becomes 26, while one of 20 stays at 20.
        foreach (var (name, most) in ((string, float)[])[("Title", 26), ("Sub", 17)])
            if (copy.MaybeBelow(name)?.Get<Label>() is { } text)
                (text.Wrap, text.Size) = (true, Math.Min(text.Size, most));
    }

    static void Icon(Node? icon, float width, float height)
    {
        icon?.FixedSize(width, height).Box.At(Anchor.Middle, default, new(width, height));
        if (icon?.Get<Picture>() is { } picture) (picture.TakesHits, picture.KeepAspect) = (false, true);
    }

    /// <summary>
    /// Raises a least height but does not lower it: asked for 44, a hint of 30 becomes 44 and one
    /// of 60 stays 60. A preferred height below the request is lifted to the new least height.
    /// </summary>
    static LayoutHint AtLeast(Node node, float height)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.FlexibleHeight) = (Math.Max(hint.MinHeight, height), 0);
        if (hint.PreferredHeight < height) hint.PreferredHeight = hint.MinHeight;
        return hint;
    }

    // Whether it is interactable stays with the panel, which locks it while a request is on its way.
    static void Usable(Node? control)
    {
        if (control is null) return;
        AtLeast(control, 44);
        control.Get<Graphic>()?.TakesHits = true;
        // Fills in the target graphic only where the button has none, so one that was set is kept.
        control.Get<Button>()?.TargetGraphic ??= control.Get<Graphic>();
    }
}
