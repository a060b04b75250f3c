namespace LudoMivel.Gallery;

/// <summary>A button for every clip that ships with the app.</summary>
static class SoundShelf
{
    public static void Build(Node wall)
    {
        var speaker = wall.Add<SoundSource>();
        var shelf = new Shelf(wall, "Sounds: tap to hear", 180, 90);
        foreach (var path in App.Resources.Sounds("Sounds"))
        {
            var node = shelf.Place(Path.GetFileName(path));
            var face = node.Add<ProfileCardSurface>();
            node.Filled("Icon", 0, 16, 0, 16).Add<SettingsFullPageIcon>(icon =>
                (icon.Shows, icon.Color) = (SettingsFullPageIcon.Kind.Sound, AppVisualPalette.GoldRim));
            node.Add<Button>(button => button.ShowsState = false).Clicked.Add(() => Play(path));
            node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        }

        void Play(string path)
        {
            speaker.Clip = App.Resources.Sound(path);
            speaker.Play();
        }
    }
}
