/*
 * Gives the older start pages one palette and a few small builders, where Page makes the canvas
 * with sound and input, and Glow, Pill, Line and Heading dress a node that the caller has already
 * placed.
 */
namespace LudoMivel.Gallery;

/// <summary>What the older pages between splash and home are built of, 1080 units wide.</summary>
static class OlderStartWords
{
    public static readonly Color Night = Color.Hex("#0B0714"), Plate = Color.Hex("#1C1430");
    public static readonly Color Gold = Color.Hex("#FFD634");
    public static readonly Color Soft = Color.Hex("#BDB3D0"), Dark = Color.Hex("#161000");

    /// <summary>A tappable canvas over a plain "Background", which the kit's passes leave alone.</summary>
    public static Node Page(string name, Color? background = null)
    {
        // Sound and input are set up here, so a page made straight from Stage.Canvas has to see to
        // them itself.
        SceneSound.Carry();
        Stage.Input();
        var canvas = Stage.Canvas(name).Carrying<FitWholePage>().Carrying<SelfStyled>();
        canvas.Filled("Background").Tint(background ?? Night);
        return canvas;
    }

    /// <summary>
    /// The colour tints a radial image, so its alpha sets the strength: 0.05 gives a faint sweep,
    /// 0.25 a clear halo.
    /// </summary>
    public static Picture Glow(Node node, Color color)
    {
        var glow = node.Show("LudoMivel/AAAHomeUI/aaa_radial_128");
        glow.Color = color;
        return glow;
    }

    /// <summary>
    /// The flag changes face and letters together, which keeps dark words on gold and white ones on
    /// Plate.
    /// </summary>
    public static Button Pill(Node node, string text, bool gold = false, string textName = "Label", float size = 38)
    {
        node.Tint(gold ? Gold : Plate, 28);
        node.Filled(textName, 16, 4, 16, 4).Say(text, size, Font.Bold, gold ? Dark : Color.White);
        return node.Tappable();
    }

    public static Label Line(Node node, string text, float size, TextAlign align = TextAlign.Center) =>
        node.Say(text, size, Font.Regular, Soft, align);

    public static Label Heading(Node node, string text, float size, TextAlign align = TextAlign.Center) =>
        node.Say(text, size, Font.Bold, Color.White, align);

    /// <summary>
    /// Takes the name without its folder, so "whoosh" becomes "Sounds/whoosh". The result may be
    /// null.
    /// </summary>
    public static SoundClip? Clip(string name) => App.Resources.Sound("Sounds/" + name);
}
