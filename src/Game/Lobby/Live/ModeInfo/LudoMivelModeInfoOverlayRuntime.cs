namespace LudoMivel.Game;

/// <summary>Shows the sheet with a mode's rules and prize tiers, and wires each scene's buttons to it.</summary>
public sealed class LudoMivelModeInfoOverlayRuntime : Component
{
    /// <summary>How the names of a mode's buttons and of its own rules panel begin.</summary>
    static readonly Dictionary<string, string> Prefixes =
        new() { ["local"] = "Cup", ["combat"] = "Combat", ["duel"] = "Duel", ["arena"] = "Arena" };

    static readonly string[] ContestButtons = ["RulesButton", "InfoTabRulesButton", "InfoTabTiersButton"];

    static readonly string[] MatchButtons =
    [
        "RulesButton", "RulesCard", "PrizeTiersButton", "PrizeTierButton", "PrizeButton", "PrizeCard", "PrizePoolBox",
        "PrizeStats",
    ];

    static readonly Dictionary<string, (string Mode, string Tab)> Targets = (
        from mode in Prefixes
        from button in mode.Key is "duel" or "arena" ? MatchButtons : ContestButtons
        select (mode.Value + button, (mode.Key, button.Contains("Rules") ? "rules" : "tiers"))).ToDictionary();

    ModeInfoSheet? sheet;
    string currentMode = "";

    public static void InstallAfterSceneLoad() => EnsureInstance();

    public static LudoMivelModeInfoOverlayRuntime EnsureInstance() =>
        Resident.Ensure<LudoMivelModeInfoOverlayRuntime>(nameof(LudoMivelModeInfoOverlayRuntime));

    public static void ShowRules(string? modeKey) => EnsureInstance().Show(modeKey, "rules");

    public void Show(string? modeKey, string? tabKey)
    {
        currentMode = modeKey.Word().Or("local");
        if (ShouldSkipRuntimeOverlayForMode(currentMode)) return;
        if (sheet?.Root == null) sheet = new(Close, tab => Show(currentMode, tab));
        sheet.Root.Active = true;
        var (data, tab) = (ModeInfoData.Of(currentMode), tabKey.Word().Or("rules"));
        sheet.Render(data, tiers: tab == "tiers");
        Log.Info($"[ModeInfoOverlay] Rendered mode={currentMode} tab={tab} rules={data.Rules.Length} "
            + $"tiers={data.Tiers.Length} backendEntryFee=True");
    }

    public void Close() => sheet?.Root.OrNull()?.Active = false;

    protected override void OnWake()
    {
        if (Find.All<LudoMivelModeInfoOverlayRuntime>(inactive: true).Count > 1)
        {
            Node.Destroy();
            return;
        }
        App.Scenes.Loaded += Loaded;
        App.Back.Add(this, BackRanks.ModeInfo, Back);
    }

    protected override void OnStart() => EnsureHooksInScene(App.Scenes.Active);

    protected override void OnDestroy() => App.Scenes.Loaded -= Loaded;

    /// <summary>A mode whose own rules panel stands in home is left to that.</summary>
    static bool ShouldSkipRuntimeOverlayForMode(string mode) => Prefixes.TryGetValue(mode, out var prefix)
        && Find.First<LudoMivelAAAHomeController>(inactive: true)?.Node.MaybeBelow(prefix + "RulesPanel") is not null;

    void Loaded(Scene scene, SceneMode mode) => Run(HookNextFrame(scene));

    IEnumerator HookNextFrame(Scene scene)
    {
        yield return null;
        EnsureHooksInScene(scene);
    }

    bool Back()
    {
        if (sheet?.Root.OrNull() is not { Active: true }) return false;
        Close();
        return true;
    }

    void EnsureHooksInScene(Scene? scene)
    {
        if (scene is not { IsLoaded: true } || scene != App.Scenes.Active) return;
        foreach (var node in Find.Nodes(inactive: true))
        {
            if (node.Scene != scene || !Targets.TryGetValue(node.Name, out var target)
                || ShouldSkipRuntimeOverlayForMode(target.Mode)
                || ScreenOwners.Of(node, ScreenKind.Contest) is not null) continue;
            if (node.Get<Button>() is null && node.Get<Graphic>() is not null) node.Tappable();
            if (node.Get<Button>() is null) continue;
            var hook = node.GetOrAdd<LudoMivelModeInfoOverlayButtonHook>();
            hook.Configure(this, target.Mode, target.Tab);
            hook.Rebind();
        }
    }
}
