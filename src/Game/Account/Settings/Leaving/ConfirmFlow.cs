namespace LudoMivel.Game;

/// <summary>Drives one confirm panel, a direct child of the settings panel, which a tap beside it cancels.</summary>
public abstract class ConfirmFlow(string panelName) : Component
{
    protected Node? Overlay { get; private set; }

    public bool TryHandleBack()
    {
        if (Overlay is not { Active: true }) return false;
        HideOverlay();
        return true;
    }

    protected override void OnWake()
    {
        if ((Overlay = Node.Child(panelName)) is null)
        {
            Log.Error($"[Settings] {panelName} is missing from SettingsPanel.");
            return;
        }
        Overlay.Find("Scrim").Wire(HideOverlay);
        Overlay.Find("Card/Buttons/CancelButton").Wire(HideOverlay);
        Bind(Overlay.Hidden());
    }

    protected abstract void Bind(Node overlay);

    protected void HideOverlay() => Overlay.OrNull()?.Active = false;
}
