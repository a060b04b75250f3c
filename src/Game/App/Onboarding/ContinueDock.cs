namespace LudoMivel.Game;

/// <summary>The button under a page: grey until the page is filled in, then gold.</summary>
public sealed record ContinueDock(Button Button, ProfileCardSurface Face, Label Caption, Color ReadyInk, Color IdleInk)
{
    public void Show(bool ready, string caption)
    {
        Button.Interactable = Face.Gold = ready;
        (Caption.Text, Caption.Color) = (caption, ready ? ReadyInk : IdleInk);
    }
}
