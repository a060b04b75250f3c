/*
 * Lays out the shipped pictures on a wall, with one shelf per folder, then photos in frames and
 * the emoji as text. Build reads the folders through App.Resources, so a picture added to a listed
 * folder turns up without a change here. Photos covers the frame shapes and the case without a
 * photo.
 */
namespace LudoMivel.Gallery;

/// <summary>The artwork that ships with the app, folder by folder.</summary>
static class ArtShelves
{
    /// <summary>
    /// Width and height are the size of one place on the shelf, chosen per folder.
    /// </summary>
    static readonly (string Title, string Folder, float Width, float Height)[] Folders =
    [
        ("Avatars", "Avatars", 180, 180), ("MrMivel and the brand", "Brand", 310, 310), ("Board", "Board", 130, 130),
        ("Modes", "Modes", 180, 180), ("Heroes", "Heroes", 480, 300),
        ("Hero cards", "LudoMivel/ClassicHeroCards", 480, 300), ("Flags", "LudoMivelCountryFlags", 146, 97),
    ];

    public static void Build(Node wall)
    {
        foreach (var (title, folder, width, height) in Folders)
        {
            var shelf = new Shelf(wall, title, width, height);
            foreach (var path in App.Resources.Pictures(folder)) shelf.Place(Path.GetFileName(path)).Show(path);
        }
        Photos(new Shelf(wall, "Photos in their frames", 180, 180));
        var signs = new Shelf(wall, "Emoji and signs in a text", 80, 80);
        foreach (var path in App.Resources.Pictures("Emoji"))
        {
            var code = Path.GetFileName(path);
            // The file name is the sign's code point in hexadecimal: "1f3c6" becomes U+1F3C6, the
            // trophy. A name that is not a single such number, for example one with a dash, makes
            // the conversion throw and ends Build.
            var sign = char.ConvertFromUtf32(Convert.ToInt32(code, 16));
            signs.Place(code).Write(sign, 56, Font.Regular, AppVisualPalette.Text);
        }
    }

    static void Photos(Shelf shelf)
    {
        foreach (var (name, radius, photo) in new (string, float, string?)[]
        {
            ("round", 90, "Avatars/avatar_5"), ("rounded", 44, "Avatars/avatar_8"),
            ("wide", 44, "LudoMivelCountryFlags/za"), ("tall", 90, "Brand/mivelWelcome"), ("none", 90, null),
        })
        {
            var frame = shelf.Place(name);
            frame.Surface(SurfaceLook.Navy with { Rim = AppVisualPalette.GoldRim, Radius = radius });
            var initials = frame.Filled("Initials").Write("AJ", 64, Font.Bold, AppVisualPalette.GoldRim);
            // The photo layer is inset by 3, which leaves the golden rim in view. For "none" the
            // sprite is null, so there are only the initials to show.
            LudoMivelAvatarRuntime.Apply(LudoMivelAvatarRuntime.EnsurePhotoLayer(frame, "Photo", inset: 3), initials,
                photo is null ? null : Art.Sprite(photo));
        }
    }
}
