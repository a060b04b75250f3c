namespace LudoMivel.Gallery;

/// <summary>Texts by what they are for, and on buttons.</summary>
static class TextShelves
{
    public static void Build(Node wall)
    {
        var roles = new Shelf(wall, "Texts", 310, 80);
        foreach (var role in Enum.GetValues<AppTextRole>()) Write(roles.Place($"{role}"), role, AppTextColor.Text);
        Write(roles.Place("Muted"), AppTextRole.Body, AppTextColor.Muted);
        Write(roles.Place("Gold"), AppTextRole.Body, AppTextColor.Gold);
        var button = roles.Place("On gold");
        var face = button.Filled("Face").Surface(SurfaceLook.GoldButton);
        button.Add<Button>(control => (control.TargetGraphic, control.ShowsState) = (face, false));
        Write(button.Filled("Caption"), AppTextRole.Button, AppTextColor.OnFace);
    }

    static void Write(Node node, AppTextRole role, AppTextColor color)
    {
        node.Write("Play 25 D", 20, Font.Bold, Color.White);
        node.Add<AppTextStyle>(style => (style.Role, style.ColorMode) = (role, color));
    }
}
