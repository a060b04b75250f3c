namespace LudoMivel.Game;

/// <summary>The fills of an action button under the pointer, and the colour of its texts.</summary>
public readonly record struct ActionColors(Color Normal, Color Hover, Color Pressed, Color Text)
{
    public static readonly ActionColors Amber =
        new(Color.Hex("#FFB000"), Color.Hex("#FFC233"), Color.Hex("#F5A623"), Color.Hex("#111111"));
}
