namespace LudoMivel.Engine;

/// <summary>The app's own notices serve the desktop better than the system's.</summary>
public sealed class NoNotice : INotice
{
    public bool Show(string text) => false;
}
