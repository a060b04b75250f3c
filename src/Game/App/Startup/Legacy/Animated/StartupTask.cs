namespace LudoMivel.Game.Legacy;

/// <summary>Something that the animated splash waits for. A question that is missing or fails has no answer.</summary>
public sealed class StartupTask(
    string? label, float weight, Func<float>? progress, Func<bool>? isDone, Func<bool>? hasFailed, Func<string?>? error)
{
    public string Label { get; } = label.Or("Starting services");

    public float Weight { get; } = Math.Max(weight, 0.01f);

    public float Progress => Math.Clamp(Ask(progress), 0, 1);

    public bool IsDone => Ask(isDone);

    public bool HasFailed => Ask(hasFailed);

    public string Error => Ask(error) ?? "";

    static T? Ask<T>(Func<T>? question)
    {
        try
        {
            return question is null ? default : question();
        }
        catch (Exception)
        {
            return default;
        }
    }
}
