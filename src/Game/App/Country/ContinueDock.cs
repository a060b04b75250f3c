namespace LudoMivel.Game;

/// <summary>The button under a choice: grey until there is one, then gold.</summary>
public sealed record ContinueDock(Button Button, ProfileCardSurface Face, Label Caption)
{
    public void Show(bool chosen, string caption)
    {
        Button.Interactable = Face.Gold = chosen;
        (Caption.Text, Caption.Color) = (caption, Color.Hex(chosen ? "#15202C" : "#E7E5DD"));
    }
}
