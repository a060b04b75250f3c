namespace LudoMivel.Game;

/// <summary>Whether the backend counts a player as gone from a match.</summary>
sealed record LeaveNoticeResponse(
    bool success, bool notice_available, bool authoritative, string code, LeaveNotice? notice)
{
    /// <summary>None unless the player has left for good.</summary>
    public LeaveNotice? Final =>
        success && notice_available && authoritative && notice is { permanent: true } ? notice : null;

    public bool IsTemporaryDisconnect => code.Word() == "temporary_disconnect";
}
