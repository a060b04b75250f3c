using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Our own list of folders and their pictures, for a machine whose system has no file dialog.</summary>
public sealed class PictureFolders : Component, IScreenOwner
{
    /// <summary>The newest of a folder; nobody looks through more.</summary>
    const int MostPictures = 200;

    static readonly string[] Kinds = [".png", ".jpg", ".jpeg"];

    /// <summary>Leaves out what is hidden and what the player may not open.</summary>
    static readonly EnumerationOptions OnShow = new();

    readonly List<Texture> thumbnails = [];
    Action<PhotoChoice>? asker;
    Label place = null!;
    Node list = null!;
    Routine? looking;

    public ScreenKind Screen => ScreenKind.Settings;

    static string FirstFolder
    {
        get
        {
            var pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);
            return Directory.Exists(pictures) ? pictures
                : Environment.GetFolderPath(Environment.SpecialFolder.UserProfile).Or(AppContext.BaseDirectory);
        }
    }

    /// <summary>Lets the player choose a picture: in the system's dialog or, where it has none, here.</summary>
    public static void Pick(Action<PhotoChoice> chosen) => App.Device.Photos.Pick(choice =>
    {
        if (choice.HasNoDialog)
            new Node(nameof(PictureFolders)).Layered(CanvasOrders.Page).Add<PictureFolders>(it => it.asker = chosen);
        else chosen(choice);
    });

    public bool StyleText(Label text) => true;

    protected override void OnWake()
    {
        var page = Node.DesignPage();
        (var title, place) = page.PageHeader("PicturesBack");
        title.Text = "Choose a picture";
        AsWritten(place);
        page.Child("PicturesBack")!.Get<Button>()!.Calling(GiveUp);
        list = page.PageBody("Pictures");
        App.Back.Add(this, BackRanks.Page, () =>
        {
            GiveUp();
            return true;
        });
        Show(new(FirstFolder));
    }

    protected override void OnDisable() => App.Back.Remove(this);

    protected override void OnDestroy()
    {
        Clear();
        // Who asked waits for an answer, and lets nobody else ask until then.
        Tell(default);
    }

    static List<T> Read<T>(Func<string, EnumerationOptions, IEnumerable<T>> entries)
    {
        try
        {
            return [.. entries("*", OnShow)];
        }
        catch (IOException)
        {
            // The folder went while it was on show.
            return [];
        }
    }

    static void AsWritten(Label label) =>
        (label.Verbatim, label.Markup, label.MaxLines, label.Overflow) = (true, false, 1, TextOverflow.Ellipsis);

    void GiveUp() => Choose(default);

    void Choose(PhotoChoice choice)
    {
        Node.Hidden().Destroy();
        Tell(choice);
    }

    void Tell(PhotoChoice choice)
    {
        (var told, asker) = (asker, null);
        told?.Invoke(choice);
    }

    void Show(DirectoryInfo folder)
    {
        Clear();
        list.GetAbove<ScrollView>()?.VerticalPosition = 1;
        place.Text = folder.FullName;
        if (folder.Parent is { } above)
            AddRow("FolderAbove", "Folder above", LegalPrototypeIcon.Kind.Back).Calling(() => Show(above));
        foreach (var inner in Read(folder.EnumerateDirectories).OrderBy(inner => inner.Name))
            AddRow(inner, LegalPrototypeIcon.Kind.Folder).Calling(() => Show(inner));
        var pictures = Read(folder.EnumerateFiles)
            .Where(file => Kinds.Contains(file.Extension, StringComparer.OrdinalIgnoreCase))
            .OrderByDescending(file => file.LastWriteTimeUtc).Take(MostPictures)
            .Select(file => (File: file, Row: AddRow(file, LegalPrototypeIcon.Kind.Picture))).ToList();
        foreach (var (file, row) in pictures) row.Calling(() => Choose(new(file.FullName)));
        if (pictures.Count == 0)
            list.Prose("NoPictures", "There are no pictures in this folder.", 14, Font.Regular, Muted);
        looking = Run(ShowThumbnails(pictures));
    }

    Button AddRow(FileSystemInfo entry, LegalPrototypeIcon.Kind icon)
    {
        var row = AddRow(entry.Name, entry.Name, icon);
        AsWritten(row.Node.Child("Title")!.Get<Label>()!);
        return row;
    }

    Button AddRow(string name, string text, LegalPrototypeIcon.Kind icon)
    {
        var row = list.Item(name).LinkRow(icon, text, "");
        row.Node.Child("Title")!.Box.Stretch(80, 15, 38, 15);
        return row;
    }

    IEnumerator ShowThumbnails(List<(FileInfo File, Button Row)> pictures)
    {
        foreach (var (file, row) in pictures)
        {
            var made = Task.Run(() => Thumbnail.Of(file.FullName));
            yield return made;
            if (made.Result is not { } image) continue;
            var texture = new Texture(image, file.Name);
            thumbnails.Add(texture);
            row.Node.Child("Icon")!.Hidden();
            row.Node.Hung("Thumbnail", Anchor.Left, new(10, 0), new(Thumbnail.Side)).Add<Picture>(shown =>
                (shown.Sprite, shown.TakesHits) = (new Sprite(texture), false));
        }
    }

    void Clear()
    {
        Stop(looking);
        foreach (var row in list.Children.ToList()) row.Hidden().Destroy();
        foreach (var texture in thumbnails) texture.Destroy();
        thumbnails.Clear();
    }
}
