/*
 * Lays out the account deletion card from top to bottom, sizes it to its texts and paints its
 * parts. LayOut may be repeated: it stacks the rows first, since their sum is the card's height,
 * then places the card, sets up scrolling and paints. The two remembered values about overflow
 * carry over from one call to the next, so that a new layout does not undo the player's scrolling.
 */
using static LudoMivel.Game.OverlayPanelPresentation;

namespace LudoMivel.Game;

/// <summary>Stacks and paints the card that confirms an account's deletion. One that is too tall scrolls.</summary>
sealed class DeleteAccountCard(Node root, Node card)
{
    const float Side = 40, Margin = 32, ButtonHeight = 108, ButtonGap = 24, LabelIndent = 88;

    readonly Node? eyebrow = card.Child("Eyebrow"), title = card.Child("Title"), body = card.Child("Body"),
        blockers = card.Child("Blockers"), token = card.Child("ConfirmInput"), buttons = card.Child("Buttons"),
        toggleRow = card.Child("ConfirmToggleRow"), box = card.Find("ConfirmToggleRow/CheckBox"),
        toggleLabel = card.Find("ConfirmToggleRow/ConfirmToggleLabel"),
        cancel = card.Find("Buttons/CancelButton"), primary = card.Find("Buttons/PrimaryButton");

    float lastHeight = -1;
    bool wasOverflow;

    public void LayOut()
    {
        HomePrototypeLayout.CanvasBounds(root.Box);
        var safe = SafeAreaIn(root.Box);
        // A safe width of 1080 gives the full 960; one of 800 gives 736, and rows 656 wide.
        var width = Math.Min(960, safe.Width - 2 * Margin);
        var height = Stack(Math.Max(1, width - 2 * Side));
        var overflows = height > safe.Height - 2 * Margin;
        // The safe area is measured from the root's pivot, but the anchor is the lower left
        // corner, so the rectangle's minimum is taken off.
        var centre = safe.Center - root.Box.Rect.Min;
        // A card that fits is centred each time. One that overflows is hung from the top of the
        // safe area only when the overflow begins or its height changes by more than 0.5;
        // otherwise its size alone is set, since a new position would throw the scrolling back.
        if (!overflows) card.Box.At(Anchor.BottomLeft, centre, new(width, height), Anchor.Middle);
        else if (!wasOverflow || Math.Abs(height - lastHeight) > 0.5f)
            card.Box.At(Anchor.BottomLeft, centre + new Vector2(0, safe.Height / 2 - Margin), new(width, height),
                Anchor.Top);
        else card.Box.SizeDelta = new(width, height);
        (wasOverflow, lastHeight) = (overflows, height);
        Scroll(overflows);
        Paint();
    }

    /// <summary>
    /// A missing text counts as 0; rounding up keeps the last line from being cut.
    /// </summary>
    static float HeightOf(Node? text, float width) => MathF.Ceiling(text?.Get<Label>()?.HeightAt(width) ?? 0);

    static HomeReferenceSurface? Face(Node? part) => part?.GetBelow<HomeReferenceSurface>(inactive: true);

    static void PaintButton(Node? button, SurfaceLook look, Color ink)
    {
        Face(button)?.Paint(look, SurfacePaint.Hover(button?.Get<Button>()));
        LabelInk.Ask(button?.MaybeChild("Label")?.Get<Label>(), ink);
    }

    /// <summary>Answers the card's height.</summary>
    float Stack(float width)
    {
        // The running top edge: it starts with the upper padding, and the gap after the last row
        // is the lower padding. With eyebrow and title the body begins at 36 + 58 + 84 = 178. If
        // its text is 100 high and the optional rows are inactive, the buttons begin at 314 and
        // the card is 462 high.
        var y = 36f;
        Row(eyebrow, 42, gap: 16);
        Row(title, 64, gap: 20);
        Row(body, HeightOf(body, width) + 8, gap: 28);
        if (blockers is { Active: true }) Row(blockers, HeightOf(blockers, width) + 12, gap: 24);
        if (toggleRow is { Active: true })
        {
            // At least 88 high, and more if the label wraps beside the check box.
            Row(toggleRow, Math.Max(88, HeightOf(toggleLabel, width - LabelIndent) + 16), gap: 28);
            box?.Box.At(Anchor.Left, Vector2.Zero, new(56));
            toggleLabel?.Box.Stretch(left: LabelIndent);
        }
        if (token is { Active: true }) Row(token, ButtonHeight, gap: 28);
        Row(buttons, ButtonHeight, gap: 40);

        var half = (width - ButtonGap) / 2;
        // At a width of 880 both buttons are 428 wide and the primary one starts at 452. Without
        // an active cancel button it starts at 0 and takes the whole row.
        var start = cancel is { Active: true } ? half + ButtonGap : 0;
        Put(cancel, 0, 0, half, ButtonHeight);
        Put(primary, start, 0, width - start, ButtonHeight);
        return y;

        void Row(Node? part, float height, float gap)
        {
            Put(part, Side, y, width, height);
            y += height + gap;
        }
    }

    void Scroll(bool overflows)
    {
        if (root.Get<ScrollView>() is not { } view) return;
        (view.Content, view.Viewport, view.Movement) = (card.Box, root.Box, ScrollMovement.Clamped);
        (view.Enabled, view.Vertical, view.Horizontal, view.Inertia) = (overflows, overflows, false, false);
        // Ends movement left over from when the card was still too tall.
        if (!overflows) view.Stop();
    }

    void Paint()
    {
        // An active confirmation input marks the last step, which turns the primary button from
        // gold to danger.
        var (agreed, isFinal) = (toggleRow?.Get<Toggle>() is { IsOn: true }, token is { Active: true });
        Face(card)?.Paint(SurfaceLook.Navy);
        Face(box)?.Paint(SurfacePaint.Role(gold: agreed, danger: false), SurfacePaint.Hover(box?.Box));
        PaintButton(cancel, SurfaceLook.Navy, Color.White);
        PaintButton(primary, SurfacePaint.Role(gold: !isFinal, danger: isFinal), isFinal ? Color.White : Color.Black);
        primary?.Get<FadeGroup>()?.Alpha = primary.Get<Button>() is { Interactable: false } ? 0.5f : 1;
    }
}
