/*
 * Shows one sample text in the app's text styles on a gallery shelf. Build goes through the roles
 * in one colour, then two more colours in one role, and ends with a caption on a gold button.
 * Write makes the samples.
 */
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Texts by what they are for, and on buttons.</summary>
static class TextShelves
{
    public static void Build(Node wall)
    {
        var roles = new Shelf(wall, "Texts", 310, 80);
        // The cells come from the enum, so a new role gets its own sample without a change here.
        foreach (var role in Enum.GetValues<AppTextRole>()) Write(roles.Place($"{role}"), "Play 25 D", role, AppTextColor.Text);
        foreach (var color in new[] { AppTextColor.Muted, AppTextColor.Gold }) Write(roles.Place($"{color}"), "Play 25 D", AppTextRole.Body, color);
        var button = roles.Place("On gold");
        button.Add<ProfileCardSurface>(card => card.Gold = true);
        button.Add<Button>(control => control.ShowsState = false);
        button.Filled("Face").Add<HomeReferenceSurface>(face => (face.Top, face.Bottom, face.Rim) = (AppVisualPalette.GoldTop, AppVisualPalette.GoldBottom, Color.Clear));
        Write(button.Filled("Caption"), "Play 25 D", AppTextRole.Button, AppTextColor.OnFace);
    }

    static void Write(Node node, string text, AppTextRole role, AppTextColor color)
    {
        // This makes the label with a plain look; the style added next carries the role and
        // colour.
        node.Write(text, 20, Font.Bold, Color.White);
        node.Add<AppTextStyle>(style => (style.Role, style.ColorMode) = (role, color));
    }
}
