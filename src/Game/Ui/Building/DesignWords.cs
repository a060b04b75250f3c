using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>
/// Words for a page that is drawn 430 units wide and scaled as a whole by its <see cref="DesignFrame"/>.
/// </summary>
public static class DesignWords
{
    public const float HeaderHeight = 87, HeaderKeyTop = 24, FooterHeight = 37, Margin = 20;

    extension(Node node)
    {
        /// <summary>Covers the screen with the patterned night; what comes back is the page in the safe area.</summary>
        public Node DesignPage()
        {
            // Under this name it lets the stars behind it rest.
            node.Filled("LitBackground").Add<LegalPrototypeBackgroundGraphic>().TakesHits = true;
            node.Filled("Pattern").Add<LegalPrototypeBackgroundGraphic>().Pattern = true;
            return node.ScaledPage();
        }

        /// <summary>The same page without a background.</summary>
        public Node ScaledPage() => node.Filled("Safe").Centred("Page", DesignFrame.Width, 860).Carrying<DesignFrame>();

        /// <summary>A back button that its scene binds, and beside it a title over a subtitle.</summary>
        /// <param name="buttons">How many <see cref="HeaderAction"/>s need room on the right.</param>
        public (Label Title, Label Subtitle) PageHeader(string backName, int buttons = 0)
        {
            node.Placed(backName, Margin, HeaderKeyTop, 44, 44).IconSlab(LegalPrototypeIcon.Kind.Back);
            var width = 332 - 50 * buttons;
            return (node.Placed("PageTitle", 76, 24, width, 28).Say("", 22, Font.Bold, White, TextAlign.Left),
                node.Placed("PageSubtitle", 76, 52, width, 19).Say("", 13, Font.Regular, Muted, TextAlign.Left));
        }

        /// <summary>A button of the header, counted from the right.</summary>
        public Button HeaderAction(string name, LegalPrototypeIcon.Kind icon, int place = 0) =>
            node.Placed(name, 366 - 50 * place, HeaderKeyTop, 44, 44).IconSlab(icon);

        /// <summary>The column that scrolls under the header.</summary>
        public Node PageBody(string name, float bottom = 0) =>
            node.Filled(name, bottom: bottom, top: HeaderHeight).Scrolling(14).Padded(20, 24, 20, 8);

        /// <summary>The line at the foot of a page, below a body that leaves <see cref="FooterHeight"/> free.</summary>
        public Node PageFooter(string name)
        {
            var footer = node.Footed(name, FooterHeight);
            footer.Write("18+ · Play responsibly", 12, Font.Regular, Muted);
            return footer;
        }

        public ProfileCardSurface Slab(float radius = 18) => node.Add<ProfileCardSurface>(face =>
            (face.Prototype, face.Radius, face.Enlarged) = (true, radius, DesignFrame.UsualUnit));

        /// <summary>A card that is as high as what is in it.</summary>
        public Node SlabColumn(float spacing = 10)
        {
            node.Column(spacing).Padded(18, 18, 18, 16).Slab().TakesHits = true;
            return node;
        }

        /// <summary>Makes this a hidden overlay; what comes back is its card at the lower edge, with a title.</summary>
        public Node BottomSheet(string name, string title, Action close)
        {
            node.Hidden().Scrim(name + "Scrim").Calling(close);
            var card = node.Footed(name, 0, up: 12, sides: 12).SlabColumn(14).Padded(24).Fitted();
            card.Prose("Title", title, 22, Font.Bold, White);
            return card;
        }

        /// <summary>Darkens the screen with a "Scrim"; what comes back is the "Card" in its middle.</summary>
        public Node DialogCard()
        {
            node.Scrim("Scrim");
            return node.Centred("Card", 382, 0).SlabColumn(14).Padded(24).Fitted().Carrying<DesignCard>();
        }

        /// <summary>A small card in a row or grid: a "Value", which comes back, over its "Label".</summary>
        public Label Figure(string name, string caption)
        {
            var card = node.Item(name).Share(1).Slab(14).Node;
            card.Between("Label", 0.04f, 0.12f, 0.96f, 0.42f).Say(caption, 12, Font.Regular, Muted);
            return card.Between("Value", 0.1f, 0.42f, 0.9f, 0.88f).Say("—", 19, Font.Bold, White);
        }

        /// <summary>A line of a summary: a "Label" on the left, its value on the right.</summary>
        public Node FactRow(string name, string caption, string valueName) => node.Item(name).High(28).With(row =>
        {
            row.Between("Label", 0, 0, 0.4f, 1).Say(caption, 14, Font.Regular, Muted, TextAlign.Left);
            row.Between(valueName, 0.4f, 0, 1, 1).Say("—", 14, Font.Bold, White, TextAlign.Right);
        });

