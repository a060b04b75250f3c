using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// One thing that a window heard. It is handed to <see cref="Input.Hear"/>, in the order of happening.
/// </summary>
public readonly record struct RawInput(RawInputKind Kind)
{
    /// <summary>The mouse is 0; a finger has the lowest number that is free when it comes down.</summary>
    public int Pointer { get; init; }

    /// <summary>In units of the phone's screen, y upwards.</summary>
    public Vector2 Point { get; init; }

    public PointerButton Button { get; init; }

    /// <summary>2 for the second press of a double click, as the machine's own settings have it.</summary>
    public int Clicks { get; init; } = 1;

    /// <summary>
    /// Notches of the wheel; turned away from the hand, it shows what lies further up: y is positive.
    /// </summary>
    public Vector2 Wheel { get; init; }

    public Key Key { get; init; }

    public KeyModifiers Modifiers { get; init; }

    /// <summary>Typed letters as they are meant, accents and case included.</summary>
    public string Text { get; init; } = "";

    public static RawInput Move(Vector2 point, int pointer = 0) =>
        new(RawInputKind.Move) { Point = point, Pointer = pointer };

    public static RawInput Press(Vector2 point, int pointer = 0, PointerButton button = PointerButton.Primary,
        int clicks = 1) =>
        new(RawInputKind.Press) { Point = point, Pointer = pointer, Button = button, Clicks = clicks };

    public static RawInput Release(Vector2 point, int pointer = 0, PointerButton button = PointerButton.Primary) =>
        new(RawInputKind.Release) { Point = point, Pointer = pointer, Button = button };

    /// <summary>
    /// The pointer left the window or its gesture was taken away: whatever it held is let go, without a click.
    /// </summary>
    public static RawInput Leave(int pointer = 0) => new(RawInputKind.Leave) { Pointer = pointer };

    public static RawInput Turn(Vector2 point, Vector2 wheel) =>
        new(RawInputKind.Wheel) { Point = point, Wheel = wheel };

    public static RawInput Down(Key key, KeyModifiers modifiers = default) =>
        new(RawInputKind.KeyDown) { Key = key, Modifiers = modifiers };

    public static RawInput Up(Key key) => new(RawInputKind.KeyUp) { Key = key };

    public static RawInput Letters(string text) => new(RawInputKind.Letters) { Text = text };
}
