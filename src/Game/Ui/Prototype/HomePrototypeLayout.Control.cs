namespace LudoMivel.Game;

public sealed partial class HomePrototypeLayout
{
    /// <summary>A button with a drawn face; the caption of a gold one is black.</summary>
    public sealed record Control(Button Button, ProfileCardSurface Face, Label? Label = null, bool Gold = false);
}
