/*
 * Extends nodes with the surfaces, texts, buttons, icons and scrolling areas that the login screen
 * and its sheets share, so that their colours and behaviour are set in one place. The larger
 * pieces are made from the smaller: LoginButton uses LoginFace and LoginText, and LoginSheet puts
 * LoginScroll into a framed card. Sizes are mostly left for a layout such as LoginColumn to set
 * afterwards.
 */
namespace LudoMivel.Game;

/// <summary>The words in which the login screen and its two sheets are built. Their layouts place the pieces.</summary>
static class LoginLook
{
    public static readonly Color Gold = Color.Hex("#F4CF75"), Muted = Color.Hex("#B7CADD");

    public enum Emphasis { Plain, Normal, Gold }

    extension(Node node)
    {
        public ProfileCardSurface LoginFace(float radius, string top, string bottom, string rim) =>
            node.Add<ProfileCardSurface>(face =>
            {
                (face.Prototype, face.PrototypeCssRadius, face.TakesHits) = (true, radius, false);
                (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) =
                    (Color.Hex(top), Color.Hex(bottom), Color.Hex(rim));
            });

        /// <summary>It wraps, and knows no markup.</summary>
        public Label LoginText(string text, Font font, Color color, TextAlign align = TextAlign.Center)
        {
            // 12 is a starting size that LoginColumn.Size can replace. With markup off, angle
            // brackets in a message or an address show as characters.
            var label = node.Write(text, 12, font, color, align);
            (label.Wrap, label.Markup) = (true, false);
            return label;
        }

        public Button LoginButton(string caption, Emphasis emphasis)
        {
            // A Plain button gets no surface, just its caption. The other two share one surface
            // and differ in its Gold flag and the caption's colour.
            if (emphasis != Emphasis.Plain)
                node.LoginFace(11, "#203C57", "#0C1C30", "#526E89").Gold = emphasis == Emphasis.Gold;
            var ink = emphasis switch { Emphasis.Gold => "#15202C", Emphasis.Plain => "#A9BDD5", _ => "#FFFFFF" };
            // An empty caption adds no label, which leaves the button free for other content.
            if (caption != "") node.Filled("Label", 10, 4, 10, 4).LoginText(caption, Font.SemiBold, Color.Hex(ink));
            var button = node.Tappable();
            button.Colors = button.Colors with { Disabled = Color.Hex("#99A6B3").WithAlpha(0.65f) };
            return button;
        }

        public ScrollView LoginScroll()
        {
            // Transparent, yet it takes hits, so a drag can also begin between the blocks.
            var viewport = node.Filled("Viewport").Clipped().Tint(Color.Clear, takesHits: true).Node;
            // Starts without a size; LoginColumn.Hold gives it one and decides whether it scrolls.
            var content = viewport.Placed("Content", 0, 0, 0, 0);
            return node.Add<ScrollView>(view =>
                (view.Viewport, view.Content, view.Horizontal, view.Movement, view.Sensitivity) =
                (viewport.Box, content.Box, false, ScrollMovement.Clamped, 30));
        }

        /// <summary>Makes this a layer that dims the screen, with a card at "Safe/Popup".</summary>
        public ScrollView LoginSheet(int order)
        {
            node.Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (order, true));
            // The dimmed layer takes hits itself, so that taps beside the card do not reach the
            // screen behind it.
            node.Carrying<HitTester>().Tint(Color.Hex("#020916").WithAlpha(0.741f), takesHits: true);
            return node.Filled("Safe").Centred("Popup", 0, 0).LoginFace(23, "#1C354D", "#0B1B30", "#59748E").Node
                .LoginScroll();
        }

        public LoginIcon LoginSign(LoginIcon.Kind kind, Color color) =>
            node.Add<LoginIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false));
    }

    extension(ScrollView scroll)
    {
        public void BackToTop()
        {
            // Stopped first, because leftover momentum could carry the content away from the top
            // again.
            scroll.Stop();
            scroll.Content!.Position = Vector2.Zero;
        }
    }
}
