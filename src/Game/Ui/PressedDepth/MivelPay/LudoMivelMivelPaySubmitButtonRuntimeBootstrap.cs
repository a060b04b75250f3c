/*
 * Scans the loaded MivelPay scene every quarter second and gives each button with a known submit
 * name its visual lock. Install makes sure that the resident component doing this exists.
 */
namespace LudoMivel.Game;

/// <summary>Puts the gold lock on the submit buttons of MivelPay, so that its scene need not carry it.</summary>
[Single, Order(32600)]
public sealed class LudoMivelMivelPaySubmitButtonRuntimeBootstrap : Component
{
    const double ScanPause = 0.25;

    double nextScanAt;

    public static void Install() => Resident.Ensure<LudoMivelMivelPaySubmitButtonRuntimeBootstrap>(
        nameof(LudoMivelMivelPaySubmitButtonRuntimeBootstrap));

    public static bool IsMivelPaySubmitName(string name) =>
        name is "AirtimeSubmitButton" or "DataSubmitButton" or "GiftCardSubmitButton" or "AirtimeBackendReviewButton";

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime < nextScanAt) return;
        // Set before the scene check, so a missing scene also waits out the pause.
        nextScanAt = App.Clock.UnscaledTime + ScanPause;
        if (App.Scenes.Find(SceneNames.MivelPay) is not { IsLoaded: true } scene) return;
        // Inactive buttons are included, so they have the lock before they are first shown. Later
        // scans find it there and add no second one.
        foreach (var button in Find.Each<Button>(inactive: true))
            if (button.Node.Scene == scene && IsMivelPaySubmitName(button.Node.Name))
                button.Node.GetOrAdd<LudoMivelMivelPaySubmitButtonVisualLock>();
    }
}
