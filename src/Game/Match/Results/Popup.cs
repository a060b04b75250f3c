using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The popup by which older screens report the end of a match. It hands results to the result panel and shows none
/// itself.
/// </summary>
public sealed partial class Popup : Component
{
    bool hasBeenShown;

    /// <summary>What is switched on and off; the popup's own object unless set.</summary>
    [MayBeEmpty]
    public Node? Root { get => field.OrNull(); set; }

    [MayBeEmpty]
    public FadeGroup? Group { get; set; }

    [MayBeEmpty]
    public Button? HomeButton { get; set; }

    [MayBeEmpty]
    public Button? PlayAgainButton { get; set; }

    [MayBeEmpty]
    public Button? CloseButton { get; set; }

    /// <summary>Blank stays where the player is.</summary>
    public string HomeSceneName { get; set; } = "HomeScene";

    public bool HideOnStart { get; set; } = true;

    public Action? OnPlayAgainPressed { get; set; }
    public Action? OnHomePressed { get; set; }
    public Action? OnClosed { get; set; }

    public bool IsVisible => Root is not { IsActive: false } && Group.OrNull() is not { Alpha: <= 0.01f };

    public void Show(ResultData? data)
    {
        var matchId = int.TryParse(GameplaySessionData.MatchId, CultureInfo.InvariantCulture, out var id) ? id : 0;
        if (LudoMivelAAAResultPanelPresenter.TryShow(data, matchId, HandleHomePressed, HandlePlayAgainPressed))
            hasBeenShown = true;
        else Log.Error("[Popup] The result panel did not take the result.");
    }

    public void Hide() => HideImmediate(notify: true);

    public void HideImmediate(bool notify)
    {
        if (Group.OrNull() is { } group) (group.Alpha, group.Interactable, group.TakesHits) = (0, false, false);
        Root?.Active = false;
        hasBeenShown = false;
        if (notify) OnClosed?.Invoke();
    }

    public void HandleHomePressed()
    {
        OnHomePressed?.Invoke();
        GameplayHomeExitGuard.MarkIntentionalExit();
        if (!HomeSceneName.IsBlank()) LudoMivelHomeSceneAsyncLoader.Load(this, HomeSceneName);
    }

    public void HandlePlayAgainPressed() => OnPlayAgainPressed?.Invoke();

    protected override void OnWake()
    {
        Root ??= Node;
        Wire(HomeButton, HandleHomePressed);
        Wire(PlayAgainButton, HandlePlayAgainPressed);
        Wire(CloseButton, Hide);
    }

    protected override void OnStart()
    {
        if (HideOnStart && !hasBeenShown && !PendingMatchResultState.IsShowing) HideImmediate(notify: false);
    }

    static void Wire(Button? button, Action action)
    {
        if (button.OrNull() is null) return;
        button!.Clicked = new();
        button.Clicked.Add(action);
    }
}
