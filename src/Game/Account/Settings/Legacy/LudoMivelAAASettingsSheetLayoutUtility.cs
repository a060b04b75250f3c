namespace LudoMivel.Game.Legacy;

/// <summary>Lays out and measures the older panel's action sheet. Not built yet.</summary>
public static class LudoMivelAAASettingsSheetLayoutUtility
{
    public static void ApplyActionSheetLayout(Node root, string key) { }

    public static float MeasurePreferredSheetHeight(Box sheet, string key) => sheet.Height;
}
