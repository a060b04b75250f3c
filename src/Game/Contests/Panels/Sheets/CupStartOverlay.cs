namespace LudoMivel.Game;

/// <summary>A panel's own way into a run: three steps of connecting, then a countdown.</summary>
public sealed class CupStartOverlay(CupPanelController panel)
{
    const float Tick = 0.9f;

    static readonly Color LiveGreen = Color.Hex("#37F283");

    static readonly (string? Done, float Progress, float Seconds)[] Steps =
        [(null, 0.18f, 0.85f), ("ConnectStepRun", 0.52f, 0.85f), ("ConnectStepScene", 0.86f, 0.65f)];

    Routine? running;

    public bool IsShowing => Overlay is { Active: true };

    /// <summary>Runs once, at the end of the next countdown.</summary>
    internal Action? OnGameplayReady { get; set; }

    Node? Overlay => panel.Kind.Find(panel.Node, "StartOverlay");

    /// <summary>False for a panel without such an overlay.</summary>
    public bool TryShow(Action? onGameplayReady)
    {
        if (Overlay is not { } overlay) return false;
        CupSheets.Raise(overlay, 40);
        overlay.GetOrAdd<FadeGroup>().SetShown(true);
        (overlay.Active, OnGameplayReady) = (true, onGameplayReady);
        panel.OnCovered(true);
        Start(Connect());
        return true;
    }

    public void RestartCountdown() => Start(CountDown());

    public void Hide()
    {
        running?.Stop();
        Overlay?.Active = false;
        panel.OnCovered(panel.Sheets.OpenId != "");
    }

    void Start(IEnumerator steps)
    {
        running?.Stop();
        if (panel.IsActiveAndEnabled) running = panel.Run(steps);
    }

    IEnumerator Connect()
    {
        ShowPhase("WaitingPanel");
        Mark("ConnectStepCoins", done: true);
        Mark("ConnectStepPaid", done: true);
        Mark("ConnectStepRun", done: false);
        Mark("ConnectStepScene", done: false);
        foreach (var (done, progress, seconds) in Steps)
        {
            if (done is not null) Mark(done, done: true);
            panel.Part("ConnectProgressFill")?.Box.AnchorMax = new(progress, 1);
            yield return Wait.RealSeconds(seconds);
        }
        for (var count = CountDown(); count.MoveNext();) yield return count.Current;
    }

    IEnumerator CountDown()
    {
        ShowPhase("CountdownPanel");
        if (panel.Part<Label>("CountdownText") is not { } label) yield break;
        foreach (var figure in (string[])["3", "2", "1", "GO"])
        {
            label.Text = figure;
            yield return Wait.RealSeconds(Tick);
        }
        if (panel.Part("GameplayPanel") is not null) ShowPhase("GameplayPanel");
        panel.Toast("Connecting to GameplayScene...");
        (var ready, OnGameplayReady) = (OnGameplayReady, null);
        ready?.Invoke();
    }

    void ShowPhase(string shown)
    {
        foreach (var phase in (string[])["WaitingPanel", "CountdownPanel", "GameplayPanel"])
            foreach (var prefix in (string[])["Combat", "Cup"])
                panel.Node.MaybeBelow(prefix + phase)?.Active = phase == shown;
    }

    void Mark(string step, bool done)
    {
        var row = panel.Part(step);
        var (status, dot) = (row?.MaybeChild("Status"), row?.MaybeChild("LoadingDot"));
        status?.Active = done;
        dot?.Active = !done;
        if (!done || (status ?? dot)?.Get<Label>() is not { } mark) return;
        (mark.Node.Active, mark.Text, mark.Color, mark.Font) = (true, "✓", LiveGreen, Font.Bold);
    }
}
