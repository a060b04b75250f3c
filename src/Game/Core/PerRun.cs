namespace LudoMivel.Game;

/// <summary>A value that lives as long as one run of the app; the next one starts afresh.</summary>
public sealed class PerRun<T>(Func<T> first)
{
    SettingsStore? run;
    T value = default!;

    public T Value
    {
        get
        {
            if (!ReferenceEquals(run, App.Settings)) Value = first();
            return value;
        }
        set => (run, this.value) = (App.Settings, value);
    }
}
