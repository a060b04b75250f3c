namespace LudoMivel.Gallery;

/// <summary>The movements of home and of the modes; most would keep a live screen drawing for nothing.</summary>
static class MotionShelves
{
    static readonly Color Gold = AppVisualPalette.GoldTop;

    public static void Build(Node wall)
    {
        var glows = new Shelf(wall, "Glows that breathe", 220, 220);
        Glow(glows, "SoftGlow").Add<LudoMivelAAAHomeSoftGlow>();
        Glow(glows, "ArtboardGlowPulse").Add<LudoMivelAAAHomeArtboardGlowPulse>();
        Glow(glows, "BrandPulse").Add<LudoMivelAAAHomeBrandPulse>(pulse => pulse.Glow = pulse.Get<Picture>());

        var art = new Shelf(wall, "Art that moves", 220, 220);
        Art(art, "HeroBreath", "Heroes/gift").Add<LudoMivelAAAHomeHeroBreath>();
        Art(art, "FloatRotate", "Modes/coin").Add<LudoMivelAAAHomeFloatRotate>();
        Art(art, "MascotFloat", "Brand/mivelWelcome").Add<LudoMivelAAAHomeMascotFloatFx>();
        Art(art, "Elite's hero board", "Modes/elite").Add<LudoMivelAAAEliteHeroBoardMotionFX>();

        var presses = new Shelf(wall, "Presses", 300, 100);
        Pressed<LudoMivelAAAButtonFX>(presses, "Plain shrink");
        Pressed<LudoMivelAAAHomeMenuButtonFX>(presses, "Menu button");
        Pressed<LudoMivelAAAClassicCtaColorStateV2>(presses, "Classic's action");
        var cold = presses.Place("HomePremiumInteraction").Filled("Cold").Show("Modes/elite", takesHits: true);
        cold.Node.Tappable().ShowsState = false;
        cold.Node.Add<HomePremiumInteraction>().Face = cold;

        EliteTiers(new Shelf(wall, "Elite's tiers without a colour state: tap one", 300, 130));
        var corner = new Shelf(wall, "Elite's round button", 300, 300).Place("Over home, it opens Play Free");
        var round = corner.Item(EliteFloatingButton.Name).Tappable().Node;
        round.Filled("Label").Write(">", 42, Font.Bold, Color.White);
        EliteFloatingButton.Polish(round);

        var sections = new Shelf(wall, "Home's entrance: tap to see it again", 300, 100);
        var entrance = wall.Add<LudoMivelHomeCinematicController>();
        foreach (var name in (string[])["Wallet", "Hero", "Games"])
        {
            var button = sections.Place(name).Button(SurfaceLook.Navy, name).Calling(entrance.Play);
            entrance.Sections.Add(button.Box);
        }
        var row = new Shelf(wall, "The same for all children: tap one", 948, 100).Place("CinematicHomeAnimator")
            .Row(24, expand: true);
        foreach (var name in (string[])["Header", "Cards", "Footer"])
            row.Item(name).Share(1).Button(SurfaceLook.Navy, name)
                .Calling(() => row.Get<LudoMivelCinematicHomeAnimator>()!.Play());
        row.Add<LudoMivelCinematicHomeAnimator>();
    }

    static void EliteTiers(Shelf shelf)
    {
        List<Button> cards = [];
        foreach (var fee in (string[])["D100", "D250", "D500"])
        {
            // Under this name a tier knows its mode's accent.
            var card = shelf.Place(fee).Filled("EliteDuelEntryGrid")
                .PlainButton("EliteEntry", fee, AppVisualPalette.NavyTop);
            card.Node.Hung("EliteEntryCheck", Anchor.TopRight, new(-14), new(36)).Tint(Color.White, corner: 18);
            cards.Add(card.Calling(() => Choose(card)));
        }
        Choose(cards[0]);

        void Choose(Button chosen)
        {
            foreach (var card in cards) ElitePlainCard.Style(card, card == chosen, duel: true, keepsFill: true);
        }
    }

    static Node Glow(Shelf shelf, string name)
    {
        var picture = shelf.Place(name).Tint(Gold.WithAlpha(0.15f));
        picture.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite();
        return picture.Node;
    }

    static Node Art(Shelf shelf, string name, string path) =>
        shelf.Place(name).Filled("Art", 20, 20, 20, 20).Show(path).Node;

    static T Pressed<T>(Shelf shelf, string text) where T : Component, new() =>
        shelf.Place(typeof(T).Name.Replace("LudoMivelAAA", ""))
            .PlainButton(text, text, AppVisualPalette.NavyTop).Node.Add<T>();
}
