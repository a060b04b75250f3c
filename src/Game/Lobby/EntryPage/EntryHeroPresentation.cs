namespace LudoMivel.Game;

/// <summary>Gives an entry page its final places and colours: by its layout, or else by the older fractions.</summary>
[Single]
public sealed partial class EntryHeroPresentation : Component, IGameModePage, IHeaderSource
{
    public GameModePrototypeLayout? Prototype { get; set; }
    public EntryReferenceView? View { get; set; }
    public Label? Title { get; set; }
    public Label? Subtitle { get; set; }
    public Box? Art { get; set; }

    public Header? Header => Title != null && View != null ? new(Title.Box, null, View.Back?.Box) : null;

    public void Apply()
    {
        if (View == null) return;
        if (Prototype is { Enabled: true } layout) layout.Apply();
        else PlaceByFractions(View);
    }

    protected override void OnEnable()
    {
        App.Frame.BeforeDraw += ApplyTextColors;
        OnLateUpdate();
    }

    protected override void OnDisable() => App.Frame.BeforeDraw -= ApplyTextColors;

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        Apply();
        ApplyTextColors();
    }
}
