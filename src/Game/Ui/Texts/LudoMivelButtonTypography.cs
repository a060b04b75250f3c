namespace LudoMivel.Game;

/// <summary>The fonts and colours of labels on buttons.</summary>
public static class LudoMivelButtonTypography
{
    public static void ApplyFont(Label text) { }

    public static bool HasGoldFill(Button button, Label text) => false;
}
