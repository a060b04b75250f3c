using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// For a panel without an authored screen.
public sealed partial class LudoMivelLinkedBrowsersPreview
{
    Node BuildScreen()
    {
        var built = BuiltBrowsersScreen.Build(this);
        browserCode.Changed.Add(_ => ClearInspection());
        return built;
    }
}
