/*
 * Looks up its button and picture on enable, then writes the colour again in each late update,
 * which undoes changes made earlier in the frame.
 */
namespace LudoMivel.Game;

/// <summary>Holds a button at one colour, whatever the pointer or other code does to it.</summary>
[Single]
public sealed class LudoMivelPlayFreeSubmitButtonColorLockV1 : Component
{
    [MayBeEmpty] public Picture? targetImage;
    [MayBeEmpty] public Button? targetButton;
    public Color lockedColor = Color.White;

    public void Resolve()
    {
        targetButton = targetButton.OrNull() ?? Get<Button>();
        // An assigned picture wins, then the button's target graphic if it is a Picture, then one
        // on this node.
        targetImage = targetImage.OrNull() ?? targetButton?.TargetGraphic as Picture ?? Get<Picture>();
    }

    public void Apply()
    {
        if (targetButton.OrNull() is { ShowsState: true } button) button.ShowsState = false;
        targetImage.OrNull()?.Color = lockedColor;
    }

    protected override void OnEnable()
    {
        Resolve();
        Apply();
    }

    protected override void OnLateUpdate() => Apply();
}
