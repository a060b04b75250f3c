/*
 * Fills a gallery wall with the app's pictures, one shelf for each row of the folder table, then
 * one for emoji. The emoji shelf writes characters as text instead of showing the picture files.
 */
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>The artwork that ships with the app, folder by folder.</summary>
static class ArtShelves
{
    static readonly (string Title, string Folder, float Width, float Height)[] Folders =
    [
        ("Avatars", "Avatars", 180, 180), ("MrMivel and the brand", "Brand", 310, 310), ("Board", "Board", 130, 130),
        ("Modes", "Modes", 180, 180), ("Flags", "LudoMivelCountryFlags", 150, 100),
    ];

    public static void Build(Node wall)
    {
        foreach (var (title, folder, width, height) in Folders)
        {
            var shelf = new Shelf(wall, title, width, height);
            foreach (var path in App.Resources.Pictures(folder)) shelf.Place(Path.GetFileName(path)).Show(path);
        }
        var signs = new Shelf(wall, "Emoji and signs in a text", 80, 80);
        foreach (var path in App.Resources.Pictures("Emoji"))
        {
            var code = Path.GetFileName(path);
            // The file name is the code point in hex: "1F3B2" becomes 127922 and then one
            // character string. A name with an extension or with two joined codes would throw
            // here.
            var sign = char.ConvertFromUtf32(Convert.ToInt32(code, 16));
            signs.Place(code).Write(sign, 56, Font.Regular, AppVisualPalette.Text);
        }
    }
}
