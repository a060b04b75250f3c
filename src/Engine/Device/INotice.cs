namespace LudoMivel.Engine;

/// <summary>A short message of the system itself, above every app.</summary>
public interface INotice
{
    /// <summary>False when the system has none; the caller then shows its own.</summary>
    bool Show(string text);
}
