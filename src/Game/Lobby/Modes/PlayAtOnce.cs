namespace LudoMivel.Game;

/// <summary>Has home search for a Classic entry as soon as it is there, without a tap.</summary>
public sealed class PlayAtOnce : Component
{
    static readonly PerRun<(HeadToHeadMode Mode, decimal Fee)?> wish = new(() => null);

    /// <param name="mode">"duel" or "arena".</param>
    /// <param name="fee">0 for the cheapest: each currency has entries of its own.</param>
    public static void Ask(string mode, decimal fee)
    {
        wish.Value = (mode == "arena" ? HeadToHeadMode.Arena : HeadToHeadMode.Duel, fee);
        Find.First<PlayAtOnce>()?.Play();
    }

    protected override void OnStart() => Play();

    void Play()
    {
        if (wish.Value is not var (mode, fee)) return;
        wish.Value = null;
        var client = LudoMivelBackendClient.ResolveActive();
        LudoMivelAAAGameModeEntryConfigLoader.Load(client, forceRefresh: false, config =>
        {
            var binder = HeadToHeadBinder.OnHost(mode);
            EntryView[] entries = [.. mode.TemplatesOf(config).Select(binder.CreateEntryView)];
            var entry = entries.Where(entry => fee == 0 || entry.EntryAmount == fee).MinBy(entry => entry.EntryAmount);
            if (entries.Length == 0) HomeLobby.Tell(config.Message.Or(mode.NoEntries));
            else if (entry is null)
            {
                var fees = entries.Select(entry => HeadToHeadBinder.FormatMoney(entry.EntryAmount));
                HomeLobby.Tell($"There is no entry of {HeadToHeadBinder.FormatMoney(fee)}. "
                    + $"There are {string.Join(", ", fees)}.");
            }
            else
                ClassicEliteNewMatchCleanupPreflight.Prepare(this, client, () =>
                {
                    ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(this);
                    // The last match's result may have come up first, and would hide the search.
                    Find.First<MatchResultReconnectBootstrap>()?.GiveWay();
                    binder.StartOwnEntry(entry, null);
                }, HomeLobby.Tell);
        });
    }
}
