namespace LudoMivel.Game;

/// <summary>Keeps the kit's passes off a screen that its builder has styled for good.</summary>
public sealed class SelfStyled : Component, IScreenOwner
{
    public ScreenKind Screen { get; set; } = ScreenKind.Page;

    public bool StyleText(Label text) => true;
}
