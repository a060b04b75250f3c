namespace LudoMivel.Game;

/// <summary>Makes the button beside it open the mode information sheet, once for a tap.</summary>
[Single]
public sealed class LudoMivelModeInfoOverlayButtonHook : Component
{
    LudoMivelModeInfoOverlayRuntime? owner;
    string mode = "", tab = "";

    public void Configure(LudoMivelModeInfoOverlayRuntime sheet, string modeKey, string tabKey) =>
        (owner, mode, tab) = (sheet, modeKey, tabKey);

    public void Rebind()
    {
        Get<Button>()?.Clicked.Remove(HandleClick);
        Get<Button>()?.Clicked.Add(HandleClick);
    }

    public void HandleClick() => owner.OrNull()?.Show(mode, tab);

    protected override void OnEnable() => Rebind();
}