        /// <summary>The lighter card with which a page opens.</summary>
        public Node HeroSlab(string eyebrow, string title, string text, string picture)
        {
            var face = node.Column(6).Padded(22, 22, 126, 20).Slab(22);
            (face.PrototypeTop, face.PrototypeRim) = (Color.Hex("#24476B"), Color.Hex("#6386A8"));
            node.Prose("Eyebrow", eyebrow, 11, Font.Bold, Gold);
            node.Prose("HeroTitle", title, 25, Font.Bold, White);
            node.Prose("HeroText", text, 13, Font.Regular, Muted);
            var room = node.Filled("HeroRoom", 0, 10, 12, 10).Loose();
            room.Between("HeroPicture", 0.72f, 0, 1, 1).Show(picture);
            return node;
        }

        public Button SlabButton(string text, bool gold = false, float size = 15)
        {
            var face = node.Slab(14);
            face.Gold = gold;
            if (gold) node.Sounding(UISoundType.Continue);
            node.Filled("Label", 10, 4, 10, 4).Say(text, size, Font.Bold, gold ? Color.Black : White);
            return Pressable(face);
        }

        public Button IconSlab(LegalPrototypeIcon.Kind icon)
        {
            var face = node.Slab(13);
            node.Centred("Icon", 22, 22).Sign(icon);
            return Pressable(face);
        }

        /// <summary>A row that leads on: an icon, a title over a line, and a chevron.</summary>
        public Button LinkRow(LegalPrototypeIcon.Kind icon, string title, string line)
        {
            var face = node.High(76).Slab(17);
            node.Hung("Icon", Anchor.Left, new(18, 0), new(28)).Sign(icon);
            node.Filled("Title", 62, 37, 38, 15).Say(title, 16, Font.SemiBold, White, TextAlign.Left);
            node.Filled("Subtitle", 62, 15, 38, 41).Say(line, 13, Font.Regular, Muted, TextAlign.Left);
            node.Hung("Chevron", Anchor.Right, new(-16, 0), new(16)).Sign(LegalPrototypeIcon.Kind.Chevron)
                .Color = Muted;
            return Pressable(face);
        }

        public InputField SlabInput(string hint, float left = 14)
        {
            var face = node.Slab(12);
            (face.PrototypeTop, face.PrototypeBottom) = (Color.Hex("#0C2038"), Color.Hex("#0A192D"));
            face.TakesHits = true;
            var area = node.Filled("TextArea", left, 4, 10, 4).Clipped();
            var empty = area.Filled("Placeholder").Say(hint, 14, Font.Regular, Muted.WithAlpha(0.7f), TextAlign.Left);
            var typed = area.Filled("Text").Write("", 15, Font.Regular, White, TextAlign.Left);
            (typed.Verbatim, typed.Markup) = (true, false);
            return node.Add<InputField>(input =>
                (input.Viewport, input.Placeholder, input.Label, input.CaretWidth) = (area.Box, empty, typed, 1.5f));
        }

        /// <summary>A count on a <see cref="LinkRow"/>; what comes back is its "Label".</summary>
        public Label CountBadge(string name)
        {
            var badge = node.Hung(name, Anchor.Right, new(-40, 0), new(26));
            badge.Tint(Color.Hex("#C8404F"), corner: 13);
            return badge.Filled("Label").Write("", 13, Font.Bold, White);
        }

        public InputField SearchInput(string hint)
        {
            node.Hung("Icon", Anchor.Left, new(14, 0), new(20)).Sign(LegalPrototypeIcon.Kind.Search);
            return node.SlabInput(hint, left: 44);
        }

        /// <summary>A field of several lines.</summary>
        public InputField LinesInput(string hint)
        {
            var input = node.SlabInput(hint);
            input.Viewport!.Stretch(14, 8, 10, 10);
            foreach (var text in node.AllBelow<Label>(inactive: true)) text.Align = TextAlign.TopLeft;
            input.ManyLines = true;
            return input;
        }

        public LegalPrototypeIcon Sign(LegalPrototypeIcon.Kind kind) =>
            node.Add<LegalPrototypeIcon>(icon => (icon.Shows, icon.Color, icon.TakesHits) = (kind, Gold, false));

        /// <summary>A text in a column that wraps and takes the height it needs.</summary>
        public Label Prose(string name, string text, float size, Font font, Color color)
        {
            var label = node.Paragraph(name, text, size);
            (label.Font, label.Color) = (font, color);
            return label;
        }

        /// <summary>Darkens the whole screen under this sheet; a tap on it is the button's.</summary>
        public Button Scrim(string name)
        {
            node.Whooshing();
            var button = node.Filled(name, -400, -400, -400, -400).Tint(new(0.01f, 0.03f, 0.07f, 0.74f))
                .Node.Tappable();
            button.ShowsState = false;
            return button;
        }
    }

    static Button Pressable(ProfileCardSurface face)
    {
        var button = face.Node.Tappable();
        button.ShowsState = false;
        face.Node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        return button;
    }
}
