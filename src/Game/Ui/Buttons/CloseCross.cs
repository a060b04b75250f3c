namespace LudoMivel.Game;

/// <summary>The cross that closes a sheet, alike on all of them.</summary>
public static class CloseCross
{
    /// <summary>As large as a fingertip: in design units, and on a canvas 1080 wide.</summary>
    public const float Side = 44, CanvasSide = 110;

    /// <summary>Draws it on whatever face the button has.</summary>
    public static Node Crossed(this Node button) =>
        button.Between("Cross", 0.25f, 0.25f, 0.75f, 0.75f).Add<ActivityPrototypeIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) =
            (ActivityPrototypeIcon.Kind.Close, ActivityPrototypeLayout.Gold, false)).Node.Parent!;
}
