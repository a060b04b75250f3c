namespace LudoMivel.Engine;

/// <summary>What a routine waits for.</summary>
internal enum WaitKind
{
    NextFrame,
    EndOfFrame,
    GameTime,
    RealTime,
    Condition,
}
