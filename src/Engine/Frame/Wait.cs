namespace LudoMivel.Engine;

/// <summary>How long a routine rests. A wait can be kept and used again.</summary>
public sealed class Wait
{
    public static readonly Wait EndOfFrame = new(WaitKind.EndOfFrame);

    static readonly Wait?[] Recent = new Wait[256];

    internal readonly WaitKind Kind;
    internal readonly float Length;
    internal readonly Func<bool>? Condition;

    Wait(WaitKind kind, float length = 0, Func<bool>? condition = null)
    {
        Kind = kind;
        Length = length;
        Condition = condition;
    }

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(float seconds) => Timed(WaitKind.GameTime, seconds);

    /// <summary>Seconds whatever the time scale is.</summary>
    public static Wait RealSeconds(float seconds) => Timed(WaitKind.RealTime, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, 0, condition);

    public static Wait While(Func<bool> condition) => new(WaitKind.Condition, 0, () => !condition());

    /// <summary>A loop that asks for the same rest again and again leaves no garbage.</summary>
    static Wait Timed(WaitKind kind, float seconds)
    {
        ref var place = ref Recent[(uint)HashCode.Combine(kind, seconds) % Recent.Length];
        return place is { } known && known.Kind == kind && known.Length == seconds ? known : place = new(kind, seconds);
    }
}
