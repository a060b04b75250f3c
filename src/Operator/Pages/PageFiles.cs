using System.Text;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>What a browser fetches beside a page: the style sheet and the app's pictures.</summary>
public sealed class PageFiles : IArea
{
    public const string Style = "page.css";

    public void Map(Desk desk)
    {
        desk.Get(Style, _ => Reply.File(Encoding.UTF8.GetBytes(Resource.Text(Style)), "text/css"), Access.Public);
        foreach (var folder in PagePictures.ArtFolders)
        {
            var pictures = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "Resources", folder));
            foreach (var file in pictures.Exists ? pictures.GetFiles("*.svg") : [])
                desk.Get($"art/{folder}/{file.Name}",
                    _ => Reply.File(File.ReadAllBytes(file.FullName), "image/svg+xml"), Access.Public);
        }
    }
}
