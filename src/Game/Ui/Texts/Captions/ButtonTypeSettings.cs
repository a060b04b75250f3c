namespace LudoMivel.Game;

/// <summary>The font of button labels that no screen sets itself, and the look it is drawn with.</summary>
public sealed record ButtonTypeSettings(Font Inter, TextLook CleanMaterial)
{
    public static readonly ButtonTypeSettings Current = new(Font.SemiBold, TextLook.Plain);
}
