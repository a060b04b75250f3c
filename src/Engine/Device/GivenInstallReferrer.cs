namespace LudoMivel.Engine;

/// <summary>A desktop has no store to ask: the text comes with the command line, or from a test.</summary>
public sealed class GivenInstallReferrer(string text = "") : IInstallReferrer
{
    public Task<string> Answer { get; set; } = Task.FromResult(text);

    public Task<string> Read() => Answer;
}
