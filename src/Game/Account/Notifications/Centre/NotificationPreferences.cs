namespace LudoMivel.Game;

/// <summary>Which notifications this device wants, as last saved. The backend is told with the push token.</summary>
static class NotificationPreferences
{
    public const string RowStem = LudoMivelAAANotificationCenterV3Controller.RowStem;

    /// <summary>By the name of its row.</summary>
    public static readonly (string Name, bool IsOn)[] Defaults =
    [
        (RowStem + "Matches", true), (RowStem + "Wallet", true), (RowStem + "Rewards", true),
        (RowStem + "Offers", false), (RowStem + "ResponsiblePlay", true), (RowStem + "Support", true),
    ];

    /// <summary>Those that are switched off, such as "Offers,Wallet".</summary>
    public static string Muted => string.Join(',',
        Defaults.Where(preference => !IsOn(preference)).Select(preference => preference.Name[RowStem.Length..]).Order());

    public static bool IsOn((string Name, bool IsOn) preference) =>
        App.Settings.GetInt(Key(preference.Name), preference.IsOn ? 1 : 0) != 0;

    public static void Save(IEnumerable<KeyValuePair<string, bool>> preferences)
    {
        foreach (var (name, isOn) in preferences) App.Settings.SetInt(Key(name), isOn ? 1 : 0);
        App.Settings.Save();
    }

    static string Key(string name) => LudoMivelAAANotificationCenterV3Controller.PreferencePrefix + name;
}
