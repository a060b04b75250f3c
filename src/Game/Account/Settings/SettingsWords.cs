namespace LudoMivel.Game;

/// <summary>What the parts of the settings panel do alike.</summary>
static class SettingsWords
{
    public static bool IsFrench => LudoWyvornLocalizationManager.Instance is { } manager
        ? manager.CurrentLanguage == "fr"
        : LudoWyvornLocalizationManager.NormalizeLanguageCode(
            App.Settings.GetText("language_code", App.Settings.GetText("selected_language_code", "en"))) == "fr";

    /// <param name="notice">What the login screen then says; blank for nothing.</param>
    public static void SignOut(string? notice = null)
    {
        if (!notice.IsBlank()) LoginNotice.Leave(notice!.Trim());
        LudoMivelSession.Clear();
        PlayerDataManager.Instance?.ClearSessionRuntime();
        AuthService.Logout();
    }

    /// <summary>Lets a page stay still while all of it fits.</summary>
    public static void ScrollOnlyIfNeeded(this ScrollView scroll)
    {
        var content = scroll.Content!;
        (scroll.Movement, scroll.Vertical) = (ScrollMovement.Clamped, content.Height > scroll.Viewport!.Height + 0.5f);
        if (!scroll.Vertical) content.Position = Vector2.Zero;
    }
}
