namespace LudoMivel.Game;

/// <summary>A movement that repeats on real time, and rests while nobody can see it.</summary>
public abstract class AmbientEffect(float duration) : Component
{
    /// <summary>Seconds for one round.</summary>
    public float Duration { get; set; } = duration;

    protected float Wave => HomeDesign.Wave(Duration);

    protected abstract void Show();

    protected sealed override void OnUpdate()
    {
        if (Node.IsSeen) Show();
    }
}
