using static System.FormattableString;

namespace LudoMivel.Game;

/// <summary>
/// For a screen whose buttons do not react: add it, and the log tells what may swallow the taps. Shown in
/// "Chrome.BlockedTaps".
/// </summary>
public sealed class LudoMivelUiClickBlockerScanner : Component
{
    const string Tag = "[LudoMivel UI Scan] ";
    const float Faint = 0.1f, Invisible = 0.03f;
    const int MostHits = 12;

    static readonly string[] Keywords = ["overlay", "block", "dim", "panel", "popup", "modal", "catch", "bg"];

    double nextScanAt;

    public bool ScanOnStart { get; set; } = true;
    public bool ScanEveryTwoSeconds { get; set; }
    public bool LogUiRayHitsOnClick { get; set; }
    public bool EnsureEventDispatcher { get; set; } = true;
    public bool EnsureCanvasUiRaycasters { get; set; } = true;

    /// <summary>Leave it off until the log has confirmed the blockers.</summary>
    public bool AutoDisableInvisibleFullScreenBlockers { get; set; }

    protected override void OnWake() => Repair();

    protected override void OnStart()
    {
        if (ScanOnStart) Scan("Start");
    }

    protected override void OnUpdate()
    {
        if (ScanEveryTwoSeconds && App.Clock.RealTime >= nextScanAt)
        {
            nextScanAt = App.Clock.RealTime + 2;
            Scan("Periodic");
        }
        if (LogUiRayHitsOnClick && App.Input.Touches is [{ IsNew: true } touch, ..]) LogHits(touch.Position);
    }

    static bool IsLarge(Component part) => part.Node.IsActive && part.Box is { Width: >= 300, Height: >= 500 };

    static string SizeOf(Component part) => Invariant($"rect={part.Box.Width:0}x{part.Box.Height:0}");

    static void LogHits(Vector2 at)
    {
        var hits = HitTest.AllAt(at).Take(MostHits).Select((hit, index) =>
            Invariant($"\n{index + 1}. {hit.Node.FullPath} | graphic={hit.ClassName} | alpha={hit.Color.A:0.00}")
            + $" | buttonParent={hit.Node.GetAbove<Button>()?.Node.FullPath ?? "none"}").ToList();
        if (InputRouter.Current is null) Log.Warning(Tag + "Click detected, but the input router is missing.");
        else if (hits.Count == 0)
            Log.Warning(Tag + "Click raycast hit NOTHING. Check the canvas, its hit tester and the input router.");
        else Log.Info(Invariant($"{Tag}Click raycast stack at ({at.X:0.00}, {at.Y:0.00}):") + string.Concat(hits));
    }

    void Repair()
    {
        if (EnsureEventDispatcher && InputRouter.Current is null)
        {
            new Node(nameof(InputRouter) + "_RuntimeRepair").Add<InputRouter>();
            Log.Info(Tag + "Created the missing input router.");
        }
        if (!EnsureCanvasUiRaycasters) return;
        var lacking = Find.All<Canvas>(inactive: true).FindAll(canvas => canvas.Get<HitTester>() is null);
        foreach (var canvas in lacking) canvas.Node.Add<HitTester>();
        if (lacking.Count > 0) Log.Info($"{Tag}Added a hit tester to {lacking.Count} canvas(es).");
    }

    void Scan(string reason)
    {
        Repair();
        var (buttons, graphics, groups) = (Find.All<Button>(true), Find.All<Graphic>(true), Find.All<FadeGroup>(true));
        Log.Info($"{Tag}{reason} | Input={InputRouter.Current?.Node.Name ?? "MISSING"}"
            + $" | Canvases={Find.All<Canvas>(true).Count} | Buttons={buttons.Count}"
            + $" | EnabledButtons={buttons.Count(button => button.Node.IsActive && button.Interactable)}"
            + $" | Graphics={graphics.Count} | FadeGroups={groups.Count}");

        List<string> blockers = [];
        foreach (var graphic in graphics.Where(graphic => graphic.TakesHits && IsLarge(graphic)))
        {
            if (graphic.Color.A > Faint && !graphic.Node.Name.HoldsAny(Keywords)) continue;
            blockers.Add($"Graphic blocker? {graphic.Node.FullPath} | type={graphic.ClassName} | active=True"
                + Invariant($" | takesHits=True | alpha={graphic.Color.A:0.00} | {SizeOf(graphic)}"));
            if (graphic.Color.A <= Invisible && SwitchesOff(graphic, "blocker")) graphic.TakesHits = false;
        }
        foreach (var group in groups.Where(group => group.TakesHits && group.Alpha <= Invisible && IsLarge(group)))
        {
            blockers.Add(Invariant($"Fade group blocker? {group.Node.FullPath} | alpha={group.Alpha:0.00}")
                + $" | takesHits=True | interactable={group.Interactable} | {SizeOf(group)}");
            if (SwitchesOff(group, "fade group")) group.TakesHits = false;
        }
        if (blockers.Count == 0) Log.Info(Tag + "No obvious full-screen invisible raycast blockers found.");
        else Log.Warning($"{Tag}Found {blockers.Count} possible UI blocker(s):\n - {string.Join("\n - ", blockers)}");
    }

    bool SwitchesOff(Component blocker, string kind)
    {
        if (!AutoDisableInvisibleFullScreenBlockers) return false;
        Log.Info($"{Tag}This invisible {kind} no longer takes hits: {blocker.Node.FullPath}");
        return true;
    }
}
