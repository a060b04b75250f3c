using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>
/// Makes the units of a screen-filling canvas follow the screen, measured against a reference screen.
/// </summary>
[Single, Needs(typeof(Canvas))]
public sealed class CanvasScaler : Component
{
    public Vector2 Reference { get; set => Set(ref field, value); } = new(1080, 1920);

    /// <summary>0 keeps the reference's width, 1 its height; between them the two scales are blended evenly.</summary>
    public float Match { get; set => Set(ref field, value); }

    /// <summary>Screen units to one unit of the canvas.</summary>
    public float Scale
    {
        get
        {
            var across = MathF.Log2(App.Screen.Width / Reference.X);
            var up = MathF.Log2(App.Screen.Height / Reference.Y);
            return MathF.Pow(2, across + (up - across) * Math.Clamp(Match, 0, 1));
        }
    }

    protected internal override void OnEnable() => Get<Canvas>()?.Fit();

    protected internal override void OnDisable() => Get<Canvas>()?.Fit();

    internal override void OnAdded() => Get<Canvas>()?.Fit();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Node is not null) Get<Canvas>()?.Fit();
    }
}
