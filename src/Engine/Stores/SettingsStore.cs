using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>
/// The player's plain settings. A value keeps the kind it was written with: read as another kind it counts as
/// missing. Reads and equal writes cost a look-up; only <see cref="Save"/> touches the disk.
/// </summary>
public sealed class SettingsStore
{
    readonly string path;
    readonly Dictionary<string, SettingValue> values;
    bool changed;

    public SettingsStore(string folder)
    {
        path = Path.Combine(folder, "settings.json");
        values = Load(path);
    }

    /// <summary>All keys there are, in no order.</summary>
    public IReadOnlyCollection<string> Keys => values.Keys;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetText(string key, string fallback = "") =>
        values.TryGetValue(key, out var value) && value.Text is { } text ? text : fallback;

    public int GetInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var value) && value.IsInt ? value.Int : fallback;

    public float GetFloat(string key, float fallback = 0) =>
        values.TryGetValue(key, out var value) && value.Float is { } number ? number : fallback;

    public void SetText(string key, string? text) => Set(key, SettingValue.Of(text ?? ""));

    public void SetInt(string key, int number) => Set(key, SettingValue.Of(number));

    public void SetFloat(string key, float number) => Set(key, SettingValue.Of(number));

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Brings the changes to the disk. False when that failed; the next save tries again.</summary>
    public bool Save()
    {
        if (!changed) return true;
        try
        {
            SafeFile.Write(path, SettingsFile.Write(values));
            changed = false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error("The settings could not be saved", error);
            return false;
        }
    }

    void Set(string key, SettingValue value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value)) return;
        values[key] = value;
        changed = true;
    }

    static Dictionary<string, SettingValue> Load(string path)
    {
        if (!File.Exists(path)) return new(StringComparer.Ordinal);
        try
        {
            return SettingsFile.Read(SafeFile.Read(path));
        }
        catch (JsonException)
        {
            Log.Error($"{path} is damaged. It is set aside, and the settings start afresh.");
            SafeFile.SetAside(path);
            return new(StringComparer.Ordinal);
        }
    }
}
