/*
 * Supplies the building steps that the drawer looks share: surfaces, shadows, ornaments, docking,
 * and the colouring of texts and buttons. The node steps mostly return the node so that calls can
 * be chained, and GildButton combines several of them into a finished button. The looks are
 * applied again and again to the same nodes, so a step overwrites values, raises a minimum or
 * reuses a component or named child, and does not pile up.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>The steps of the dark and gold look. Each may be repeated; lengths are design pixels.</summary>
static class WalletDrawerWords
{
    public static readonly Color Amber = Color.Hex("#E8B000"), Cream = Color.Hex("#FFF8E8");

    extension(Node node)
    {
        public Node Lacquered(Color fill, Color rim, float rimWidth = 1)
        {
            node.Get<Picture>()?.Color = fill;
            // The outline is taken for granted after Edged. Following alpha lets the rim fade with
            // its face.
            node.Edged(rim, rimWidth).Get<Outline>()!.FollowsAlpha = true;
            return node;
        }

        /// <summary>The first or second drop shadow; an outline is none.</summary>
        public Node Sunk(Color color, float down, int slot = 0)
        {
            // Outline counts as a Shadow by type, so it is filtered out before counting. Slot 0
            // has to be set before slot 1: on a node without shadows, slot 1 would add the first
            // one, and a later slot 0 would overwrite it.
            var shadow = node.Components.OfType<Shadow>().Where(it => it is not Outline).ElementAtOrDefault(slot)
                ?? node.Add<Shadow>();
            (shadow.Color, shadow.Distance, shadow.FollowsAlpha) = (color, new(0, -Wf(down)), true);
            return node;
        }

        // Only ever raises the limits: a hint that already asks for more keeps its value, so
        // repeated calls change nothing.
        public Node NoLowerThan(float height)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            hint.MinHeight = Math.Max(hint.MinHeight, Wf(height));
            hint.PreferredHeight = Math.Max(hint.PreferredHeight, Wf(height));
            return node;
        }

        /// <summary>A patch of colour that takes neither room nor taps.</summary>
        public Box Ornament(string name, Color color, bool behind = false)
        {
            var patch = node.EnsureChild(name).Loose();
            var face = patch.GetOrAdd<Picture>();
            (face.Color, face.TakesHits) = (color, false);
            // The order is set anew on each call, so a patch returns to its place after other
            // children were added.
            if (behind) patch.MoveFirst();
            else patch.MoveLast();
            return patch.Box;
        }

        /// <summary>The gold line on a drawer's upper edge, and the dark band behind its header.</summary>
        public void Crowned(string prefix, float headerHeight)
        {
            node.Ornament(prefix + "TopAccent", Color.Hex("#F2B400"))
                .HangFromTop().Put(Vector2.Zero, new(-Wf(12), Wf(2.2f)));
            node.Ornament(prefix + "HeaderBackdrop", new(0.115f, 0.078f, 0.018f, 0.74f), behind: true)
                .HangFromTop().Put(new(0, -Wf(2)), new(-Wf(4), Wf(headerHeight - 2)));
        }

        /// <summary>Stands on the lower edge. Where its limits cross, the lower one wins.</summary>
        public void Docked(float share, float least, Func<float, float> most)
        {
            // Without a parent, or before the parent has been laid out, the frame stays as it is.
            if (node.Box.Parent?.Height is not (> 1 and float room)) return;
            // With Wf(least) at 430, a share of 0.66 and a limit of 0.78, a room of 1000 gives
            // 660, while a room of 500 would give 330 and is raised to 430.
            var height = Math.Max(Wf(least), Math.Min(share * room, most(room)));
            WalletAccountSheetLayout.ApplyBottomSheetFrame(node, height, Wf(8), Wf(12));
        }
    }

    public static Color Shade(float alpha) => Color.Black.WithAlpha(alpha);

    /// <summary>A size that is already larger stays.</summary>
    public static void Gild(
        TextGraphic? graphic, Color color, float least = 0, Font? font = null, float? spacing = null)
    {
        // Missing texts and those that are no Label are ignored, so callers can pass on a failed
        // lookup.
        if (graphic is not Label text) return;
        (text.Color, text.Size, text.Font) = (color, Math.Max(text.Size, Wf(least)), font ?? text.Font);
        text.CharacterSpacing = spacing ?? text.CharacterSpacing;
    }

    public static void GildControl(Control? control, bool isPrimary = false)
    {
        var lit = Color.Hex(isPrimary ? "#FFF0B0" : "#E9D7A6");
        control?.Colors = new()
        {
            Hover = lit,
            Selected = lit,
            Pressed = Color.Hex(isPrimary ? "#C99949" : "#A89267"),
            Disabled = new(0.55f, 0.55f, 0.55f, 0.72f),
            FadeSeconds = 0.065f,
        };
    }

    public static void GildButton(Node? button, bool isPrimary = false)
    {
        // A hidden button is skipped and has to be styled in a pass after it is shown.
        if (button is not { IsActive: true }) return;
        if (isPrimary) button.Lacquered(Color.Hex("#FFC72E"), new(1, 0.86f, 0.28f, 0.92f));
        else button.Lacquered(Color.Hex("#111619"), new(0.92f, 0.64f, 0, 0.72f));
        // Slot 0 comes first here, as Sunk needs it.
        button.Sunk(isPrimary ? Color.Hex("#8B5B00").WithAlpha(0.96f) : Shade(0.82f), 3.1f)
            .Sunk(Shade(0.48f), 5.2f, slot: 1).NoLowerThan(58).Get<Picture>()?.TakesHits = true;
        GildControl(button.Get<Button>(), isPrimary);
        var ink = Color.Hex(isPrimary ? "#0A0802" : "#FFF7E7");
        Gild(button.GetBelow<Label>(inactive: true), ink, 6.5f, Font.Bold, 0.8f);
    }
}
