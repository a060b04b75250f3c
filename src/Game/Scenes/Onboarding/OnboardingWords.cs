using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>What the country and the language page share. Lengths are design units, 430 across.</summary>
static class OnboardingWords
{
    public static Node OnboardingCanvas(string name)
    {
        SceneSound.Carry();
        Stage.Input();
        var canvas = Stage.Canvas(name);
        canvas.Filled("Lighting").Add<LoginPrototypeBackgroundGraphic>();
        canvas.Filled("Pattern").Add<LoginPrototypeBackgroundGraphic>(graphic => graphic.Pattern = true);
        return canvas;
    }

    extension(Node node)
    {
        public Node Framed() => node.Filled("Safe").Centred("Page", DesignFrame.Width, 860).Carrying<DesignFrame>();

        public Label Line(string text, float size, Font font, Color color) =>
            node.Say(text, size, font, color, TextAlign.Left);

        public ProfileCardSurface Plate(float radius, string top = "#19334D", string rim = "#47637F")
        {
            var face = node.LoginFace(radius, top, "#0C1C31", rim);
            face.Radius = radius;
            return face;
        }

        public void Heading(string title, string subtitle, Func<bool> goBack) => node.Topped("Header", 86).With(head =>
        {
            var back = head.Placed("BackButton", 20, 33, 44, 44).Plate(13).Node;
            back.Filled("Arrow", bottom: 4).Write("‹", 30, Font.Bold, Gold);
            back.Tappable().Clicked.Add(() => goBack());
            head.Placed("Title", 78, 30, 332, 30).Line(title, 22, Font.Bold, Color.White);
            head.Placed("Subtitle", 78, 60, 332, 20).Line(subtitle, 13, Font.Regular, Muted);
        });

        /// <summary>The part that scrolls between heading and dock.</summary>
        public Node Body(float height)
        {
            var content = node.Filled("Scroll", bottom: 115, top: 86).LoginScroll().Content!;
            content.SizeDelta = new(DesignFrame.Width, height);
            return content.Node;
        }

        public void Hero(string eyebrow, string title, string description, string section, string note)
        {
            node.Placed("Hero", 20, 17, 390, 172).Plate(22, "#24476B", "#6386A8").With(hero =>
            {
                hero.Placed("Eyebrow", 22, 18, 250, 18).Line(eyebrow, 11, Font.Bold, Gold);
                hero.Placed("HeroTitle", 22, 39, 250, 68).Line(title, 26, Font.Bold, Color.White);
                hero.Placed("HeroDescription", 22, 110, 250, 50).Line(description, 13, Font.Regular, Muted);
                hero.Placed("Halo", 278, 38, 96, 96).Plate(48, "#2F5A86", "#F2CE75").Node
                    .Centred("Globe", 66, 66).Show("Brand/globe");
            });
            node.Placed("SectionTitle", 22, 211, 250, 24).Line(section, 16, Font.Bold, Color.White);
            node.Placed("SectionNote", 272, 211, 136, 24).Say(note, 12, Font.Regular, Muted, TextAlign.Right);
        }

        /// <summary>A choice, with room for a flag or a badge on its left.</summary>
        public LudoMivelCountryCard Choice(string name, string detail, Action tapped)
        {
            var card = node.Add<LudoMivelCountryCard>();
            (card.face, card.button) = (node.Plate(18), node.Tappable());
            card.button.Clicked.Add(tapped);
            card.countryNameText = Beside("Name", 11, 26).Line(name, 18, Font.Bold, Color.White);
            card.currencyText = Beside("Detail", -13, 20).Line(detail, 13, Font.Regular, Muted);
            var radio = node.Hung("Radio", Anchor.Right, new(-20, 0), new(26, 26)).Plate(13, "#142238", "#6886A6").Node;
            card.checkMark = radio.Filled("CheckMark").Check();
            return card;

            Node Beside(string part, float up, float height) =>
                node.Hung(part, Anchor.Left, new(90, up), new(244, height));
        }

        public InputField Entry(string placeholder, int limit = 0)
        {
            node.Plate(14, "#0A1829").TakesHits = true;
            var area = node.Filled("TextArea", 16, 4, 16, 4).Clipped();
            var hint = area.Filled("Placeholder").Line(placeholder, 15, Font.Regular, Muted);
            var typed = area.Filled("Text").Write("", 16, Font.Regular, Color.White, TextAlign.Left);
            (typed.Verbatim, typed.Markup) = (true, false);
            return node.Add<InputField>(input =>
                (input.Viewport, input.Placeholder, input.Label, input.Limit) = (area.Box, hint, typed, limit));
        }

        public Node Check()
        {
            node.Plate(13).Gold = true;
            node.Filled("Tick").Write("✓", 15, Font.Bold, Color.Hex("#142238"));
            return node.Hidden();
        }

        /// <summary>Answers the line that names the choice.</summary>
        public Label Summary(string heading)
        {
            node.Plate(16, "#10253B", "#2E4863");
            node.Placed("SelectionTitle", 18, 12, 354, 18).Line(heading, 11, Font.Bold, Gold);
            return node.Placed("SelectionValue", 18, 32, 354, 26).Line("", 16, Font.SemiBold, Color.White);
        }

        public ContinueDock Dock(string note, Action tapped)
        {
            var face = node.Footed("ContinueButton", 56, up: 50, sides: 20).Plate(16, "#39485A", "#60718A");
            var button = face.Node.Tappable();
            button.Clicked.Add(tapped);
            node.Footed("DockNote", 20, up: 22, sides: 20).Say(note, 12, Font.Regular, Muted);
            var caption = face.Node.Filled("ContinueButtonText", 14, 6, 14, 6).Say("", 17, Font.Bold, Muted);
            return new(button, face, caption);
        }
    }
}
