namespace LudoMivel.Game;

/// <summary>A MivelCup run is played as Global Combat; this gives the board its own captions.</summary>
[Order(65000)]
public sealed class MivelCupGameplayLabels : Component
{
    string entryText = "";
    LudoMivelGameplayCleanUIShell? shell;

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
        // A resumed run writes the board's own captions again.
        if (shell == null) shell = Find.First<LudoMivelGameplayCleanUIShell>();
        if (shell != null) (shell.Kicker.Text, shell.ModeTitle.Text) = ("MIVEL CUP", entryText);
    }
}
