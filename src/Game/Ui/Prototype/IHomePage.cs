/*
 * Answers IScreenOwner's questions about screen kind, ownership and font from Prototype; a missing
 * or disabled layout makes the kind None.
 */
namespace LudoMivel.Game;

/// <summary>Carries the layout of the reference home.</summary>
public interface IHomePage : IScreenOwner
{
    HomePrototypeLayout? Prototype { get; }

    ScreenKind IScreenOwner.Screen => Prototype is { Enabled: true } ? ScreenKind.Home : ScreenKind.None;

    bool IScreenOwner.Owns(Node node, Styling styling) => Prototype!.Contains(node);

    Font? IScreenOwner.FontFor(Label text) => Prototype?.FontFor(text);
}
