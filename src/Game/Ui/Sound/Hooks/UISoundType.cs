namespace LudoMivel.Game;

/// <summary>The cues that a button can choose from.</summary>
public enum UISoundType
{
    NormalClick,
    Continue,
    ContinueWithTransition,
    CountrySelect,
    Back,
    Error,
    CoinReward,
    Notification,
    Toggle,
    TransitionWhoosh,
    LoadingComplete,
}
