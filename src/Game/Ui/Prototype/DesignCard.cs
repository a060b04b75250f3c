namespace LudoMivel.Game;

/// <summary>Scales a card drawn in design units to its screen, and keeps it whole above the keyboard.</summary>
public sealed class DesignCard : Component
{
    const float Margin = 40;

    protected override void OnLateUpdate()
    {
        var screen = Box.Parent!;
        var keyboard = App.Screen.KeyboardHeight / Math.Max(1, App.Screen.Height) * screen.Height;
        var unit = Math.Min(screen.Width / DesignFrame.Width, (screen.Height - keyboard) / (Box.Height + 2 * Margin));
        (Box.Scale, Box.Position) = (new(unit), new(0, keyboard / 2));
    }
}
