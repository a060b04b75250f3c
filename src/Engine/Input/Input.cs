namespace LudoMivel.Engine;

/// <summary>What pointers and keys do.</summary>
public sealed class Input
{
    readonly List<RawInput> heard = [];

    /// <summary>The window, or a test's hand, tells what happened; it takes effect when the next frame begins.</summary>
    public void Hear(in RawInput input) => heard.Add(input);
}
