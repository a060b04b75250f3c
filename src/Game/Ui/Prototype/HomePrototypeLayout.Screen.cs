namespace LudoMivel.Game;

// Lays rectangles over the phone's screen, whatever they hang below.
public sealed partial class HomePrototypeLayout
{
    /// <summary>Over the part of the screen that no notch covers.</summary>
    public static void PhysicalSafe(Box? rect) => Cover(rect, SafeArea);

    /// <summary>Over the whole screen.</summary>
    public static void CanvasBounds(Box? rect) => Cover(rect, WholeScreen);

    /// <summary>In units of the screen; a machine that reports none has nothing to avoid.</summary>
    internal static Rect SafeArea => App.Screen.SafeArea is { Width: > 0, Height: > 0 } area ? area : WholeScreen;

    static Rect WholeScreen => new(Vector2.Zero, App.Screen.Size);

    static void Cover(Box? rect, Rect screen)
    {
        if (rect?.Parent is not { } parent) return;
        var (min, max) = (parent.FromScreen(screen.Min), parent.FromScreen(screen.Max));
        rect.At(Vector2.Zero, min - parent.Rect.Min, max - min);
        rect.Scale = Vector2.One;
    }
}
