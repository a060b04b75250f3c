namespace LudoMivel.Game;

/// <summary>
/// The paid entry that the player chose last, kept so that it can be played again. Storing it: Not built yet.
/// </summary>
public static class LudoMivelClassicEliteMatchContext
{
    const string Prefix = "LM_CLASSIC_ELITE_MATCH_";

    /// <summary>"classic" or "elite", empty without a choice.</summary>
    public static string CurrentSource => App.Settings.GetText(Prefix + "SOURCE").Word();

    /// <summary>"duel" or "arena", empty without a choice.</summary>
    public static string CurrentSubmode => App.Settings.GetText(Prefix + "SUBMODE").Word();

    /// <summary>What stands over the result of a match: "Elite Arena Result".</summary>
    public static string BuildResultKicker(bool isArena)
    {
        var source = CurrentSource switch { "elite" => "Elite ", "classic" => "Classic ", _ => "" };
        return $"{source}{(isArena ? "Arena" : "Duel")} Result";
    }

    /// <summary>Has the lobby open the same entry again; false when none was chosen.</summary>
    public static bool RequestReplay()
    {
        if (CurrentSource is not ("classic" or "elite") || CurrentSubmode is not ("duel" or "arena")) return false;
        App.Settings.SetInt(Prefix + "REPLAY_REQUESTED", 1);
        App.Settings.Save();
        return true;
    }

    public static bool TryConsumeReplay(out ChosenEntry chosen)
    {
        chosen = new(CurrentSource == "elite", CurrentSubmode == "arena", App.Settings.GetInt(Prefix + "ENTRY_FEE_ID"),
            App.Settings.GetInt(Prefix + "TEMPLATE_ID"), App.Settings.GetInt(Prefix + "ENTRY_FEE"));
        if (App.Settings.GetInt(Prefix + "REPLAY_REQUESTED") != 1) return false;
        App.Settings.Delete(Prefix + "REPLAY_REQUESTED");
        App.Settings.Save();
        return true;
    }

    public static void Clear()
    {
        string[] names =
            ["SOURCE", "SUBMODE", "ENTRY_FEE_ID", "TEMPLATE_ID", "ENTRY_FEE", "ENTRY_FEE_AMOUNT", "REPLAY_REQUESTED"];
        foreach (var name in names) App.Settings.Delete(Prefix + name);
        App.Settings.Save();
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
}
