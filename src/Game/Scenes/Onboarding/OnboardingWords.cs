using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>What the three pages of a newcomer share. Lengths are design units, 430 across.</summary>
static class OnboardingWords
{
    /// <summary>Makes the scene's canvas with its backdrop, and on it the view with an empty page.</summary>
    public static T View<T>(string canvasName, string viewName) where T : OnboardingView, new()
    {
        SceneSound.Carry();
        Stage.Input();
        var canvas = Stage.Canvas(canvasName);
        canvas.Filled("Lighting").Add<LoginPrototypeBackgroundGraphic>().TakesHits = false;
        canvas.Filled("Pattern").Add<LanguagePrototypeGraphic>(art => (art.Pattern, art.TakesHits) = (true, false));
        var view = canvas.Filled(viewName).Add<T>();
        view.page = view.Node.Framed();
        view.page.Node.Add<FadeGroup>();
        return view;
    }

    extension(OnboardingView view)
    {
        /// <summary>The part that scrolls between header and dock.</summary>
        public Node Body(float top, float bottom)
        {
            var scroll = view.page.Node.Filled("Scroll", bottom: bottom, top: top);
            // Drags between the cards scroll too, whatever becomes of the viewport's own picture.
            scroll.Tint(Color.Clear, takesHits: true);
            view.scroll = scroll.LoginScroll();
            return view.scroll.Content!.Node;
        }

        /// <summary>The ground of the continue button, and the footer under it.</summary>
        public Node Dock(float height, string note, string readyInk, string idleInk)
        {
            var dock = view.page.Node.Footed("Dock", height, up: 31);
            dock.Filled("Ground", bottom: -200).Tint(Color.Hex("#06142A").WithAlpha(0.94f));
            dock.Topped("Edge", 1).Tint(Color.Hex("#47637F").WithAlpha(0.45f));
            var face = dock.Hung("ContinueButton", Anchor.Bottom, new(0, 36), new(390, 56), Anchor.Middle)
                .Plate(16, "#555E6C", "#60718A", "#39485A");
            var button = face.Node.Tappable();
            button.ShowsState = false;
            var caption = face.Node.Filled("ContinueButtonText", 14, 6, 14, 6).Say("", 17, Font.Bold, Muted);
            view.dock = new(button, face, caption, Color.Hex(readyInk), Color.Hex(idleInk));
            view.page.Node.Footed("DockNote", 20, up: 11, sides: 20).Say(note, 12, Font.Regular, Muted);
            return dock;
        }

        /// <summary>A closed sheet over the page, with its title, its cross and an empty list.</summary>
        public ListSheet Sheet(string name, string title, float highest, float header, Action close)
        {
            var overlay = view.Node.Filled(name).Hidden().Whooshing();
            var dim = overlay.Filled("Dim").Tint(Color.Hex("#020916").WithAlpha(0.75f)).Node.Tappable();
            dim.ShowsState = false;
            dim.Clicked.Add(close);
            var list = overlay.Add<ListSheet>();
            (list.frame, list.highest, list.pageGroup) = (overlay.Framed(), highest, view.page.Get<FadeGroup>()!);
            var sheet = list.frame.Node.Placed("Sheet", 0, 0, DesignFrame.Width, highest);
            // Its lower corners lie beyond the screen.
            sheet.Filled("Face", bottom: -120).Plate(24, "#1C354D", "#59748E").TakesHits = true;
            sheet.Hung("Grip", Anchor.Top, new(0, -8), new(40, 4)).Plate(2, "#59748E", "#59748E", "#59748E");
            sheet.Placed("SheetTitle", 22, 19, 330, 40).Readable(title, 20, Font.Bold, Color.White);
            sheet.Placed("CloseButton", 366, 17, CloseCross.Side, CloseCross.Side).Plate(13).Node.Crossed()
                .Tappable().Clicked.Add(close);
            (list.sheet, list.scroll) = (sheet.Box, sheet.Filled("List", top: header).LoginScroll());
            return list;
        }
    }

    extension(Node node)
    {
        DesignFrame Framed() => node.Filled("Safe").Centred("Page", DesignFrame.Width, 860).Add<DesignFrame>();

        /// <summary>As large as is well read, and smaller where its French needs the room.</summary>
        public Label Readable(string text, float size, Font font, Color color, TextAlign align = TextAlign.Left)
        {
            var label = node.Say(text, size, font, color, align);
            ReadableTypography.Apply(label, size, 1);
            label.MinSize = 0.75f * size;
            return label;
        }

        public ProfileCardSurface Plate(
            float radius, string top = "#19334D", string rim = "#47637F", string bottom = "#0C1C31")
        {
            var face = node.LoginFace(radius, top, bottom, rim);
            (face.Radius, face.Enlarged) = (radius, DesignFrame.UsualUnit);
            return face;
        }

