namespace LudoMivel.Engine;

/// <summary>A typeface family at one weight, with the look its texts have unless they choose another.</summary>
public sealed record Font(string Family, int Weight = 400)
{
    public const string Roboto = "Roboto";

    public static readonly Font Regular = new(Roboto);
    public static readonly Font Medium = new(Roboto, 500);
    public static readonly Font SemiBold = new(Roboto, 600);
    public static readonly Font Bold = new(Roboto, 700);
    public static readonly Font Black = new(Roboto, 900);

    public TextLook Look { get; init; } = TextLook.Plain;
}
