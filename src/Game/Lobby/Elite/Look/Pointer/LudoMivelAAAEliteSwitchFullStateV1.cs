namespace LudoMivel.Game;

/// <summary>Has the last word, every frame, on the colours of one of Elite's two tabs.</summary>
[Single, Order(26000)]
public sealed class LudoMivelAAAEliteSwitchFullStateV1 : PointerAware
{
    static readonly Color Ink = Color.Hex("#111111");

    public SwitchRole Role;
    public (Color Background, Color Text)
        Normal = (Color.Hex("#0C0C0C"), Color.White), Hover = (Color.Hex("#221A00"), Ink),
        Pressed = (Color.Hex("#F5A623"), Ink), Active = (Color.Hex("#FFD400"), Ink),
        ActiveHover = (Color.Hex("#FFC400"), Ink);

    readonly ShownHero hero = new("Elite");
    Label? label;

    public enum SwitchRole { Duel, Arena }

    bool IsActiveMode => hero.IsArena(Node) == (Role == SwitchRole.Arena);

    protected override void OnLateUpdate()
    {
        if (Node.IsShown) ShowState();
    }

    protected override void ShowState()
    {
        if (!IsActiveAndEnabled) return;
        if (label == null) label = FindLabel();
        var (fill, ink) = IsPressed ? Pressed
            : IsActiveMode ? IsInside ? ActiveHover : Active
            : IsInside ? Hover : Normal;
        if ((Get<Button>()?.TargetGraphic as Picture ?? Get<Picture>()) is { } face) face.Color = fill;
        if (label != null) label.Color = ink;
    }

    Label? FindLabel() => Node.MaybeBelow($"Elite{Role}SwitchText")?.Get<Label>()
        ?? Node.AllBelow<Label>(inactive: true)
            .Find(text => !text.Node.Name.Contains("Icon", StringComparison.OrdinalIgnoreCase));
}
