namespace LudoMivel.Game;

/// <summary>Says what an unstable connection may cost, and leaves the board alone. It fades in and out.</summary>
public sealed class NetworkWarning : Component
{
    public const string Message = "Your internet connection is unstable.\n"
        + "You may experience delays or disconnections. This could affect your game and may count as skipped turns.";

    const float FadeSeconds = 0.2f;

    bool isOpen;

    public FadeGroup Group { get; set; } = null!;
    public Button ContinueButton { get; set; } = null!;

    public void Open()
    {
        if (!Node.Active) Group.Alpha = 0;
        Node.Active = isOpen = Group.Interactable = Group.TakesHits = true;
    }

    public void Close() => isOpen = Group.Interactable = Group.TakesHits = false;

    protected override void OnWake()
    {
        ContinueButton.Clicked.Add(OnContinuePressed);
        App.Back.Add(this, BackRanks.NetworkWarning, GoBack);
    }

    protected override void OnUpdate()
    {
        Group.Alpha = Math.Clamp(Group.Alpha + (isOpen ? 1 : -1) * App.Clock.UnscaledStep / FadeSeconds, 0, 1);
        if (!isOpen && Group.Alpha == 0) Node.Active = false;
    }

    bool GoBack()
    {
        if (!isOpen) return false;
        OnContinuePressed();
        return true;
    }

    void OnContinuePressed()
    {
        MatchSwitch.Click();
        NetworkQualityMonitor.Instance?.SuppressWarning();
        Close();
    }
}
