namespace LudoMivel.Game;

/// <summary>Has home search for a Classic entry as soon as it is there, without a tap.</summary>
public sealed class PlayAtOnce : Component
{
    static readonly PerRun<(HeadToHeadMode Mode, decimal Fee)?> wish = new(() => null);

    /// <param name="mode">"duel" or "arena".</param>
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
            var entry = mode.TemplatesOf(config).Select(binder.CreateEntryView)
                .FirstOrDefault(entry => entry.EntryAmount == fee);
            if (entry is null) HomeLobby.Tell(config.Message.Or("This entry is not offered any more."));
            else
                ClassicEliteNewMatchCleanupPreflight.Prepare(this, client, () =>
                {
                    ClassicEliteNewMatchCleanupPreflight.TryConsumeApproval(this);
                    binder.StartOwnEntry(entry, null);
                }, HomeLobby.Tell);
        });
    }
}
