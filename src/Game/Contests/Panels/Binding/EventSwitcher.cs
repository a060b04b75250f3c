using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>The three event tabs of a panel that has no <see cref="CupEventTabs"/> to look after them.</summary>
sealed class EventSwitcher(ContestBinder binder)
{
    (Color Chosen, Color Idle, Color Ink)? authored;

    /// <summary>From now on a designed panel's tabs are painted in the colours that they have at this moment.</summary>
    public void CaptureAuthoredSwitcherPalette() => authored ??= (
        Tab("Live")?.Get<Picture>()?.Color ?? Color.Hex("#176B4D"),
        (Tab("Upcoming") ?? Tab("Ended"))?.Get<Picture>()?.Color ?? Color.Clear,
        Tab("Live")?.OwnLabel?.Color ?? Color.White);

    public void Show(LudoMivelTournamentLifecycleStage stage, bool offersNext)
    {
        var isOver = stage is Ended or Settled;
        StyleEventTab("Live", "Live", stage == Live, stage == Live);
        StyleEventTab("Upcoming", "Upcoming", stage == Upcoming, stage == Upcoming || offersNext);
        StyleEventTab("Ended", stage == Ended ? "Ended" : "Settled", isOver,
            isOver ? binder.CanViewResultEvent : stage == Upcoming && binder.HasAccessibleSettledResultEvent);
    }

    /// <param name="current">The stage of the event that the preview covers.</param>
    public void ShowPreview(LudoMivelTournamentLifecycleStage current)
    {
        StyleEventTab("Live", current is Ended or Settled ? $"{current}" : "Live", false,
            current is not (None or Upcoming));
        StyleEventTab("Upcoming", "Upcoming", true, true);
        StyleEventTab("Ended", "Result", false, binder.HasResultEvent);
    }

    Node? Tab(string name) => binder.Page.First("EventTab" + name);

    void StyleEventTab(string name, string text, bool chosen, bool available)
    {
        if (binder.Get<CupEventTabs>() is { Enabled: true } || Tab(name) is not { } tab) return;
        tab.Active = available;
        tab.Get<Button>()?.Interactable = available;
        tab.OwnLabel?.Text = text;
        if (Colors(chosen) is not var (fill, ink)) return;
        tab.Get<Picture>()?.Color = fill;
        tab.OwnLabel?.Color = ink;
    }

    (Color Fill, Color Ink)? Colors(bool chosen)
    {
        const float Dimmed = 0.43f;
        if (!binder.Page.IsDesigned)
            return chosen ? (binder.Traits.Accent, binder.Traits.Ink) : (Color.Clear, Color.White.WithAlpha(Dimmed));
        if (authored is not var (fill, idle, ink)) return null;
        return chosen ? (fill, ink) : (idle, ink.WithAlpha(ink.A * Dimmed));
    }
}