        public Node ProfileSign(ProfilePrototypeGraphic.Shape shape, Color color) => node.Add<ProfilePrototypeGraphic>(
            sign => (sign.Shows, sign.Color, sign.TakesHits) = (shape, color, false)).Node;

        /// <summary>Answers the button that leads back.</summary>
        public Button Heading(string title, string subtitle)
        {
            var head = node.Topped("Header", 86);
            head.Placed("Title", 78, 28, 332, 30).Readable(title, 22, Font.Bold, Color.White);
            head.Placed("Subtitle", 78, 57, 332, 20).Readable(subtitle, 13, Font.Regular, Muted);
            var back = head.Placed("BackButton", 20, DesignWords.HeaderKeyTop, 44, 44).Plate(13).Node;
            back.Centred("Arrow", 22, 22).ProfileSign(ProfilePrototypeGraphic.Shape.Back, Gold);
            return back.Tappable();
        }

        /// <summary>The card that opens a page.</summary>
        public Node HeroCard() => node.Plate(22, "#27507D", "#6C90B5", "#0F2542").Node;

        /// <summary>Answers the description.</summary>
        public Label HeroWords(string eyebrow, string title, string description)
        {
            node.Placed("Eyebrow", 22, 17, 250, 18).Readable(eyebrow, 11, Font.Bold, Gold).CharacterSpacing = 8;
            node.Placed("HeroTitle", 22, 38, 250, 68).Readable(title, 26, Font.Bold, Color.White);
            return node.Placed("HeroDescription", 22, 109, 250, 52).Readable(description, 13, Font.Regular, Muted);
        }

        public Node Section(string title, string note) => node.With(section =>
        {
            section.Placed("SectionTitle", 0, -2, 250, 24).Readable(title, 16, Font.Bold, Color.White);
            section.Placed("SectionCount", 250, 0, 136, 20).Readable(note, 12, Font.Regular, Muted, TextAlign.Right);
        });

        /// <summary>Makes this a card that only tells of its taps; the view paints the face that is answered.</summary>
        public ProfileCardSurface Choice()
        {
            node.Tappable();
            node.Add<LudoMivelCountryCard>(card =>
                (card.activeBorderAlpha, card.applyHtmlSelectedColors, card.hoverScale) = (0, false, 1.01f));
            return node.Filled("Face").Plate(18);
        }

        /// <summary>A flag with rounded corners.</summary>
        public Picture Flag(Sprite? flag, float radius)
        {
            node.Plate(radius).Depth = 0;
            node.Add<ClipShape>().ShowsGraphic = false;
            return node.Filled("Cloth").Cloth(flag);
        }

        public Picture Cloth(Sprite? flag = null) =>
            node.Add<Picture>(picture => (picture.Sprite, picture.KeepAspect, picture.TakesHits) = (flag, true, false));

        /// <summary>A row of a sheet, which lights up under the pointer.</summary>
        public Node ListRow(Action tapped)
        {
            var button = node.Tint(Color.Hex("#9CC4F0").WithAlpha(0.14f)).Node.Tappable();
            button.Colors = button.Colors with { Normal = Color.Clear, Selected = Color.Clear, Disabled = Color.Clear };
            button.Clicked.Add(tapped);
            node.Footed("Rule", 1).Tint(Color.Hex("#47637F").WithAlpha(0.35f));
            return node;
        }

        public Node Check() =>
            node.Add<CountryPrototypeRadio>(mark => (mark.Selected, mark.TakesHits) = (true, false)).Node.Hidden();

        public InputField Entry(string placeholder, int limit = 0)
        {
            var face = node.Plate(12, "#081627", "#486682");
            (face.TakesHits, face.Depth) = (true, 0);
            var area = node.Filled("TextArea", 16, 4, 16, 4).Clipped();
            var hint = area.Filled("Placeholder").Readable(placeholder, 15, Font.Regular, Color.Hex("#7F96AF"));
            var typed = area.Filled("Text").Write("", 16, Font.Regular, Color.White, TextAlign.Left);
            (typed.Verbatim, typed.Markup) = (true, false);
            return node.Add<InputField>(input =>
                (input.Viewport, input.Placeholder, input.Label, input.Limit, input.CaretColor, input.CaretWidth,
                    input.ShowsState) = (area.Box, hint, typed, limit, Gold, 1.5f, false));
        }

        /// <summary>Answers the line that names the choice.</summary>
        public Label Summary(string heading)
        {
            node.Plate(16, "#10253B", "#2E4863");
            node.Placed("SelectionTitle", 18, 12, 354, 18).Readable(heading, 11, Font.Bold, Gold).CharacterSpacing = 8;
            return node.Placed("SelectionValue", 18, 32, 354, 26).Readable("", 16, Font.SemiBold, Color.White);
        }
    }
}
