/*
 * Repaints both buttons on every late update, so colours written earlier in the frame do not last.
 * Configure collects the parts and the accent, and ApplyNow paints them.
 */
namespace LudoMivel.Game;

/// <summary>Keeps the two action buttons in their colours, whoever else writes to them.</summary>
[Single, Order(10000)]
public sealed class LudoMivelAAAResultActionColorAuthority : Component
{
    static readonly Color HomeFill = Color.Hex("#050505"), White = Color.Hex("#FFF9EC"), Dark = Color.Hex("#080808");

    ActionParts home = ActionParts.None, primary = ActionParts.None;
    Color accent;
    bool configured;

    public void Configure(Node? homeRoot, Button? primaryButton, Color accent)
    {
        // Collecting the parts also switches off the button's state tint. A missing root gives no
        // parts, and painting then does nothing.
        home = ActionParts.Of(homeRoot, homeRoot?.GetBelow<Button>(inactive: true));
        primary = ActionParts.Of(primaryButton?.Node, primaryButton);
        (this.accent, configured) = (accent, true);
        ApplyNow();
    }

    public void ApplyNow()
    {
        home.Paint(HomeFill, accent.WithAlpha(0.86f), Color.Black.WithAlpha(0.32f), White);
        primary.Paint(accent, accent.WithAlpha(0.98f), accent.WithAlpha(0.18f), Dark);
    }

    protected override void OnLateUpdate()
    {
        if (configured) ApplyNow();
    }

    /// <summary>
    /// Repainting stays off after enabling again until Configure is called anew.
    /// </summary>
    protected override void OnDisable() => configured = false;
}
