namespace LudoMivel.Game.Legacy;

/// <summary>
/// A tab that is gold while its control's look is chosen, or its button gold. The prototype's tabs replaced it; shown
/// in "Legacy.Notifications.Reference".
/// </summary>
[Order(65100)]
public sealed class NotificationTabDepth : BlendingTab
{
    /// <summary>At rest, hovered and pressed.</summary>
    static readonly SurfaceLook[]
        Plain =
        [
            Look("#19374E", "#081527", "#5B85AE", 0.85f), Look("#315571", "#12273E", "#92B8DA", 0.85f),
            Look("#102539", "#061120", "#5B85AE", 0.25f),
        ],
        Selected =
        [
            Look("#FFE7A0", "#CDA644", "#FFDA79", 0.85f), Look("#FFF2C4", "#CDA644", "#FFDA79", 0.85f),
            Look("#FFE7A0", "#AD842A", "#FFDA79", 0.25f),
        ];

    [MayBeEmpty] public LudoMivelNotificationControl3D? owner;
    [MayBeEmpty] public Button? button;

    public override void Apply()
    {
        var isSelected = owner.OrNull()?.IsSelected
            ?? (button?.TargetGraphic?.Color is { R: > 0.65f, G: > 0.5f } fill && fill.B < 0.85f * fill.G);
        var isLocked = button is { Interactable: false };
        var state = isLocked ? 0 : IsPressed ? 2 : IsInside ? 1 : 0;
        Show((isSelected ? Selected : Plain)[state], isSelected, isLocked ? 0.45f : 1);
    }
}
