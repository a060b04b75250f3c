namespace LudoMivel.Game;

/// <summary>Shows a card pressed for as long as it is held.</summary>
[Single]
public sealed class CardPressFeedback : PointerAware
{
    public ProfileCardSurface? Face { get; set; }

    protected override void ShowState()
    {
        if (Face.OrNull() is { } face) face.Pressed = IsPressed && Get<Button>() is { IsInteractable: true };
    }
}
