using System.Collections;

namespace LudoMivel.Game.Tests;

/// <summary>A binder that shows the event it is given and notes what it is asked.</summary>
sealed class StandInBinder : Component, IContestBinder
{
    public event Action? DataChanged;

    public List<string> Asked { get; } = [];

    public bool IsLoading => false;

    public LocalCupEventDto? CurrentEvent { get; private set; }

    public LocalCupEventDto? UpcomingEvent => CurrentEvent?.upcoming_event;

    public string LeaderboardEventId => CurrentEvent?.event_id ?? "";

    public LudoMivelTournamentLifecycleStage LifecycleStage => LudoMivelTournamentLifecycleCache.Resolve(CurrentEvent);

    public bool HasUpcomingEvent => UpcomingEvent is not null;

    public bool HasResultEvent => false;

    public bool CanViewResultEvent => false;

    public bool CanViewCurrentEventLeaderboard => CurrentEvent is { runs_played_count: > 0 };

    CupKind Kind => Get<CupPanelController>()!.Kind;

    /// <summary>Takes the place of the binder of the contest's loaded scene.</summary>
    public static StandInBinder In(CupKind kind)
    {
        var panel = Find.Any(kind.Panel)!;
        panel.Active = false;
        ((Component)panel.Get<IContestBinder>()!).DestroyNow();
        var binder = panel.Add<StandInBinder>();
        panel.Active = true;
        return binder;
    }

    public void Show(LocalCupEventDto contest)
    {
        CurrentEvent = contest;
        Write("TitleText", contest.title!);
        Write("EntryText", contest.entry_label!);
        Write("MainButtonText", "Join Now");
        RefreshPrimaryActionAffordability();
        DataChanged?.Invoke();
        Hand.Wait(0.1);
    }

    public void Write(string part, string text) => Kind.Find(Node, part)!.Get<Label>()!.Text = text;

    public void Refresh() => Asked.Add("refresh");

    public void HandlePrimaryAction() => Asked.Add("main");

    public void RefreshPrimaryActionAffordability() =>
        Kind.Find(Node, "MainButton")!.Get<Button>()!.Interactable = true;

    public void LoadLeaderboard() => Asked.Add("leaderboard");

    public IEnumerator WaitForEventThenLoadLeaderboard(float timeout)
    {
        LoadLeaderboard();
        yield break;
    }

    public void ApplyInfo() => Asked.Add("info");

    public void SetBakedSceneMode(bool baked) { }

    public void RefreshForScene() => Asked.Add("scene refresh");

    public void PrepareForSceneClose() { }
}
