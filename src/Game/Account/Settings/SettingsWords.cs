namespace LudoMivel.Game;

/// <summary>What the parts of the settings panel do alike.</summary>
static class SettingsWords
{
    public static bool IsFrench => LudoWyvornLocalizationManager.Instance is { } manager
        ? manager.CurrentLanguage == "fr"
        : LudoWyvornLocalizationManager.NormalizeLanguageCode(
            App.Settings.GetText("language_code", App.Settings.GetText("selected_language_code", "en"))) == "fr";

    public static void Toast(string? message)
    {
        if (message.IsBlank()) return;
        if (LudoMivelAAAHomeController.Instance is null && Find.First<GameManager>() is { } manager)
            manager.ShowToast(message);
        else AccountWords.Toast(message!);
    }

    /// <param name="notice">What the login screen then says; blank for nothing.</param>
    public static void SignOut(string? notice = null)
    {
        if (!notice.IsBlank()) LoginNotice.Leave(notice!.Trim());
        LudoMivelSession.Clear();
        PlayerDataManager.Instance?.ClearSessionRuntime();
        AuthService.Logout();
    }

    /// <summary>Makes this the only thing that the object's button does.</summary>
    public static Button? Wire(this Node? node, Action tapped)
    {
        if (node?.Get<Button>() is not { } button) return null;
        button.Clicked.RemoveAll();
        (button.ShowsState, button.Interactable) = (false, true);
        (button.TargetGraphic ??= node.GetBelow<Graphic>(inactive: true))?.TakesHits = true;
        return button.Calling(tapped);
    }

    public static void ToTop(this ScrollView? scroll)
    {
        if (scroll?.Content is not { } content) return;
        Layout.Rebuild(content);
        scroll.Stop();
        scroll.VerticalPosition = 1;
    }

    /// <summary>Lets a page stay still while all of it fits.</summary>
    public static void ScrollOnlyIfNeeded(this ScrollView scroll)
    {
        var content = scroll.Content!;
        (scroll.Movement, scroll.Vertical) = (ScrollMovement.Clamped, content.Height > scroll.Viewport!.Height + 0.5f);
        if (!scroll.Vertical) content.Position = Vector2.Zero;
    }

    public static void ShowOnTop(this Node overlay)
    {
        overlay.Active = true;
        overlay.MoveLast();
    }

    /// <summary>Fast at first, and gentle at the end.</summary>
    public static float EaseOut(float share) => 1 - MathF.Pow(1 - Math.Clamp(share, 0, 1), 3);
}
