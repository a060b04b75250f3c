using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>
/// A box that repeats the player's standing, and opens under the pointer or on a tap to show the attempts.
/// </summary>
[Single, Order(32500)]
public sealed partial class LudoMivelLocalCupProgressDropdownV3 : Component, IPointerEnter, IPointerLeave
{
    const int MostPips = 20;

    public bool StartOpen, OpenOnHover = true;
    public float OpenBodyHeight = 360, AnimationSpeed = 1600;
    public Color PipUsed = Color.Hex("#FFB825"), PipUnused = Color.Hex("#33302C");

    /// <summary>How far it keeps from the list's edges once a tap has opened it.</summary>
    public float Margin;

    readonly List<Picture> pips = [];
    Label? best, rank, attempts, pill;
    (string?, string?, string?, string?)? copied;
    float height;
    bool pointerInside, pinnedOpen;

    [GeneratedRegex(@"(\d+)\s*(?:of|/)\s*(\d+)", RegexOptions.IgnoreCase)]
    private static partial Regex RemainingOfMax { get; }

    float OpenHeight => Math.Max(OpenBodyHeight, 0);

    /// <summary>
    /// From the stored counters, else from the panel's text. Unknown is 0 for the most, -1 for those left.
    /// </summary>
    public static (int Used, int Most, int Left) ResolveAttempts(string? text)
    {
        var (used, most, left) = LocalCupSessionData.HasAttemptState
            ? (LocalCupSessionData.AttemptsUsed, LocalCupSessionData.MaxAttempts, LocalCupSessionData.AttemptsRemaining)
            : (0, 0, -1);
        if (most > 0) return (used, most, left < 0 ? Math.Max(most - used, 0) : left);
        var counts = RemainingOfMax.Match(text ?? "").Groups;
        if (int.TryParse(counts[1].Value, out var remaining) && int.TryParse(counts[2].Value, out var of))
            return (Math.Max(of - remaining, 0), of, remaining);
        return (used, most, int.TryParse(text, out remaining) ? Math.Max(remaining, 0) : left);
    }

    public void TogglePinned()
    {
        pinnedOpen = !pinnedOpen;
        if (pinnedOpen) Run(KeepInView());
    }

    public void SetOpenImmediate(bool open) => ApplyHeight(open ? OpenHeight : 0);

    public void OnPointerEnter(PointerEvent pointer) => pointerInside = true;

    public void OnPointerLeave(PointerEvent pointer) => pointerInside = false;

    protected override void OnEnable()
    {
        var panel = Node.SelfAndAbove().FirstOrDefault(above => above.Name == CupKind.LocalCup.Panel) ?? Node.Root;
        (best, rank) = (Source("CupBestScoreText"), Source("CupRankText"));
        (attempts, pill) = (Source("CupAttemptsRemainingText"), Source("CupAttemptPillText"));
        Own("Toggle")?.Get<Button>()?.Clicked.AddOnce(TogglePinned);
        (pointerInside, pinnedOpen, copied) = (false, StartOpen, null);
        SetOpenImmediate(StartOpen);
        SyncData();

        Label? Source(string name) => panel.MaybeBelow(name)?.Get<Label>();
    }

    protected override void OnLateUpdate()
    {
        if (!Node.IsShown) return;
        SyncData();
        var target = pinnedOpen || (OpenOnHover && pointerInside) ? OpenHeight : 0;
        var step = App.Clock.UnscaledStep * Math.Max(AnimationSpeed, 1);
        if (height != target) ApplyHeight(Math.Clamp(target, height - step, height + step));
    }

    // On a small phone it stands at the lower edge of the list, and would open unseen.
    IEnumerator KeepInView()
    {
        // The layout follows the height by a frame.
        for (var settled = 0; pinnedOpen && settled < 2; settled += height < OpenHeight ? 0 : 1)
        {
            yield return null;
            Node.GetAbove<ScrollView>()?.Reveal(Box, Margin);
        }
    }

    Node? Own(string part) => Node.MaybeBelow("CupProgress" + part);

    void Write(string part, string text) => Own(part)?.Get<Label>()?.Text = text;

    void ApplyHeight(float shown)
    {
        height = shown;
        var share = Math.Clamp(height / Math.Max(OpenBodyHeight, 1), 0, 1);
        if (Own("Body")?.FixedHeight(height).Get<FadeGroup>() is { } fade)
            (fade.Alpha, fade.Interactable, fade.TakesHits) = (share, share > 0.96f, share > 0.05f);
        var toggle = Own("Toggle")?.Get<LayoutHint>()?.PreferredHeight ?? 0;
        Node.FixedHeight((toggle > 0 ? toggle : 148.5f) + height);
        Own("Chevron")?.Box.Turn = 180 * share;
    }

    void SyncData()
    {
        var now = (best?.Text, rank?.Text, attempts?.Text, pill?.Text);
        if (copied == now) return;
        copied = now;
        foreach (var part in (string[])["SummaryBest", "BestValue"]) Write(part, CupTexts.Clean(best?.Text));
        foreach (var part in (string[])["SummaryRank", "RankValue"]) Write(part, CupTexts.Clean(rank?.Text));
        Write("JoinedText", (pill?.Text).Or("Joined"));
        var (used, most, left) = ResolveAttempts(attempts?.Text);
        Write("AttemptsLabel", most > 0 ? $"Attempts used — {Math.Min(used, most)} of {most}"
            : left >= 0 ? $"Attempts left — {left}" : "Attempts used — —");
        RebuildPips(Math.Min(most, MostPips), used);
    }

    void RebuildPips(int count, int used)
    {
        if (Own("Pips") is not { } row || Own("PipTemplate")?.Get<Picture>() is not { } template) return;
        if (pips.Count == 0) pips.Add(template);
        while (pips.Count < count)
        {
            pips.Add(template.Node.Clone(row).Get<Picture>()!);
            pips[^1].Node.Name = $"CupProgressPip{pips.Count}";
        }
        foreach (var (index, pip) in pips.Index())
            (pip.Node.Active, pip.Color) = (index < count, index < used ? PipUsed : PipUnused);
    }
}
