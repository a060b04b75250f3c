namespace LudoMivel.Engine;

/// <summary>One stored setting: a text, a whole number or a number, and never two of them.</summary>
readonly record struct SettingValue(string? Text, int Int, float? Float)
{
    public static SettingValue Of(string text) => new(text, 0, null);
    public static SettingValue Of(int number) => new(null, number, null);
    public static SettingValue Of(float number) => new(null, 0, number);

    public bool IsInt => Text is null && Float is null;
}
