namespace LudoMivel.Game;

/// <summary>Measures and places in the design units of the login screens: a column 430 wide, y downwards.</summary>
readonly record struct LoginColumn(float Unit)
{
    public const float Width = 430;

    public static LoginColumn In(Box safe) => new(Math.Min(safe.Width / Width, safe.Height / 480));

    /// <returns>Its lower edge.</returns>
    public float At(Box box, float x, float y, float width, float height)
    {
        ActivityPrototypeLayout.At(box, x, y, width, height, Unit);
        return y + height;
    }

    /// <summary>A text as high as it needs to be.</summary>
    /// <returns>Its lower edge.</returns>
    public float Flow(Label text, float x, float y, float width, float least = 0) =>
        At(text.Box, x, y, width, Math.Max(least, text.HeightAt(width * Unit) / Unit + 2));

    /// <summary>With a smallest size, it shrinks to fit.</summary>
    public void Size(Label text, float size, float smallest = 0) => text.TextStyle = text.TextStyle with
    {
        Size = size * Unit,
        MaxSize = size * Unit,
        MinSize = (smallest > 0 ? smallest : size) * Unit,
        AutoSize = smallest > 0,
    };

    public void Round(ProfileCardSurface surface) => surface.Radius = surface.PrototypeCssRadius * Unit;

    /// <summary>
    /// Sizes what a view scrolls through. It scrolls only where the room, in canvas units, is too small.
    /// </summary>
    public void Hold(ScrollView scroll, float width, float height, float room)
    {
        var content = scroll.Content!;
        scroll.Vertical = height * Unit > room + 0.1f;
        content.At(Anchor.TopLeft, new(0, scroll.Vertical ? content.Position.Y : 0), new Vector2(width, height) * Unit);
    }
}
