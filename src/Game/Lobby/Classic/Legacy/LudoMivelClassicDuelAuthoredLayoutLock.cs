namespace LudoMivel.Game.Legacy;

/// <summary>
/// Pins a hero's parts to noted places, against every layout. A hero that fits its content replaced it; shown in
/// "Legacy.Classic.Tabs".
/// </summary>
[Single]
public sealed class LudoMivelClassicDuelAuthoredLayoutLock : Component
{
    public List<RectSnapshot> Snapshots { get; set; } = [];
    public float AuthoredHeroHeight { get; set; }
    public int StabilizationFrames { get; set; } = 6;

    public void LockNow()
    {
        foreach (var group in Node.EachBelow<LayoutGroup>(inactive: true)) group.Enabled = false;
        foreach (var fitter in Node.EachBelow<FitContent>(inactive: true)) fitter.Enabled = false;
        if (AuthoredHeroHeight > 1 && Get<LayoutHint>() != null) Node.FixedHeight(AuthoredHeroHeight);
        foreach (var noted in Snapshots)
        {
            if (noted.Target.OrNull()?.Box is not { } box) continue;
            (box.AnchorMin, box.AnchorMax, box.Pivot) = (noted.AnchorMin, noted.AnchorMax, noted.Pivot);
            (box.Position, box.SizeDelta) = (noted.Position, noted.SizeDelta);
            (box.Scale, box.Rotation) = (noted.Scale, noted.Rotation);
        }
    }

    protected override void OnEnable() => LockNow();

    protected override void OnStart() => Run(Stabilize());

    IEnumerator Stabilize()
    {
        for (var frame = 0; frame < Math.Max(StabilizationFrames, 1); frame++)
        {
            yield return null;
            LockNow();
        }
    }

    public sealed record RectSnapshot(Node? Target, Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot,
        Vector2 Position, Vector2 SizeDelta, Vector2 Scale, Vector3 Rotation);
}
