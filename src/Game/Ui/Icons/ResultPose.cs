namespace LudoMivel.Game;

/// <summary>How MrMivel takes a result: the five parts of the picture "Results/stage".</summary>
public sealed record ResultPose(float X, float Y, float Width, float Height)
{
    const float PictureWidth = 2172, PictureHeight = 724;

    public static readonly ResultPose
        Victory = new(12, 114, 422, 481), Defeat = new(446, 152, 415, 433), Draw = new(869, 227, 434, 332),
        Refund = new(1303, 154, 434, 437), Cup = new(1738, 112, 434, 492);

    public static Texture? Picture => App.Resources.Texture("Results/stage");

    /// <summary>In shares of the whole picture, from its lower left corner.</summary>
    public Rect Part => new(
        X / PictureWidth, 1 - (Y + Height) / PictureHeight, Width / PictureWidth, Height / PictureHeight);

    public float Ratio => Width / Height;
}
