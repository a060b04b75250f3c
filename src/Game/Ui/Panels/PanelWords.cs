using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>
/// Words that build a panel with the names that the layout passes look for:
/// <code>
/// layer.Panel("RulesPanel", "Rules", "How a match is won", back: Close).Holding(page =>
/// {
///     page.Card("RulesCard").Paragraph("RulesBodyText", "...");
///     page.MainButton("RulesContinueButton", "Got it");
/// });
/// </code>
/// </summary>
public static class PanelWords
{
    extension(Node node)
    {
        /// <summary>A hidden panel that fills this layer: a header with a back button over a scroll.</summary>
        public Node Panel(string name, string title, string subtitle = "", Action? back = null)
        {
            var panel = node.Filled(name).Hidden();
            panel.Filled("PanelDim").Tint(Color.Clear);
            var card = panel.Filled("SheetCard");
            card.Add<LudoMivelAAAHomeVerticalGradient>(sky =>
                (sky.TopColor, sky.BottomColor) = (Color.Hex("#0E2038"), Color.Hex("#050507")));
            var inner = card.Filled("Inner");
            inner.Filled("Scroll", PadX, PadBottom, PadX, PadTop + HeaderChromeHeight + ChromeScrollGap)
                .Scrolling(Scaled(12)).Padded(4, 24, 4, 12);

            var header = inner.Topped(name + "Chrome", HeaderChromeHeight, down: PadTop, sides: PadX)
                .Filled(name + "Header").Row(Scaled(12), Alignment.Left);
            header.Get<RowGroup>()!.ExpandHeight = false;
            panel.HeaderButton(name + "BackButton", HomeIcon.Kind.Back).Calling(back);
            header.Item(name + "TitleWrap").Column().Share(1).With(titles =>
            {
                titles.Item(name + "Title").Write(title, 58, Font.Bold, AppVisualPalette.Text, TextAlign.Left)
                    .CutToOneLine();
                titles.Item(name + "Subtitle").Write(subtitle, 32, Font.Regular, AppVisualPalette.Muted, TextAlign.Left)
                    .Node.Active = subtitle != "";
            });
            return panel;
        }

        /// <summary>Fills the column that scrolls in this panel.</summary>
        public Node Holding(Action<Node> page)
        {
            page(ResolveOuterPanelScroll(node)!.Content!.Node);
            return node;
        }

        /// <summary>One more icon at the end of this panel's header; its name must end in "Button".</summary>
        public Button HeaderButton(string name, HomeIcon.Kind icon)
        {
            var button = node.FindBelow(node.Name + "Header")!.Item(name).Button(SurfaceLook.NavyButton);
            button.Box.FixSquare(CloseCross.CanvasSide);
            button.Node.Filled("Icon", 14, 14, 14, 14).Add<HomeReferenceIcon>(sign =>
                (sign.Shows, sign.Color, sign.TakesHits) = (icon, AppVisualPalette.GoldRim, false));
            return button;
        }

        /// <summary>A card in a column, as high as what is in it; what comes back is its column "Inner".</summary>
        public Node Card(string name, float spacing = 20)
        {
            var card = node.Item(name).Column();
            card.Surface(SurfaceLook.Navy);
            return card.Item("Inner").Column(spacing).Padded(36);
        }

        /// <summary>A text in a column that wraps and takes the height it needs.</summary>
        public Label Paragraph(string name, string text, float size = 36)
        {
            var label = node.Item(name).Write(text, size, Font.Regular, AppVisualPalette.Muted, TextAlign.TopLeft);
            (label.Wrap, label.Markup) = (true, false);
            return label;
        }

        /// <summary>Three cards of a caption over a value, for <see cref="LudoMivelAAAStatCardRow"/>.</summary>
        public Node StatRow() => node.Item(LudoMivelAAAStatCardRow.PhysicalGameplayStatsRowName).Row(20).High(170)
            .With(row =>
            {
                foreach (var name in (string[])["PrizePoolCard", "MatchTimeCard", "RoomIdCard"])
                {
                    var card = row.Item(name).Share(1).Surface(SurfaceLook.Navy).Node;
                    card.Topped("Label", 40, down: 28, sides: 12).Say("", 26, Font.Bold, AppVisualPalette.Muted);
                    card.Footed("Value", 70, up: 26, sides: 12).Say("", 48, Font.Bold, AppVisualPalette.GoldRim);
                }
            });

        /// <summary>The gold button. Named "…SubmitButton" or the like, it moves to the footer.</summary>
        public Button MainButton(string name, string text) =>
            node.Item(name).High(DefaultFooterButtonHeight).Button(SurfaceLook.GoldButton, text, name + "Text", 46);
    }

    /// <summary>Without an action the button is left for its screen to bind.</summary>
    public static Button Calling(this Button button, Action? action)
    {
        if (action is not null) button.Clicked.Add(action);
        return button;
    }
}
