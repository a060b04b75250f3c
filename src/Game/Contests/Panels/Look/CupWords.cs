using static LudoMivel.Game.CupLook;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>Words for the pieces that a contest's panel repeats.</summary>
static class CupWords
{
    extension(Node node)
    {
        /// <summary>One bold line in a column.</summary>
        public Label Line(
            string name, string text, float size, Color color, TextAlign align = TextAlign.Left, float spacing = 0) =>
            node.Item(name).FixedHeight(size * 1.35f).Lettered(text, size, color, align, spacing);

        /// <summary>Words in a column, as high as they need.</summary>
        public Label Lines(string name, string text, float size, Color color) =>
            node.Prose(name, text, size, Font.Regular, color);

        /// <summary>A column that takes what its row leaves.</summary>
        public Node Copy(string name, float spacing = 4) =>
            node.Item(name).Share(width: 1).EnsureColumn(spacing, Alignment.Left);

        public Node Glass(float radius = 36) => node.RoundFace(White(0.04f), radius).Edged(CupLook.Line);

        public Node Capsule(Color color, float fill = 0.08f) =>
            node.FixedHeight(66).RoundFace(color.WithAlpha(fill), P(99)).Edged(color.WithAlpha(0.2f));

        public Node SectionHead(string stem, string title, string line)
        {
            var head = node.Item(stem + "Head").EnsureColumn(4, padding: new(4, 4, 12, 0));
            head.Line(stem + "Title", title, 36, Color.White);
            head.Lines(stem + "Sub", line, 26, Muted);
            return node;
        }

        /// <summary>A card in a row: its caption over a value that the binder writes.</summary>
        public Node Stat(string name, string caption, string valueName, Color color)
        {
            var card = node.Item(name).FixedHeight(150).Share(width: 1).Glass();
            card.Filled(name + "Label", 14, 88, 14, 24).Lettered(caption, 23, Muted, spacing: 2.475f);
            card.Filled(valueName, 14, 20, 14, 66).Lettered(CupTexts.Missing, 40, color);
            return card;
        }

        public Node FilledButton(string text, Color face, Color ink, string labelName = "Label")
        {
            node.RoundFace(face, 31.5f).Pressable(tints: true);
            node.Filled(labelName, 18, 0, 18).Lettered(text, 30, ink);
            return node;
        }

        /// <summary>
        /// Makes this a hidden drawer over a backdrop; what comes back is its card, as high as its content.
        /// </summary>
        public Node Drawer(string backdropName, Color face)
        {
            node.Hidden().Filled(backdropName).Tint(new(0, 0, 0, 0.78f)).Node.Pressable();
            var card = node.Footed("Card", 0, up: 24, sides: 24).RoundFace(face, 54).Edged(CupLook.Line, 1.5f)
                .Blocking();
            return card.EnsureColumn(22, padding: new(48)).Fitted();
        }

        /// <summary>Taps on it do not reach what lies below.</summary>
        public Node Blocking()
        {
            node.Get<Graphic>()!.TakesHits = true;
            return node;
        }

        /// <summary>A track whose fill grows by its right anchor.</summary>
        public Node Track(string fillName, Color color)
        {
            node.FixedHeight(20.25f).RoundFace(White(0.1f), 13.5f).Between(fillName, 0, 0, 0, 1)
                .RoundFace(color, 13.5f);
            return node;
        }
    }
}
