namespace LudoMivel.Game;

/// <summary>What the components that colour a sub-mode's tab have in common.</summary>
public abstract class ClassicSwitch : PointerAware
{
    protected Picture? Background => Get<Button>()?.TargetGraphic as Picture ?? Get<Picture>();

    /// <summary>The text named after the tab, else the first that is no icon.</summary>
    protected Label? Caption => field = field.OrNull() ?? Node.MaybeChild(Node.Name + "Text")?.Get<Label>()
        ?? Node.AllBelow<Label>(inactive: true).Find(text => !text.Node.Name.HoldsAny(["icon"]));

    protected bool IsHovered => IsInside && IsInteractable;
    protected bool IsDown => IsPressed && IsInteractable;

    bool IsInteractable => Get<Button>()?.Interactable != false;

    public abstract void Apply();

    protected override void OnLateUpdate()
    {
        if (Node.IsShown) Apply();
    }

    protected override void ShowState()
    {
        if (IsActiveAndEnabled) Apply();
    }
}
