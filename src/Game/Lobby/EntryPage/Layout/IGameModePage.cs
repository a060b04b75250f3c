namespace LudoMivel.Game;

/// <summary>A page that a <see cref="GameModePrototypeLayout"/> lays out; the kit leaves it alone.</summary>
public interface IGameModePage : IScreenOwner
{
    GameModePrototypeLayout? Prototype { get; }

    ScreenKind IScreenOwner.Screen => Prototype is { Enabled: true } ? ScreenKind.GameMode : ScreenKind.None;

    Font? IScreenOwner.FontFor(Label text) => Prototype?.FontFor(text);

    bool IScreenOwner.IsSelectionCheck(Label text) => Prototype?.IsSelectionCheck(text) == true;
}
