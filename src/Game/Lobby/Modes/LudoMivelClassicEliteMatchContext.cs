using System.Globalization;
using Amounts = LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;

namespace LudoMivel.Game;

/// <summary>The paid entry that the player chose last, kept so that it can be played again.</summary>
public static class LudoMivelClassicEliteMatchContext
{
    const string Prefix = "LM_CLASSIC_ELITE_MATCH_";
    const string SourceKey = Prefix + "SOURCE", SubmodeKey = Prefix + "SUBMODE",
        EntryFeeIdKey = Prefix + "ENTRY_FEE_ID", TemplateIdKey = Prefix + "TEMPLATE_ID",
        EntryFeeKey = Prefix + "ENTRY_FEE", EntryFeeAmountKey = Prefix + "ENTRY_FEE_AMOUNT",
        ReplayRequestedKey = Prefix + "REPLAY_REQUESTED", EntryPageKey = Prefix + "ENTRY_PAGE";

    static readonly string[] Keys =
    [
        SourceKey, SubmodeKey, EntryFeeIdKey, TemplateIdKey, EntryFeeKey, EntryFeeAmountKey, ReplayRequestedKey,
        EntryPageKey,
    ];

    /// <summary>A paid entry as the player picked it.</summary>
    public readonly record struct Selection(
        string Source, string Submode, int EntryFeeId, int TemplateId, int EntryFee, decimal EntryFeeAmount)
    {
        /// <summary>Picked on home's page of Duel or Arena, not on Elite's own panel.</summary>
        public bool IsOnEntryPage { get; init; }

        public bool IsClassic => Source.Word() == "classic";
        public bool IsElite => Source.Word() == "elite";
        public bool IsArena => Submode.Word() == "arena";
        public bool IsValid => (IsClassic || IsElite) && (IsArena || Submode.Word() == "duel");
    }

    /// <summary>"classic" or "elite", empty without a choice.</summary>
    public static string CurrentSource => App.Settings.GetText(SourceKey).Word();

    /// <summary>"duel" or "arena", empty without a choice.</summary>
    public static string CurrentSubmode => App.Settings.GetText(SubmodeKey).Word();

    public static bool HasReplayRequest => App.Settings.GetInt(ReplayRequestedKey) == 1 && ReadSelection().IsValid;

    public static void SetSelection(string? source, string? submode, int entryFeeId, int templateId, decimal amount,
        bool isOnEntryPage = false)
    {
        (source, submode) = (source.Word(), submode.Word());
        if (source is not ("classic" or "elite") || submode is not ("duel" or "arena"))
        {
            Log.Warning($"[ClassicEliteMatchContext] Ignored invalid selection source={source} submode={submode}.");
            return;
        }
        App.Settings.SetText(SourceKey, source);
        App.Settings.SetText(SubmodeKey, submode);
        App.Settings.SetInt(EntryFeeIdKey, Math.Max(0, entryFeeId));
        App.Settings.SetInt(TemplateIdKey, Math.Max(0, templateId));
        App.Settings.SetInt(EntryFeeKey, Amounts.ToLegacyWhole(amount));
        App.Settings.SetText(EntryFeeAmountKey, Amounts.ToWire(amount));
        App.Settings.SetInt(ReplayRequestedKey, 0);
        App.Settings.SetInt(EntryPageKey, isOnEntryPage ? 1 : 0);
        App.Settings.Save();
    }

    public static Selection ReadSelection()
    {
        var whole = Stored(EntryFeeKey);
        var amount = decimal.TryParse(App.Settings.GetText(EntryFeeAmountKey), NumberStyles.Number,
            CultureInfo.InvariantCulture, out var exact) ? Amounts.Normalize(exact) : whole;
        return new(CurrentSource, CurrentSubmode, Stored(EntryFeeIdKey), Stored(TemplateIdKey), whole, amount)
        {
            IsOnEntryPage = Stored(EntryPageKey) == 1,
        };

        static int Stored(string key) => Math.Max(0, App.Settings.GetInt(key));
    }

    /// <summary>Has the lobby open the same entry again; false when none was chosen.</summary>
    public static bool RequestReplay()
    {
        if (!ReadSelection().IsValid) return false;
        App.Settings.SetInt(ReplayRequestedKey, 1);
        App.Settings.Save();
        return true;
    }

    public static bool TryConsumeReplay(out Selection selection)
    {
        selection = ReadSelection();
        var isRequested = HasReplayRequest;
        Delete(isRequested ? Keys : [ReplayRequestedKey]);
        return isRequested;
    }

    public static void Clear() => Delete(Keys);

    /// <summary>For a search that ends late: what was chosen for another one since stays.</summary>
    public static void Release(string source)
    {
        if (CurrentSource == source) Clear();
    }

    /// <summary>What a finished match was: the first word that says so decides.</summary>
    public static bool ResolveIsArena(string? mode, string? eliteMode, int maxPlayers, int players)
    {
        foreach (var word in (string[])[mode.Word(), eliteMode.Word(), CurrentSubmode])
        {
            if (word == "arena" || word.EndsWith("_arena", StringComparison.Ordinal)) return true;
            if (word == "duel" || word.EndsWith("_duel", StringComparison.Ordinal)) return false;
        }
        return maxPlayers > 3 || players > 2;
    }

    /// <summary>What stands over the result of a match: "Elite Arena Result".</summary>
    public static string BuildResultKicker(bool isArena)
    {
        var source = CurrentSource switch { "elite" => "Elite ", "classic" => "Classic ", _ => "" };
        return $"{source}{(isArena ? "Arena" : "Duel")} Result";
    }

    static void Delete(string[] keys)
    {
        foreach (var key in keys) App.Settings.Delete(key);
        App.Settings.Save();
    }
}
