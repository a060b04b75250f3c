using static LudoMivel.Game.LudoMivelAAAArenaPanelBackendBinder;
using static LudoMivel.Game.LudoMivelAAADuelPanelBackendBinder;

namespace LudoMivel.Game;

/// <summary>Classic's two queues. They live in home, so that a search outlasts the hidden panel.</summary>
static class ClassicQueues
{
    public static bool IsBusy => Find.All<HeadToHeadBinder>().Exists(queue => queue.IsMatchmaking);

    public static HeadToHeadBinder Of(ClassicMode mode) =>
        HeadToHeadBinder.OnHost(mode == ClassicMode.Duel ? HeadToHeadMode.Duel : HeadToHeadMode.Arena);

    public static void Start(ClassicMode mode, ClassicPrizes prizes, Action failedOrStopped)
    {
        var (template, isDuel) = (prizes.Template, mode == ClassicMode.Duel);
        var (name, amount) = (ClassicSlots.NameOf(template), LudoMivelAAAEntryFeeAmountResolver.Resolve(template));
        EntryView entry = isDuel
            ? new DuelEntryView(name, amount, prizes.Pool, template.TemplateId, template.EntryFeeId, template.Subtitle)
            : new ArenaEntryView(name, amount, prizes.Pool, prizes.First, prizes.Second, template.TemplateId,
                prizes.FirstPercent, prizes.SecondPercent, template.EntryFeeId, template.Subtitle);
        var queue = Of(mode);
        (queue.Node.Active, queue.Enabled) = (true, true);
        LudoMivelAAAHomeController.Instance?.OpenMatchFlowPanel();
        if (queue is LudoMivelAAADuelPanelBackendBinder duel) duel.StartDuelMatchmaking(entry, failedOrStopped);
        else ((LudoMivelAAAArenaPanelBackendBinder)queue).StartArenaMatchmaking(entry, failedOrStopped);
    }
}
