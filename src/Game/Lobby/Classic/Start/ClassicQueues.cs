namespace LudoMivel.Game;

/// <summary>Classic's two queues. They live in home, so that a search outlasts the hidden panel.</summary>
static class ClassicQueues
{
    public static bool IsBusy =>
        Find.All<LudoMivelAAADuelPanelBackendBinder>().Exists(queue => queue.IsMatchmaking)
        || Find.All<LudoMivelAAAArenaPanelBackendBinder>().Exists(queue => queue.IsMatchmaking);

    public static void Start(ClassicMode mode, ClassicPrizes entry, Action failedOrStopped)
    {
        var template = entry.Template;
        var (name, amount) = (ClassicSlots.NameOf(template), LudoMivelAAAEntryFeeAmountResolver.Resolve(template));
        LudoMivelAAAHomeController.Instance?.OpenMatchFlowPanel();
        if (mode == ClassicMode.Duel)
            EnsureBinder<LudoMivelAAADuelPanelBackendBinder>(mode).StartDuelMatchmaking(new()
            {
                ButtonName = name, EntryAmount = amount, Pool = entry.Pool, Subtitle = template.Subtitle,
                TemplateId = template.TemplateId, EntryFeeId = template.EntryFeeId,
            }, failedOrStopped);
        else
            EnsureBinder<LudoMivelAAAArenaPanelBackendBinder>(mode).StartArenaMatchmaking(new()
            {
                ButtonName = name, EntryAmount = amount, Pool = entry.Pool, Subtitle = template.Subtitle,
                TemplateId = template.TemplateId, EntryFeeId = template.EntryFeeId,
                First = entry.First, Second = entry.Second,
                FirstPercent = entry.FirstPercent, SecondPercent = entry.SecondPercent,
            }, failedOrStopped);
    }

    static T EnsureBinder<T>(ClassicMode mode) where T : Component, new()
    {
        var (name, home) = ($"Classic{mode}MatchmakingHost", LudoMivelAAAHomeController.Instance?.Node);
        var host = Find.Any(name) ?? new Node(name, home);
        var binder = host.GetOrAdd<T>();
        (host.Active, binder.Enabled) = (true, true);
        return binder;
    }
}
