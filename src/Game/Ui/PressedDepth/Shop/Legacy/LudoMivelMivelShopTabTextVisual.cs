/*
 * Chooses one font colour from the pointer, the button and the shown page, and asks LabelInk to
 * put it on the tab's labels. A state change asks for it as new; with the lock on, each late
 * update repeats it.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Holds the colour of the labels on a tab of the coin shop.</summary>
[Single, Order(32500), Needs(typeof(Button))]
public sealed class LudoMivelMivelShopTabTextVisual : PointerAware
{
    readonly ShopTabPage page = new();
    readonly List<Label> labels = [];

    public Color ActiveFontColor { get; set; } = Color.Black;
    public Color HoverFontColor { get; set; } = Color.Black;
    public Color PressedFontColor { get; set; } = Color.Black;
    public Color IdleFontColor { get; set; } = Color.White;

    public bool LockFontColorAtRuntime { get; set; } = true;

    /// <summary>
    /// An object without a page gives null, which counts as not active.
    /// </summary>
    public bool IsActiveTab => page.IsShown(Node) == true;

    protected override void OnEnable()
    {
        // Makes the next pass collect again, so texts added in the meantime are included.
        labels.Clear();
        base.OnEnable();
    }

    protected override void OnLateUpdate()
    {
        if (LockFontColorAtRuntime) ApplyCurrentState(isNew: false);
    }

    protected override void ShowState() => ApplyCurrentState(isNew: true);

    void ApplyCurrentState(bool isNew)
    {
        if (labels.Count == 0) Node.CollectBelow(labels, inactive: true);
        var isUsable = Get<Button>() is not { Interactable: false };
        // The order matters: an active tab keeps its colour under the pointer, and only a press
        // overrides it.
        var color = IsPressed && isUsable ? PressedFontColor
            : IsActiveTab ? ActiveFontColor
            : IsInside && isUsable ? HoverFontColor
            : IdleFontColor;
        LabelInk.Ask(labels, color, isNew);
    }
}
