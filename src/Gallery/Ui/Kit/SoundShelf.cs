namespace LudoMivel.Gallery;

/// <summary>A button for every clip that ships with the app, and for the clicks that older buttons had.</summary>
static class SoundShelf
{
    public static void Build(Node wall)
    {
        var speaker = wall.Add<SoundSource>();
        var shelf = new Shelf(wall, "Sounds: tap to hear", 180, 90);
        foreach (var path in App.Resources.Sounds("Sounds"))
            Key(shelf, Path.GetFileName(path)).Clicked.Add(() => Play(path));

        var older = new Shelf(wall, "Older clicks", 180, 90);
        var own = Key(older, "With its own clip");
        own.Clicked.Add(own.Node.Add<ButtonSound>(sound =>
            (sound.AudioSource, sound.ClickSound) = (speaker, App.Resources.Sound("Sounds/click"))).PlayClick);
        Key(older, "Of the home scene").Node.Add<LudoMivelHomeSceneButtonSfxHook>();

        void Play(string path)
        {
            speaker.Clip = App.Resources.Sound(path);
            speaker.Play();
        }
    }

    static Button Key(Shelf shelf, string name)
    {
        var node = shelf.Place(name);
        var face = node.Add<ProfileCardSurface>();
        node.Filled("Icon", 0, 16, 0, 16).Add<SettingsFullPageIcon>(icon =>
            (icon.Shows, icon.Color) = (SettingsFullPageIcon.Kind.Sound, AppVisualPalette.GoldRim));
        var button = node.Add<Button>(added => added.ShowsState = false);
        node.Add<PrototypeButtonFace>(shown => shown.Face = face);
        return button;
    }
}
