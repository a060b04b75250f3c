using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

static class PictureExhibits
{
    public static void Simple(Node frame) => Exhibit.Put(frame, Exhibit.Quarters, 200, 200);

    public static void Proportions(Node frame) => Exhibit.Put(frame, Exhibit.Quarters, 200, 200).KeepAspect = true;

    public static void Sliced(Node frame) => Exhibit.Put(frame, Exhibit.Round, 200, 120, Exhibit.Gold);

    public static void TooSmall(Node frame)
    {
        Exhibit.Put(frame, Exhibit.Round, 200, 24, Exhibit.Green, new Vector2(0, 40));
        Exhibit.Put(frame, Exhibit.Round, 200, 60, Exhibit.Blue, new Vector2(0, -30)).PixelsPerUnitMultiplier = 3;
    }

    public static void FilledAcross(Node frame)
    {
        Exhibit.Put(frame, Exhibit.Round, 200, 40, Exhibit.Blue.WithAlpha(0.3f));
        var bar = Exhibit.Put(frame, null, 200, 40, Exhibit.Gold);
        (bar.Mode, bar.Fill) = (PictureMode.FilledAcross, 0.6f);
    }

    public static void FilledAround(Node frame)
    {
        var clock = Exhibit.Put(frame, Exhibit.Quarters, 200, 200);
        (clock.Mode, clock.Fill, clock.FillStart) = (PictureMode.FilledAround, 0.7f, FillStart.Top);
    }

    public static void Coin(Node frame)
    {
        for (var i = 0; i < 4; i++)
            Exhibit.Put(frame, Exhibit.Quarters, 90, 90, offset: new Vector2(i % 2 * 100 - 50, 50 - i / 2 * 100))
                .Box.Rotation = new Vector3(0, i * 60, 0);
    }

    public static void Turned(Node frame) => Exhibit.Put(frame, Exhibit.Quarters, 150, 150).Box.Turn = 30;
}
