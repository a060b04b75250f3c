namespace LudoMivel.Game;

/// <summary>Keeps the player's picture as the backend has it.</summary>
static class HomePortrait
{
    static readonly PerRun<(int User, string Type, string Value)> Shown = new(() => default);

    public static void Refresh(LudoMivelBackendClient client) => client.Get("auth/profile/get_profile.php", result =>
    {
        if (!result.HasBody || PlayerDataManager.Instance is not { } player) return;
        var (type, value) = (JsonScan.Quoted(result.Body, "avatar_type").Word(),
            JsonScan.Quoted(result.Body, "avatar_value"));
        var (before, now) = (Shown.Value, (LudoMivelSession.UserId, type, value));
        if (before == now && player.HasChosenAvatar) return;
        if (type == "upload") AvatarDownload.Start(value, call => Take(call, now));
        else if (LudoMivelAvatarRuntime.Shipped(value) is { } portrait)
        {
            Shown.Value = now;
            // A photo that was chosen on this device stays until the backend's picture changes.
            if (before.User == now.UserId || !player.HasChosenAvatar) player.SetAvatar(portrait);
        }
    });

    static void Take(HttpCall call, (int User, string, string) picture)
    {
        if (picture.User != LudoMivelSession.UserId
            || AvatarDownload.Read(call, LudoMivelAvatarRuntime.DefaultAvatarSize) is not { } photo) return;
        Shown.Value = picture;
        PlayerDataManager.Instance?.SetAvatarFromTexture(photo);
        photo.Destroy();
    }
}
