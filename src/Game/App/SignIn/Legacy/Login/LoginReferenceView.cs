using Coordinator = LudoMivel.Game.LudoMivelGoogleAuthCallbackCoordinator;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The least a login shows: a caption and a status in the safe area. <see cref="LoginPrototypeView"/> replaced it;
/// shown in "Legacy.Login.Reference".
/// </summary>
[Order(32500)]
public sealed class LoginReferenceView : Component
{
    [MayBeEmpty] public Box? safeArea;
    [MayBeEmpty] public Label? googleLabel, status;

    public void ShowStatus(string? message) => status?.Text = message ?? "";

    protected override void OnEnable() => Coordinator.StatusChanged += ShowStatus;

    protected override void OnDisable() => Coordinator.StatusChanged -= ShowStatus;

    protected override void OnLateUpdate()
    {
        ActivityPrototypeLayout.Safe(safeArea);
        googleLabel?.Text = Coordinator.IsBusy || GoogleAuthManager.Instance is { IsAuthBusy: true }
            ? "Connecting…"
            : "Continue with Google";
    }
}
