/*
 * Writes a profile into whichever panel it is given, finding each text by its node name and
 * passing over names the panel lacks. ApplyLoadingPlaceholders covers the main texts while a load
 * runs, and ApplyProfileUi fills them in from a record. Both finish with ShowWinShare, which sets
 * the bar. Nothing is kept between calls.
 */
namespace LudoMivel.Game;

/// <summary>The texts that every generation of the profile panel has, or may have, under these names.</summary>
static class ProfilePanelTexts
{
    static readonly string[] Stats =
        ["ProfileStat_Games", "ProfileStat_Rank", "ProfileStat_Wins", "ProfileStat_WinRate"];

    extension(Node panel)
    {
        public void ShowWinShare(float share)
        {
            // A panel without the fill has no bar to show, so its shell is left untouched as well.
            if (panel.MaybeBelow("ProfileProgressFill") is not { } fill) return;
            (panel.MaybeBelow("ProfileV3WinRateProgress") ?? panel.MaybeBelow("ProfileProgressShell"))?.Active = true;
            // The box always covers the full width; the picture's Fill shows the share. A fill
            // without a picture is only stretched.
            fill.Box.Stretch();
            if (fill.Get<Picture>() is { } bar) (bar.Mode, bar.Fill) = (PictureMode.FilledAcross, share);
        }
    }

    /// <summary>
    /// Resets only the texts named here. Others, such as country and phone, keep their last value
    /// until ApplyProfileUi runs.
    /// </summary>
    public static void ApplyLoadingPlaceholders(Node panel)
    {
        Write(panel,
            [("ProfilePlayerName", "-"), ("ProfilePlayerSub", "Loading profile..."), ("ProfileReferCodeText", "-")]);
        foreach (var stat in Stats) panel.TextAt(stat, "Value")?.Text = "-";
        panel.ShowWinShare(0);
    }

    public static void ApplyProfileUi(Node panel, ProfileRecord profile)
    {
        var (figures, code, country) = (profile.Figures, profile.ReferralCode.Or("-"), profile.CountryLabel);
        // Those with a slash are whole names.
        Write(panel,
        [
            ("ProfilePlayerName", profile.PlayerName.Or("-")), ("ProfilePlayerSub", profile.PlayerSub),
            ("ProfileAvatarText", profile.AvatarInitial), ("ProfileHeadAvatarText", profile.AvatarInitial),
            ("ProfileReferCodeText", code), ("ProfileCountryRow/Side/Value", country),
            ("ProfileCountryRow/Value", country), ("ProfileEditCountryField/LockedRow/Value", country),
            ("ProfileShareCodeField/LockedRow/Value", code), ("ProfileShareNote/Inner/Body", profile.ShareText),
            ("ProfileInfoPlayerId/Value", profile.PlayerId.Or("-")), ("ProfileInfoCountry/Value", country),
            ("ProfileInfoPhone/Value", profile.PhoneNumber.Or("-")),
            ("ProfileInfoJoined/Value", profile.JoinedDate.Or("-")),
        ]);
        (string, string)[] values =
        [
            ("ProfileStat_Games", $"{figures.Played}"), ("ProfileStatMatches", $"{figures.Played}"),
            ("ProfileStat_Wins", $"{figures.Won}"), ("ProfileStat_Rank", profile.Rank > 0 ? $"#{profile.Rank}" : "-"),
            ("ProfileStat_WinRate", figures.WinRate), ("ProfileStatWinRate", figures.WinRate),
            ("ProfileStatBestScore", "-"),
        ];
        // The same figure goes to differently named nodes, as with ProfileStat_Games and
        // ProfileStatMatches, so each panel gets those it has.
        foreach (var (stat, value) in values) panel.TextAt(stat, "Value")?.Text = value;
        panel.TextAt("ProfileStat_Rank", "Label")?.Text = "Rank";
        panel.TextAt("ProfileStat_Games", "Label")?.Text = "Games";
        // Tests the record's own code, because the local one is already "-" when there is none and
        // would be offered as a real code.
        panel.TextAt("ProfileReferShareButton", "LiMain", "LiSub")?.Text =
            profile.ReferralCode == "" ? "Invite friends and earn." : $"{code} | invite friends and earn.";
        panel.ShowWinShare(figures.MilestoneProgress);
    }

    public static void Write(Node panel, (string Name, string Text)[] texts)
    {
        foreach (var (name, text) in texts) panel.TextAt(name)?.Text = text;
    }
}
