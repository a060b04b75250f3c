using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>The screen of the virtual phone, about 1080 units wide; y counts upwards from its lower edge.</summary>
public sealed class Screen
{
    Vector2 size = new(1080, 1920);
    Rect? safeArea;

    /// <summary>After the size, the safe area or the keyboard changed. Canvases fit the new size by then.</summary>
    public event Action? Changed;

    public Vector2 Size
    {
        get => size;
        set
        {
            value = Vector2.Max(value, Vector2.One);
            if (size == value) return;
            size = value;
            Canvas.FitAll();
            Tell();
        }
    }

    public float Width => size.X;

    public float Height => size.Y;

    /// <summary>The part that no notch or rounded corner covers; the whole screen unless set.</summary>
    public Rect SafeArea
    {
        get => safeArea ?? new Rect(Vector2.Zero, size);
        set
        {
            if (safeArea == value) return;
            safeArea = value;
            Tell();
        }
    }

    /// <summary>How much of the screen the keyboard covers from below; 0 while it is hidden.</summary>
    public float KeyboardHeight
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Tell();
        }
    }

    /// <summary>The topmost graphic that hid all below it when the screen was last drawn, if it still does.</summary>
    internal Graphic? Cover
    {
        get => field != null && field.Node.IsShown && field.Alpha >= 1 ? field : null;
        set;
    }

    void Tell()
    {
        App.Changed();
        Changed?.Invoke();
    }
}
