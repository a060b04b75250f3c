using static LudoMivel.Game.LudoMivelAAAHomeUiSpriteUtility;

namespace LudoMivel.Gallery;

/// <summary>The white sprites that screens tint, at the sizes of cards and of pills.</summary>
static class SpriteShelves
{
    public static void Build(Node wall)
    {
        var cards = new Shelf(wall, "Rounded sprites on cards", 310, 200);
        var pills = new Shelf(wall, "The same at 65 units of height", 230, 65);
        foreach (var (name, sprite) in new[]
        {
            ("default", GetRoundSlicedSprite()),
            ("mode card 31.5", GetRoundSlicedSprite(31.5f)),
            ("mode pill 222.75", GetRoundSlicedSprite(222.75f)),
            ("home 8", GetHomeRoundSlicedSprite(8)),
            ("home 18", GetHomeRoundSlicedSprite(18)),
            ("hard", GetHardRoundSlicedSprite(16)),
        })
        {
            Show(cards, name, sprite, AppVisualPalette.BlueRim);
            Show(pills, name, sprite, AppVisualPalette.GoldTop);
        }

        var icons = new Shelf(wall, "Icon sprites", 110, 110);
        foreach (var (name, sprite) in new[]
        {
            ("history", GetHistoryIconSprite()), ("play", GetPlayIconSprite()),
            ("players", GetPlayersIconSprite()), ("clock", GetClockIconSprite()),
            ("bolt", GetBoltIconSprite()), ("chevron", GetChevronIconSprite()),
            ("globe", GetGlobeIconSprite()), ("star", GetStarIconSprite()),
            ("soft circle", GetSoftCircleSprite()), ("circle", GetAuthoredCircleSprite()),
        }) Show(icons, name, sprite, AppVisualPalette.GoldRim);
    }

    static void Show(Shelf shelf, string name, Sprite? sprite, Color color) => shelf.Add<Picture>(name, picture =>
    {
        (picture.Sprite, picture.Color) = (sprite, color);
        picture.Mode = sprite is { Border.IsNone: false } ? PictureMode.Sliced : PictureMode.Simple;
    });
}
