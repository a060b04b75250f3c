namespace LudoMivel.Game;

/// <summary>
/// The entries that this phone remembers of one Global Combat event. They are the entries of the player who stored
/// them: the next one to sign in finds none.
/// </summary>
public sealed class CombatEntries(string? eventId)
{
    const string Prefix = "LudoMivel.GlobalCombat.", JoinedEventKey = Prefix + "JoinedEventId";
    const string SavedName = "EntryId", FreshName = "FreshEntryId", BlockedName = "BlockedEntryId", Owner = "EntryUser";

    /// <summary>The entry to play. Each of the three is empty for none, and an empty text deletes it.</summary>
    public string Saved { get => Read(SavedName); set => Write(SavedName, value); }

    /// <summary>The entry that the backend last named as playable.</summary>
    public string Fresh { get => Read(FreshName); set => Write(FreshName, value); }

    /// <summary>An entry that may not be played again.</summary>
    public string Blocked { get => Read(BlockedName); set => Write(BlockedName, value); }

    public bool HasPlayable => Saved != "" && Saved == Fresh && Saved != Blocked;

    static string User => $"{LudoMivelSession.UserId}";

    bool IsOwn => App.Settings.GetText(Key(Owner), User) == User;

    public void Remember(string entryId)
    {
        if (eventId.IsBlank()) return;
        App.Settings.SetText(JoinedEventKey, eventId!.Trim());
        Saved = Fresh = entryId;
    }

    public void Forget()
    {
        App.Settings.Delete(JoinedEventKey);
        Saved = Fresh = "";
    }

    string Key(string name) => $"{Prefix}{name}.{eventId?.Trim()}";

    string Read(string name) => !eventId.IsBlank() && IsOwn ? App.Settings.GetText(Key(name)).Trim() : "";

    void Write(string name, string value)
    {
        if (eventId.IsBlank()) return;
        if (!IsOwn)
            foreach (var foreign in (string[])[SavedName, FreshName, BlockedName]) App.Settings.Delete(Key(foreign));
        App.Settings.SetText(Key(Owner), User);
        if (value.IsBlank()) App.Settings.Delete(Key(name));
        else App.Settings.SetText(Key(name), value.Trim());
        App.Settings.Save();
    }
}
