namespace LudoMivel.Game;

/// <summary>A sentence that the login screen shows once, when it next opens.</summary>
public static class LoginNotice
{
    const string Key = "LUDOMIVEL_LOGIN_NOTICE";

    public static void Leave(string text)
    {
        App.Settings.SetText(Key, text);
        App.Settings.Save();
    }

    /// <summary>Empty without one.</summary>
    public static string Take()
    {
        var text = App.Settings.GetText(Key).Trim();
        App.Settings.Delete(Key);
        App.Settings.Save();
        return text;
    }
}
