namespace LudoMivel.Gallery;

/// <summary>Cards, pills, buttons and grounds.</summary>
static class SurfaceShelves
{
    static readonly SurfaceLook navy = SurfaceLook.Navy, gold = SurfaceLook.Gold, danger = SurfaceLook.Danger;

    public static void Build(Node wall)
    {
        var surfaces = new Shelf(wall, "Surfaces", 310, 130);
        foreach (var (name, look) in new[]
        {
            ("flat", navy), ("flat with shadow", navy with { Shadow = 1 }),
            ("raised 0.45", navy with { Depth = 0.45f }),
            ("raised 1", navy with { Depth = 1 }), ("action", gold with { Depth = 0.55f }),
            ("danger", danger with { Depth = 0.45f }), ("no rim", navy with { Rim = Color.Clear, Depth = 0.45f }),
            ("glass", navy with { Top = Color.White.WithAlpha(0.08f), Bottom = Color.White.WithAlpha(0.02f) }),
            ("pill", gold with { Radius = 100, Depth = 1 }),
        }) surfaces.Add<HomeReferenceSurface>(name, surface => surface.Look = look);

        var cards = new Shelf(wall, "Cards", 230, 110);
        Card("plain", _ => { });
        Card("hovered", card => card.Hovered = true);
        Card("gold", card => card.Gold = true);
        Card("gold, pressed", card => card.Gold = card.Pressed = true);
        Card("pressed", card => card.Pressed = true);
        Card("tone green", card => (card.Semantic, card.Tone) = (true, ActivityPrototypeLayout.Green));
        Card("tone red", card => (card.Semantic, card.Tone) = (true, ActivityPrototypeLayout.Red));
        Card("prototype", card => card.Prototype = true);
        Card("prototype, hovered", card => card.Prototype = card.Hovered = true);
        Card("prototype, gold", card => card.Prototype = card.Gold = true);
        Card("prototype, pressed", card => card.Prototype = card.Pressed = true);
        Card("flat pill", card => (card.Prototype, card.Depth, card.Radius) = (true, 0, 60));

        var buttons = new Shelf(wall, "Buttons that answer to the pointer", 310, 120);
        Button(buttons.Place("raised"), Color.Hex("#1B3757"));
        Button(buttons.Place("raised, gold"), Color.Hex("#E6CC80"));
        Button(buttons.Place("locked"), Color.Hex("#1B3757")).Interactable = false;
        Outlined(buttons.Place("outline"));
        Pressed(buttons.Place("card"));
        buttons.Add<MoreDotsGraphic>("more", dots => dots.Color = AppVisualPalette.Text);

        var grounds = new Shelf(wall, "Grounds and ornaments", 310, 180);
        grounds.Add<LudoMivelAAAHomeVerticalGradient>("vertical",
            g => (g.TopColor, g.BottomColor) = (navy.Rim, navy.Bottom));
        grounds.Add<LudoMivelAAAHomeMultiStopAngularGradient>("three colours", _ => { });
        grounds.Add<LudoMivelAAAHomeMultiStopAngularGradient>("to the right",
            g => (g.AngleDegrees, g.Stop1) = (90, 0.2f));
        foreach (var shape in Enum.GetValues<ProfilePrototypeGraphic.Shape>())
            if (shape >= ProfilePrototypeGraphic.Shape.HeroRings) Ornament(grounds.Place($"{shape}"), shape);

        void Card(string name, Action<ProfileCardSurface> setUp) => cards.Add(name, setUp);
    }

    static Button Button(Node node, Color fill)
    {
        node.Add<Picture>().Color = fill;
        node.Get<Picture>()!.Tint = Color.Clear;
        var button = node.Add<Button>(b => b.ShowsState = false);
        ActivityRaisedFace.Attach(node, follow: true);
        Caption(node, fill.R > 0.5f ? AppVisualPalette.Ink : AppVisualPalette.Text);
        return button;
    }

    static void Outlined(Node node)
    {
        node.Surface(navy with { Depth = 0.45f }, takesHits: true);
        node.Add<Button>();
        node.Hung("Arrow", Anchor.Right, new(-24, 0), new(64))
            .Add<HomeReferenceIcon>(icon =>
                (icon.Shows, icon.ArrowDepth, icon.TakesHits) = (HomeIcon.Kind.Arrow, 1, false));
        node.Add<HomeReferenceHoverOutline>();
        node.Filled("Label", right: 70).Write("Play now", 36, Font.Bold, AppVisualPalette.Text);
    }

    static void Pressed(Node node)
    {
        var face = node.Add<ProfileCardSurface>(card => card.Prototype = true);
        node.Add<Button>(b => b.ShowsState = false);
        node.Add<CardPressFeedback>().Face = face;
        Caption(node, AppVisualPalette.Text);
    }

    static void Caption(Node node, Color color) => node.Filled("Label").Write("Play now", 36, Font.Bold, color);

    static void Ornament(Node node, ProfilePrototypeGraphic.Shape shape)
    {
        var isOnCard = CardRings.For(shape) is not null;
        if (isOnCard) node.Surface(navy with { Radius = 15, Top = Color.Hex("#0F2542") });
        node.Filled("Ornament")
            .Add<ProfilePrototypeGraphic>(art => (art.Shows, art.Color) = (shape, AppVisualPalette.Muted));
    }
}
