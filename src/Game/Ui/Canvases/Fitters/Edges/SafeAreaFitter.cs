using LudoMivel.Game;

namespace Corvanel.LudoMivel.Core;

/// <summary>Keeps the chosen edges of its rectangle on the safe part of the screen.</summary>
public sealed class SafeAreaFitter : SafeAnchors
{
    public bool ApplyTop { get; set; } = true;
    public bool ApplyBottom { get; set; } = true;
    public bool ApplyLeft { get; set; } = true;
    public bool ApplyRight { get; set; } = true;

    protected override (Vector2 Min, Vector2 Max) Anchors
    {
        get
        {
            var (min, max) = base.Anchors;
            return (new(ApplyLeft ? min.X : 0, ApplyBottom ? min.Y : 0),
                new(ApplyRight ? max.X : 1, ApplyTop ? max.Y : 1));
        }
    }

    protected override void OnEnable() => Fit();
}
