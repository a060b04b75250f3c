namespace LudoMivel.Game;

/// <summary>
/// Home's two pages: the front, and the cards behind "More games". The one out of sight is faded and not switched off,
/// so that it keeps its scroll position and its live figures.
/// </summary>
[Single]
public sealed class LobbyPages : Component, IScreenOwner
{
    public FadeGroup? Front { get; set; }

    public FadeGroup? Cards { get; set; }

    public bool ShowsCards { get; private set; }

    public FadeGroup? ShownCards => ShowsCards ? Cards : null;

    ScreenKind IScreenOwner.Screen => ScreenKind.Home;

    Font? IScreenOwner.FontFor(Label text) => text.Font;

    public void ShowCards() => Show(cards: true);

    public void ShowFront() => Show(cards: false);

    protected override void OnEnable()
    {
        Show(ShowsCards);
        App.Back.Add(this, BackRanks.LobbyCards, TryGoBack);
    }

    protected override void OnDisable() => App.Back.Remove(this);

    void Show(bool cards)
    {
        ShowsCards = cards;
        Front?.SetShown(!cards);
        Cards?.SetShown(cards);
    }

    /// <summary>Whatever lies over the cards is the controller's to close first.</summary>
    bool TryGoBack()
    {
        if (!ShowsCards || !FadeGroup.InteractableAt(Node) || SettingsQuickCache.UtilityOwnsBack
            || LudoMivelAAAHomeController.Instance is { IsHomeMenuOpen: true }) return false;
        ShowFront();
        return true;
    }
}
