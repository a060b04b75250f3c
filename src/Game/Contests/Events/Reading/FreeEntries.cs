namespace LudoMivel.Game;

/// <summary>A player's free entries, and where the next entry comes from.</summary>
readonly record struct FreeEntries(string? Source, int Launch, int Referral, int All)
{
    const string FromLaunch = "launch_free_entry", FromReferral = "referral_free_entry";

    /// <summary>The count that a label shows: that of the next entry's source, while it has any.</summary>
    public int Shown => Source.Word() switch
    {
        FromLaunch when Launch > 0 => Launch,
        FromReferral when Referral > 0 => Referral,
        _ => All > 0 ? All : Launch > 0 ? Launch : Referral,
    };

    public static bool IsFree(string? source) => source.Word() is FromLaunch or FromReferral;
}
