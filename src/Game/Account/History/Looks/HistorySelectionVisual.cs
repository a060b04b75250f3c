namespace LudoMivel.Game;

/// <summary>Holds a control gold while it is chosen and dark otherwise, unless another owner has its look.</summary>
/// <param name="lockedAlpha">Of the labels, while it is neither chosen nor usable.</param>
public abstract class HistorySelectionVisual(string inactiveBackground, string inactiveText, float lockedAlpha = 1)
    : Component, ISelectedLook, IBeforeDraw
{
    static readonly Color ActiveText = Color.Hex("#0F0B02");

    readonly Color background = Color.Hex(inactiveBackground), text = Color.Hex(inactiveText);

    public bool IsSelected { get; private set; }

    public void SetSelected(bool value)
    {
        var isNew = IsSelected != value;
        IsSelected = value;
        ApplyVisual(isNew);
    }

    public void BeforeDraw() => ApplyVisual(isNew: false);

    protected override void OnEnable() => BeforeDrawPass.Join(this);

    protected override void OnDisable() => BeforeDrawPass.Leave(this);

    void ApplyVisual(bool isNew)
    {
        if (ActivityPrototypeLayout.Owns(Node)) return;
        if (Get<LudoMivelHistoryControl3D>() is { } depth)
        {
            if (depth.IsSelected != IsSelected) depth.SetSelected(IsSelected);
            return;
        }
        var button = Get<Button>();
        (button?.TargetGraphic ?? Get<Graphic>())?.Color =
            IsSelected ? LudoMivelAAAHistoryButtonFx.BrandGold : background;
        var ink = IsSelected ? ActiveText : text.WithAlpha(button is { Interactable: false } ? lockedAlpha : 1);
        foreach (var label in Node.EachBelow<Label>(inactive: true)) LabelInk.Ask(label, ink, isNew);
        Node.GetOrAdd<LudoMivelAAAHistoryButtonFx>().SetActiveState(IsSelected);
    }
}
