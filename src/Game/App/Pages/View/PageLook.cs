namespace LudoMivel.Game;

/// <summary>The colours and measures of pages.</summary>
static class PageLook
{
    /// <summary>Our units for one pixel of a page.</summary>
    public const float Pixel = 2.5f;

    public const int Side = 48, Inset = 40, Gap = 28;
    public const float Body = 39, Small = 33, ControlHeight = 128, LineWidth = 3;

    public static readonly Color
        Faint = Color.Hex("#9DB1CC"),
        Line = Color.Hex("#486B9A").WithAlpha(0.3f),
        Green = Color.Hex("#5FD99A"),
        Red = Color.Hex("#FF8C97");

    public static readonly SurfaceLook
        Card = new(Color.Hex("#16304C"), Color.Hex("#0C1C31"), Color.Hex("#3A5678"), 40),
        Field = new(Color.Hex("#06132A"), Color.Hex("#0A1B33"), Color.Hex("#476490"), 30),
        Chosen = new(Color.Hex("#26384A"), Color.Hex("#15233A"), AppVisualPalette.GoldRim, 30),
        Note = new(Color.Hex("#122C4A"), Color.Hex("#102742"), Color.Hex("#2D4E78"), 30),
        Success = new(Color.Hex("#123B38"), Color.Hex("#0C2A2C"), Color.Hex("#36956A"), 30),
        Alert = SurfaceLook.Danger with { Radius = 30 };

    extension(Node node)
    {
        /// <summary>Text that wraps and is as high as it needs. It is shown as it is written.</summary>
        public Label PageProse(string text, float size, Font font, Color color, TextAlign align = TextAlign.TopLeft)
        {
            var label = node.Write(text, size, font, color, align);
            (label.Wrap, label.Markup, label.LineSpacing) = (true, false, size > 50 ? 0 : 22);
            return label;
        }

        /// <summary>A title with its small print below, taking what is left of a row.</summary>
        public Node Captioned(string title, string detail, Font font)
        {
            node.Column(4, Alignment.Left).Share(width: 1);
            node.Item("Title").PageProse(title, Body, font, AppVisualPalette.Text);
            if (detail != "") node.Item("Detail").PageProse(detail, Small, Font.Regular, Faint);
            return node;
        }

        /// <summary>A square in a row, in the middle of the row's height.</summary>
        public Node Square(string name, float side) =>
            node.Item(name).Wide(side, side).High(side).Centred("Face", side, side);

        public PageIcon PageSign(PageIcon.Kind kind, Color color) =>
            node.Add<PageIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, color, false));

        public void Hairline() => node.Item("Line").High(LineWidth).Tint(Line);

        /// <summary>A button that answers with the app's click.</summary>
        public Button Does(Action tapped)
        {
            var button = node.Get<Button>() ?? node.Tappable();
            button.Clicked.Add(() =>
            {
                AudioManager.Instance?.PlayClick();
                tapped();
            });
            return button;
        }

        public Button WideButton(string caption, bool isQuiet, Action tapped)
        {
            node.High(ControlHeight + 8).Surface(isQuiet ? SurfaceLook.NavyButton : SurfaceLook.GoldButton);
            node.Filled("Text", Inset, 8, Inset, 8)
                .Say(caption, 42, Font.Bold, isQuiet ? AppVisualPalette.Text : AppVisualPalette.Ink);
            return node.Does(tapped);
        }
    }
}
