namespace LudoMivel.Game;

/// <summary>What the backend says about starting this build in this country.</summary>
sealed record LaunchConfigResponse(
    bool success, int minimum_version_code, bool force_update, bool maintenance, string? download_url, string? message);
