namespace LudoMivel.Game;

/// <summary>A progress bar whose fill reaches as far as its right anchor.</summary>
public static class FillBar
{
    public static IEnumerator To(Box fill, float share, float seconds)
    {
        var from = fill.AnchorMax.X;
        return UIEase.Tween(fill.Node, seconds,
            time => fill.AnchorMax = new(float.Lerp(from, Math.Clamp(share, 0, 1), time), 1), Ease.Out);
    }
}
