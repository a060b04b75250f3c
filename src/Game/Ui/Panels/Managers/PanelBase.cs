/*
 * Gives ManagedView its slide: with the defaults a panel starts 1080 units along x from its place
 * and eases to zero in 0.25 seconds.
 */
namespace LudoMivel.Game;

/// <summary>A panel that slides in from the side.</summary>
public class PanelBase : ManagedView
{
    public float SlideDuration { get; set; } = 0.25f;

    public Vector2 HiddenOffset { get; set; } = new(1080, 0);

    public string PanelId => ViewId;

    protected override Vector2 HiddenPosition => HiddenOffset;

    public void SetPanelId(string id) => ViewId = id;

    protected override IEnumerator Slide(Vector2 from, Vector2 to) =>
        UIEase.MoveAnchored(Box, from, to, SlideDuration, UIEase.OutCubic);
}
