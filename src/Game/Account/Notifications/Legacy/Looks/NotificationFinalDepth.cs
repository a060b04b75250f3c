/*
 * Draws a category tab that turns gold when the centre's active category is its own, and rises and
 * grows a little under the pointer. Apply picks the look and passes it to Show for the colour
 * blend, then eases scale and height itself through Move.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// A tab that is gold while its category is the centre's, and rises under the pointer. The prototype's tabs replaced
/// it; shown in "Legacy.Notifications.Reference".
/// </summary>
[Order(65600)]
public sealed class NotificationFinalDepth : BlendingTab
{
    static readonly SurfaceLook
        Selected = Look("#FFE7A2", "#CFAA4D", "#FFDA79", 0.9f),
        Resting = Look("#1A374E", "#081527", "#5C89B5", 0.9f);

    public LudoMivelAAANotificationCenterAAAController? data;
    public string category = "";

    Vector2 restingScale = Vector2.One;
    float scaleFactor = 1, lift;

    public override void Apply()
    {
        if (face == null) return;
        var isSelected = category != "" && data.OrNull()?.ActiveCategoryForPresentation == category;
        var look = isSelected ? Selected : Resting;
        // Hover and press add up: a tab pressed with the pointer inside has the gold rim as well
        // as the darker top and lower depth.
        if (IsInside) look = look with { Rim = GoldRim };
        if (IsPressed) look = look with { Top = look.Top.Blend(Color.Black, 0.12f), Depth = 0.3f };
        Show(look, isSelected);

        var (scale, height) = IsPressed ? (0.985f, -2) : IsInside ? (1.012f, 3) : (1, 0);
        var share = 1 - MathF.Exp(-18 * App.Clock.UnscaledStep);
        Move(float.Lerp(scaleFactor, scale, share), float.Lerp(lift, height, share));
    }

    protected override void OnEnable()
    {
        // This comes before the base call, which runs Apply and so already multiplies by the
        // resting scale.
        restingScale = Box.Scale;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Going back to rest at once keeps a hover scale of 1.012 from being read as the resting
        // scale at the next enabling.
        Move(1, 0);
    }

    void Move(float scale, float height)
    {
        (scaleFactor, lift, Box.Scale) = (scale, height, restingScale * scale);
        face.OrNull()?.Box.Position = new(0, height);
    }
}
