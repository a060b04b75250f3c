using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// Without a design of its own, the page is laid out by the names of its objects.
public sealed partial class SettingsSubpagePresentation
{
    SubpageByNames? older;

    void ApplyByNames() => (older ??= new(Node)).Apply(device);
}
