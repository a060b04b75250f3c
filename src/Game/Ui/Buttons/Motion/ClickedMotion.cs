namespace LudoMivel.Game;

/// <summary>A button's motion or sound that hears its click for as long as it is switched on.</summary>
public abstract class ClickedMotion : Component
{
    protected PressScale Scale => field ??= PressScale.Of(Box);

    /// <summary>Only the button's own switch counts; an object without a button is always usable.</summary>
    protected bool IsInteractable => Get<Button>() is not { Interactable: false };

    /// <summary>Listens again after all of the button's listeners were taken away.</summary>
    public void RehookClick() => Get<Button>()?.Clicked.AddOnce(OnClicked);

    protected abstract void OnClicked();

    protected override void OnEnable() => RehookClick();

    protected override void OnDisable()
    {
        Get<Button>()?.Clicked.Remove(OnClicked);
        Scale.Reset();
    }
}
