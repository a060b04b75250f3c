namespace LudoMivel.Game;

/// <summary>A part of a page that comes in from a little below its place.</summary>
sealed class SlideIn(Box box, FadeGroup fade, float delay, float seconds, float depth)
{
    Vector2 place;

    /// <summary>Where it stands now is its place.</summary>
    public void Settle() => place = box.Position;

    public void Show(float time, float unit)
    {
        var share = Ease.Out(Math.Clamp((time - delay) / seconds, 0, 1));
        fade.Alpha = share;
        box.Position = place - new Vector2(0, (1 - share) * depth * unit);
    }
}
