namespace LudoMivel.Game;

/// <summary>A MivelCup run is played as Global Combat; this gives the board its own captions.</summary>
[Order(65000)]
public sealed class MivelCupGameplayLabels : Component
{
    const double Pause = 0.2;

    string entryText = "";
    double nextAt;

    public static bool IsCupRun => GlobalCombatSessionData.HasData && IsCupEvent(GlobalCombatSessionData.EventId);

    /// <summary>The cup in which this device has played last.</summary>
    public static bool IsCupEvent(int eventId) => eventId == App.Settings.GetInt(MivelCupReferenceView.EventKey, -1);

    public static void Loaded(Scene scene)
    {
        if (scene.Name == SceneNames.Gameplay && IsCupRun)
            new Node(nameof(MivelCupGameplayLabels)).Add<MivelCupGameplayLabels>();
    }

    protected override void OnWake() => entryText = $"{GlobalCombatSessionData.AllowedMoves} moves · Entry "
        + App.Settings.GetText(MivelCupReferenceView.EntryLabelKey);

    protected override void OnLateUpdate()
    {
        if (App.Clock.UnscaledTime < nextAt) return;
        nextAt = App.Clock.UnscaledTime + Pause;
        if (Find.First<LudoMivelGameplayCleanUIShell>() is { } shell)
            (shell.Kicker.Text, shell.ModeTitle.Text) = ("MIVEL CUP", entryText);
    }
}
