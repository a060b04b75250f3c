namespace LudoMivel.Game;

/// <summary>A sheet that rises from the bottom of the screen.</summary>
public class DrawerBase : ManagedView
{
    public float SlideSeconds { get; set; } = 0.28f;

    public float HiddenYOffset { get; set; } = -760;

    /// <summary>The button at "Header/CloseButton" unless set.</summary>
    [MayBeEmpty]
    public Button? CloseButton { get => field.OrNull(); set; }

    public string DrawerId => ViewId;

    protected override Vector2 HiddenPosition => new(0, HiddenYOffset);

    /// <summary>Offered: for a drawer that is built by code.</summary>
    public void SetDrawerId(string id) => ViewId = id;

    public void BindClose(DrawerManager? manager)
    {
        CloseButton ??= Node.MaybeChild("Header")?.MaybeChild("CloseButton")?.Get<Button>();
        CloseButton?.Clicked.RemoveAll();
        CloseButton?.Clicked.Add(() => manager.OrNull()?.CloseCurrent());
    }

    protected override IEnumerator Slide(Vector2 from, Vector2 to) =>
        UIEase.MoveAnchored(Box, from, to, FastNavigationMode.IsOn ? 0 : SlideSeconds, UIEase.OutQuad);
}
