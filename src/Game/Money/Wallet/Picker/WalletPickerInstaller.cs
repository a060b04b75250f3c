namespace LudoMivel.Game;

/// <summary>Makes every drop-down below it open the wallet's picker, also those that come later.</summary>
public sealed class WalletPickerInstaller : Component
{
    const float Pause = 0.35f;

    double next;

    protected override void OnLateUpdate()
    {
        if (App.Clock.RealTime < next || !Node.IsShown) return;
        next = App.Clock.RealTime + Pause;
        foreach (var dropdown in Node.EachBelow<DropDown>(inactive: true))
        {
            var fix = dropdown.Node.GetOrAdd<LudoMivelAAAWalletDropdownRuntimeFix>();
            fix.Enabled = true;
            fix.RefreshVisuals();
        }
    }
}
