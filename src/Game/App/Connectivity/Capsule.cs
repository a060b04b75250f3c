namespace LudoMivel.Game;

/// <summary>The shape with round ends that the pill and the network card are made of.</summary>
static class Capsule
{
    static Sprite Sprite => LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(15);

    public static void Stretch(Picture? picture)
    {
        if (picture != null) (picture.Sprite, picture.Mode, picture.TakesHits) = (Sprite, PictureMode.Sliced, false);
    }

    public static void Dot(Picture? picture)
    {
        if (picture == null) return;
        (picture.Sprite, picture.Mode) = (Sprite, PictureMode.Simple);
        (picture.KeepAspect, picture.TakesHits) = (true, false);
    }
}
