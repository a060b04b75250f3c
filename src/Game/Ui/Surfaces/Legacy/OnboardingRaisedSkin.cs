namespace LudoMivel.Game.Legacy;

/// <summary>Colours the raised surface of a country's card like the card, and that of a button gold or grey.</summary>
[Order(55000)]
public sealed class OnboardingRaisedSkin : Component
{
    static readonly SurfaceLook Off =
        SurfaceLook.Gold with { Top = Color.Hex("#BDB9A4"), Bottom = Color.Hex("#8B846D") };

    [MayBeEmpty] public IRaisedCard? Card { get; set; }
    [MayBeEmpty] public Button? Button { get; set; }
    public HomeReferenceSurface? Surface { get; set; }

    public void Refresh()
    {
        var look = Button == null || Button.IsInteractable ? SurfaceLook.Gold : Off;
        if (Card?.Background.OrNull()?.Color.WithAlpha(1) is { } top)
            look = new(top, top.Times(0.76f), Card.SelectionOutline.OrNull()?.Color ?? Card.NormalBorder, look.Radius);
        Surface.OrNull()?.Paint(look);
    }

    protected override void OnLateUpdate() => Refresh();
}
