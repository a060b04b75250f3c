namespace LudoMivel.Game;

/// <summary>The two stored keys that say whether the coming match is "classic" or "elite".</summary>
static class ModeKeys
{
    static readonly string[] Keys = ["CurrentMatchModeKey", "SelectedModeKey"];

    public static void Claim(string source)
    {
        foreach (var key in Keys) App.Settings.SetText(key, source);
        App.Settings.Save();
    }

    /// <summary>Another source's claim stays.</summary>
    public static void Release(string source)
    {
        foreach (var key in Keys)
            if (App.Settings.GetText(key).SameAs(source)) App.Settings.Delete(key);
        App.Settings.Save();
    }
}
