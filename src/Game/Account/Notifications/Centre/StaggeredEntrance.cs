namespace LudoMivel.Game;

/// <summary>Objects that fade and grow into place, one a little after the other.</summary>
sealed class StaggeredEntrance(Component owner, float stagger, float small)
{
    const float Duration = 0.18f;

    (FadeGroup Fade, Vector2 Scale)[] entering = [];
    Routine? routine;

    public void Play(IEnumerable<Node> nodes)
    {
        Restore();
        entering = [.. nodes.Select(node => (node.GetOrAdd<FadeGroup>(), Glide.RestingScale(node.Box)))];
        if (entering is []) return;
        var total = (entering.Length - 1) * stagger + Duration;
        routine = owner.Run(UIEase.Tween(owner, total, share => Show(share < 1 ? share * total : float.MaxValue)));
    }

    public void Restore()
    {
        owner.Stop(routine);
        Show(float.MaxValue);
        entering = [];
    }

    void Show(float elapsed)
    {
        for (var i = 0; i < entering.Length; i++)
        {
            var ((fade, scale), share) = (entering[i], UIEase.OutCubic((elapsed - i * stagger) / Duration));
            if (fade != null) (fade.Alpha, fade.Box.Scale) = (share, Vector2.Lerp(small * scale, scale, share));
        }
    }
}
