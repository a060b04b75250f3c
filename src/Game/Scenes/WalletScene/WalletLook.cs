using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>What all pages of the wallet share. Lengths are design units, 430 across.</summary>
static class WalletLook
{
    public static readonly Color Line = Color.Hex("#476480").WithAlpha(0.45f), Faint = Color.Hex("#93A9C1");

    extension(Node node)
    {
        /// <summary>The ground of a page; it takes the taps that would reach what lies below.</summary>
        public void Night() => node.Filled("NightBackground").Add<LoginPrototypeBackgroundGraphic>();

        /// <summary>A scroll view whose content its page's layout sizes.</summary>
        public ScrollView PageScroll()
        {
            var viewport = node.Filled("Viewport").Clipped().Tint(Color.Clear, takesHits: true).Node;
            var content = viewport.Topped("Content", 0);
            return node.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, content.Box));
        }
    }

    extension(ProfileCardSurface face)
    {
        /// <summary>The one card of a page that is lit.</summary>
        public Node Lit()
        {
            (face.PrototypeTop, face.PrototypeBottom, face.PrototypeRim) =
                (Color.Hex("#27527F"), Color.Hex("#0E2442"), Color.Hex("#C9A85C"));
            return face.Node;
        }

        /// <summary>A well in a card: a field, or the ground of an icon.</summary>
        public Node Sunk()
        {
            (face.PrototypeTop, face.PrototypeBottom, face.Depth) = (Color.Hex("#081729"), Color.Hex("#0B1D33"), 0);
            return face.Node;
        }
    }

    extension(PrototypePage parts)
    {
        public Label Say(Node node, string text, float size, int weight, Color color, TextAlign align = TextAlign.Left)
        {
            var label = parts.Write(node, size, weight, color, align);
            (label.Text, label.Markup) = (text, false);
            return label;
        }

        public Button IconButton(Node node, WalletIcon.Kind kind)
        {
            node.Between("Icon", 0.25f, 0.25f, 0.75f, 0.75f).Icon(kind, Gold);
            return parts.IconButton(node);
        }

        public Button Button(Node node, string caption, bool gold = false)
        {
            var button = parts.Button(node, 15, gold);
            button.Caption()!.Text = caption;
            return button;
        }

        public Node Footer(Node parent, string name)
        {
            var footer = parent.Item(name);
            parts.Say(parts.Filled(footer, "Promise", 20, 10, 20), "LudoMivel never sees your card details or PIN.",
                12, 400, Faint, TextAlign.Center);
            return footer;
        }
    }
}
