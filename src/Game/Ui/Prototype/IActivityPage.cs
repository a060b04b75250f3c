namespace LudoMivel.Game;

/// <summary>Carries the layout of a history or notification page, or knows who below it does.</summary>
public interface IActivityPage : IScreenOwner
{
    ActivityPrototypeLayout? Prototype { get; }

    ScreenKind IScreenOwner.Screen => Prototype is { Enabled: true } ? ScreenKind.Activity : ScreenKind.None;

    Font? IScreenOwner.FontFor(Label text) => Prototype?.FontFor(text);
}
