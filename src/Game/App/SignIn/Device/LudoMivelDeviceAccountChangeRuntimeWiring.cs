namespace LudoMivel.Game;

/// <summary>
/// For a while after a login opens, sees to it that the buttons of a plain device-linked panel lead somewhere.
/// </summary>
public sealed class LudoMivelDeviceAccountChangeRuntimeWiring : Component
{
    const double WindowSeconds = 12, ScanSeconds = 0.5;

    double scanUntil, nextScanAt;

    /// <summary>Installs it on first use.</summary>
    public static void BeginScanWindow()
    {
        var wiring = Resident.Ensure<LudoMivelDeviceAccountChangeRuntimeWiring>(
            nameof(LudoMivelDeviceAccountChangeRuntimeWiring));
        (wiring.scanUntil, wiring.nextScanAt) = (App.Clock.UnscaledTime + WindowSeconds, 0);
    }

    protected override void OnUpdate()
    {
        var now = App.Clock.UnscaledTime;
        if (now > scanUntil || now < nextScanAt) return;
        nextScanAt = now + ScanSeconds;
        foreach (var manager in Find.Each<LoginManager>(inactive: true))
            if (manager.deviceLinkedPanel?.Get<DeviceLinkedPrototypeView>() is null) TryWire(manager);
    }

    static void TryWire(LoginManager manager)
    {
        Wire(manager.closePanelButton, manager, manager.OnClickCloseDeviceLinkedPanel);
        // The verified runtime locks what would be unlocked here.
        if (LudoMivelVerifiedLoginAccountChangeRuntimeV2.Exists) return;
        Wire(manager.requestAdminChangeButton, manager, manager.OnClickRequestAdminChange);
        if (manager.deviceLinkedPanel is { IsActive: true }) KeepPanelInputUsable(manager);
    }

    static void Wire(Button? button, LoginManager manager, Action handler)
    {
        if (button == null) return;
        button.Interactable = true;
        button.TargetGraphic?.TakesHits = true;
        if (!button.Clicked.InScene.Any(bound => bound.Target == manager && bound.Operation == handler.Method.Name))
            button.Clicked.AddOnce(handler);
    }

    static void KeepPanelInputUsable(LoginManager manager)
    {
        manager.requestStatusText?.Node.Active = true;
        if (manager.requestedEmailInputField is not { } field) return;
        (field.Interactable, field.ReadOnly, field.ManyLines, field.Accepts) = (true, false, false, FieldKind.Email);
        field.TargetGraphic?.TakesHits = true;
        field.Label?.TakesHits = false;
    }
}
