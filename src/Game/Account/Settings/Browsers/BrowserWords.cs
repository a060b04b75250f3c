/*
 * Adds text lines and buttons below a node and gives them their look from the palette. Each is
 * then handed to the parent's SettingsPrototypeLayout, if there is one, which comes last so that
 * its style prevails. LineButton makes its caption with TextLine, so the caption is there before
 * the button as a whole is styled.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>The lines and buttons that the browsers' screen makes as it goes; a drawn page restyles them.</summary>
static class BrowserWords
{
    static readonly SurfaceLook
        GoldFace = new(GoldTop, GoldBottom, GoldRim, 32, 0.55f),
        DeepFace = new(Color.Hex("#142B46"), Color.Hex("#081628"), Color.Hex("#5A7BA3"), 32, 0.55f);

    extension(Node parent)
    {
        /// <param name="height">Below 0 it takes what its text needs.</param>
        public PlainLabel TextLine(string text, float size, float height, Color color, bool bold = false,
            TextAlign align = TextAlign.Left)
        {
            var line = parent.Item("Text").High(height).Add<PlainLabel>(label =>
            {
                (label.Text, label.Size, label.Color, label.Align) = (text, size, color, align);
                label.Font = bold ? Font.Bold : Font.Regular;
                (label.Wrap, label.CutsLines, label.Markup, label.TakesHits) = (true, false, false, false);
            });
            // Navy text, as on the gold face, gets a pale shadow and other colours a dark one. The
            // dark one is stronger from size 28 up: size 25 gives distance 1 at 0.55 opacity, size
            // 32 gives 2 at 0.8.
            if (bold)
                line.Node.Add<Shadow>(shadow => (shadow.Color, shadow.Distance) = color == NavyBottom
                    ? (new Color(1, 0.96f, 0.78f, 0.38f), new Vector2(0, -1))
                    : (new(0.015f, 0.035f, 0.075f, size < 28 ? 0.55f : 0.8f), new(0, size < 28 ? -1 : -2)));
            SettingsPrototypeLayout.For(parent)?.StyleDynamicText(line, size < 24 ? 12 : 15, action: false);
            return line;
        }

        public Button LineButton(string caption, float size, float height, Action tapped, bool gold = false)
        {
            // The caption becomes part of the node's name, so buttons with equal captions below
            // one parent share a name.
            var node = parent.Item("Button_" + caption).High(height);
            node.Surface(gold ? GoldFace : DeepFace);
            var button = node.Tappable().Calling(tapped);
            button.Colors = new()
            {
                Hover = new(0.94f, 0.97f, 1),
                Pressed = new(0.8f, 0.86f, 0.96f),
                Selected = Color.White,
                Disabled = new(0.65f, 0.68f, 0.74f, 0.7f),
                FadeSeconds = 0.09f,
            };
            // The label gets no height of its own, because it is stretched over the button next.
            var label = node.TextLine(caption, size, -1, gold ? NavyBottom : Color.White, bold: true, TextAlign.Center);
            label.Box.Stretch();
            SettingsPrototypeLayout.For(parent)?.StyleDynamicButton(button, label);
            return button;
        }
    }
}
