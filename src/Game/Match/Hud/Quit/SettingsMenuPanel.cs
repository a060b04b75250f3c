namespace LudoMivel.Game;

/// <summary>The authored parts of the settings menu, for a scene without the shell.</summary>
public sealed record SettingsMenuPanel(
    Button Settings, Node Root, Button Close, SettingsMenuPanel.Row[] Switches, Button Quit,
    Node ConfirmRoot, Label ConfirmBody, Button ConfirmQuit, Button CancelQuit)
{
    /// <summary>A switch, and the text that says how it stands.</summary>
    public sealed record Row(MatchSwitch Switch, Button Button, Label Value);

    public Button[] Controls => [Settings, Close, .. Switches.Select(row => row.Button), Quit, ConfirmQuit, CancelQuit];
}
